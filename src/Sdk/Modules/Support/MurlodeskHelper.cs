using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using Trelvan.SDK.Modules.Payment;

namespace Trelvan.SDK.Modules.Support;

/// <summary>The bridge to one support desk of the device.</summary>
public sealed class MurlodeskHelper : IMurlodeskHelper
{
    private const string NoSession = "1001";

    private static readonly ProcessWide<IMurloHelper?> platform = new(() => null);

    private readonly TrelvanAccountCompactProxy account;
    private readonly MurloCompactProxy proxy;
    private IMurlodesk? desk;

    internal MurlodeskHelper(TrelvanConfiguration configuration, TrelvanAccountCompactProxy account)
    {
        this.account = account;
        proxy = new MurloCompactProxy(account, configuration.GameId, configuration.Family);
        desk = Platform?.GetMurlodeskDialogInstance(UDIDManager.SharedInstance().GetUDID() ?? "", configuration.GameId);
        desk?.SetMurloCompactProxy(proxy);
        if (Drovik.HasStore) desk?.RegisterRepayment(new TrelvanRepayment(new TrelvanRepaymentForAndroid(configuration, null, this), this));
    }

    public static IMurloHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public void Hide() => desk?.Hide(HostActivityBridge.CurrentActivity());

    public void Show() => desk?.Show(HostActivityBridge.CurrentActivity());

    internal void ShowPanel(TrelvanMurloShowResultDelegate? answer)
    {
        // While the first login is on its way, the current session is an empty one.
        if (account.GetAccessKey() is { Length: > 0 } accessKey) TrelvanSession.currentSession!.RequestSSOTokenForWeb("TrelvanSDK_Murlo", accessKey, Open);
        else Open(TrelvanError.Error(NoSession, "10"), null);

        void Open(TrelvanError error, string? token)
        {
            var result = error.IsNone() ? error : TrelvanError.Error(TrelvanMurlodesk.Error.MURLO_ERROR_FOR_GET_SSOTOKEN).SetUnderlyingError(error);
            GameCall.Run(() => answer?.Invoke(result));
            proxy.SetSSToken(token);
            desk?.ShowPanel(HostActivityBridge.CurrentActivity());
        }
    }

    internal void Destory()
    {
        desk?.Destroy();
        // A token that is still on its way belongs to the account before.
        desk = null;
    }
}
