/*
 * Tries single SDK services, each behind Run: real-name state, a mock payment, virtual accounts
 * and a test event. The requests that show the loading dialog end it in their callbacks, through
 * Succeeded or directly. Results appear as toasts, except for the mock panels and the event
 * configuration, which gets a dialog.
 */
using Helper.EventCollection;
using Helpers;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Compliance;
using Trelvan.SDK.Modules.EventCollection;
using Trelvan.SDK.Modules.Mock;
using static SdkPanelHost;

/// <summary>Tries the SDK's smaller services: real-name state, the mock panels, event collection.</summary>
[ScriptVisible]
public static class SdkServiceEntries
{
    /// <summary>
    /// One template holds both mock panels, and GetBelow picks one by its type. As Open replaces a
    /// copy of the same name, opening either removes the other.
    /// </summary>
    private const string MockPanels = "MockPanels";

    public static void RealNameState() => Run(() =>
    {
        Wait();
        new TrelvanRealNameVerification(DrovikInstance.Get().Configuration, null).RequestState(new RealNameListener());
    });

    /// <summary>
    /// The first callback argument is ignored, so a failed load shows up as a missing product. Only
    /// the first item is used.
    /// </summary>
    public static void MockPayment() => Run(() => PaymentHelper.LoadItems(new PaymentHelper.OnLoadPaymentItemsCacheOrServerListener((_, items) =>
    {
        if (items?.FirstOrDefault() is not { } item)
        {
            Toast("No product has been loaded");
            return;
        }

        // The registry's mocker keeps the panel of its first caller, who may have had none.
        new TrelvanModuleMocker(DrovikInstance.Get().Configuration, null, Open(MockPanels)).GetMockPaymentBehaviour()?.Show(item,
            Tell("only the start has finished"), Tell("recurring payments instead"), Tell("finished"),
            Tell("the store has failed"), Tell("the gateway has failed"), Tell("cancelled"));

        // Makes a callback for one outcome, so each ending of the mock payment can be told apart
        // by its toast.
        static Action Tell(string outcome) => () => Toast("Mock payment: " + outcome);
    })));

    public static void VirtualAccounts() => Run(() =>
    {
        // The same type name goes into the request and into the panel, so the list is labelled
        // with the type it was asked for.
        var type = TrelvanLoginTypeHelper.GetLoginTypeName(TrelvanLoginType.GooglePlus);
        Wait();
        new AccountSimulatorService(DrovikInstance.Get().Configuration).GetVirtualPlatformAccounts(type, (error, accounts) =>
        {
            if (Succeeded(error))
                Open(MockPanels).GetBelow<TrelvanVirtualPlatformAccountsBehaviour>()?.Show(type, accounts!, account => Toast("Picked " + account));
        });
    });

    public static void SendTestEvent() => Run(() =>
    {
        EventCollectionHelper.SharedInstance().Push("test_crucial", [], TrelvanEventImportance.Crucial, TrelvanEventEscalation.None);
        var config = EventHub.SharedInstance().GetCollectionEnvConfig();
        // Too much to read in a toast.
        TrelvanCommonErrorDialog.HideCloseForDialog();
        TrelvanCommonErrorDialog.ShowDialog("Pushed test_crucial", string.Join('\n', config.GameStrategy, config.SdkStrategy, config.UserStrategy), "");
    });

    private sealed class RealNameListener : RealNameVerificationListener
    {
        public void OnSuccess(TrelvanRealNameVerificationResult result)
        {
            TrelvanCommonLoadingDialog.HideDialog();
            // The age band is cast to int, so the toast shows its number and not its name.
            Toast($"State: {result.State}\nAge band: {(int)result.JuvenilesLevel}");
        }

        /// <summary>
        /// The backup result is not shown; only the error's code is, once the wait has ended.
        /// </summary>
        public void OnFailed(TrelvanError error, TrelvanRealNameVerificationResultBackup? backup) => Succeeded(error);
    }
}
