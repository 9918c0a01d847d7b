/*
 * Runs the SDK's agreement dialogs for signing, listing and withdrawing against the prepared
 * signing module. Each request starts with Wait and its callback goes through Succeeded, which
 * ends the wait, toasts a failure and decides whether to go on. RequestSigned is shared: Sign
 * falls back on it when nothing is due, and Withdraw takes from it both the file and the alert for
 * its second dialog.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Agreements;
using static SdkPanelHost;

/// <summary>Chains the SDK's agreement dialogs over the real module.</summary>
[ScriptVisible]
public static class SdkAgreementEntries
{
    private static TrelvanAgreementSigning Module => DrovikInstance.Get().GetPreparedAgreementSigning();

    /// <summary>Offers what is due, or else what has been signed.</summary>
    public static void Sign() => Run(() =>
    {
        Wait();
        Module.Signing().RequestStatus((error, status) =>
        {
            // "Already signed" is an error too, but one with a status.
            if (!Succeeded(status == null ? error : TrelvanError.NoneError()))
                return;
            // Without a file to sign, a second request fetches the signed one, and the same dialog
            // shows it.
            if (status?.PrepareFileToBeSigned(null) is { } due)
                Inform(due);
            else
                RequestSigned((file, _) => Inform(file));
        });
    });

    public static void List() => Run(() =>
    {
        Wait();
        Module.RequestAssignedAgreements((error, agreements) =>
        {
            if (Succeeded(error))
                Open<TrelvanSignedAgreementsBehaviour>("Agreements/SignedList").ShowData(agreements!);
        });
    });

    public static void Withdraw() => Run(() => RequestSigned((file, alert) =>
    {
        var dialog = Open<TrelvanTerminationBehaviour>("Agreements/Termination");
        dialog.SetOnAgree(TellKept);
        // Refusing in the first dialog withdraws nothing yet; it only leads to the confirmation,
        // which gets the alert from the same answer.
        dialog.SetOnDisagree(() => Confirm(alert));
        dialog.ShowData(file);
    }));

    private static void RequestSigned(Action<TrelvanAgreementSigningFile, TrelvanAgreementTerminationAlert> show)
    {
        Wait();
        Module.Termination().RequestAssignedAgreements((error, file, alert) =>
        {
            // The alert may be missing even on success, so an empty one stands in and Confirm can
            // rely on having one.
            if (Succeeded(error))
                show(file!, alert ?? new TrelvanAgreementTerminationAlert());
        });
    }

    private static void Inform(TrelvanAgreementSigningFile file)
    {
        var dialog = Open<TrelvanInformingBehaviour>("Agreements/Informing");
        dialog.SetOnClose(() => Toast("Closed without signing"));
        dialog.SetOnSign(() =>
        {
            Wait();
            Module.Sign(file, error =>
            {
                // After a failure the dialog stays open, and signing can be tried again from it.
                if (!Succeeded(error))
                    return;
                Toast("The agreements are signed");
                dialog.DismissOnSigned();
            });
        });
        dialog.ShowData(file);
    }

    private static void Confirm(TrelvanAgreementTerminationAlert alert)
    {
        var dialog = Open<TrelvanTerminationConfirmingBehaviour>("Agreements/TerminationConfirming");
        dialog.SetOnAgree(TellKept);
        // The agree handler has to be cleared before Close, or closing would also toast that the
        // consent stays, just after the toast of the withdrawal.
        dialog.SetOnDisagree(() =>
        {
            Toast("Withdrawn here only: there is no request for it");
            // Closing counts as agreeing.
            dialog.SetOnAgree(null);
            dialog.Close();
        });
        dialog.ShowData(alert);
    }

    private static void TellKept() => Toast("The consent stays");
}
