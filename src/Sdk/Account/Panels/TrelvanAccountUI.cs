using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account.Helper;
using Trelvan.SDK.Modules.Compliance;
using Trelvan.SDK.Modules.I18N;

namespace Trelvan.SDK.Modules.Account;

/// <summary>Shows a question with a confirm and a cancel button.</summary>
public delegate void ShowAlert(TrelvanI18N i18n, string message, Action confirmDelegate);

/// <summary>Leads from an ended session to the re-login panel, and stands between the switching panel and the host.</summary>
public sealed class TrelvanAccountUI : AbstractBaseModule, TrelvanAccountSwitchUIDelegate, TrelvanAccountSwitchNotificationHandler
{
    private const string Tag = nameof(TrelvanAccountUI);

    private readonly TrelvanAccountManagementGuideline accountManagementGuideline;
    private readonly TrelvanCompliance compliance = new(null, null);
    private TrelvanAccountUIDelegate? memberManagerUiDelegate;
    private TrelvanAccountUIBehaviourDelegate? memberManagerUiBehaviourDelegate;
    private TrelvanAccountUIListener? memberManagerUiListener;
    private IReadOnlyList<TrelvanLoginType> supportedLoginTypes = [];
    private IReadOnlyDictionary<TrelvanLoginType, TrelvanThirdAccountProfileDelegate>? thirdAccountProfileDelegates;
    private TrelvanI18N? i18n;

    public TrelvanAccountUI(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content) =>
        accountManagementGuideline = TrelvanAccountManagementGuideline.SharedInstance(this.configuration, null);

    public enum ReloginType { Expire, Kick }

    private TrelvanI18N Texts => i18n ?? ModulesManager.ShareInstance().GetI18N();

    public static void ShowAlertDialog(TrelvanI18N i18n, string message, Action confirmDelegate) => AccountPrompts.Ask(i18n, message, confirmDelegate);

    /// <summary>Each start of the SDK makes a new module, which knows nothing of the host.</summary>
    /// <param name="texts">None for the SDK's own.</param>
    public void Configure(TrelvanAccountUIDelegate? uiDelegate, TrelvanAccountUIBehaviourDelegate? behaviourDelegate, TrelvanAccountUIListener? listener,
        IReadOnlyList<TrelvanLoginType> loginTypes, IReadOnlyDictionary<TrelvanLoginType, TrelvanThirdAccountProfileDelegate> providers, TrelvanI18N? texts)
    {
        (memberManagerUiDelegate, memberManagerUiBehaviourDelegate, memberManagerUiListener) = (uiDelegate, behaviourDelegate, listener);
        (supportedLoginTypes, thirdAccountProfileDelegates, i18n) = (loginTypes, providers, texts);
    }

    /// <summary>Ends the session, also when there is no host to show the panel that follows the dialog.</summary>
    public void ShowReLoginPanel(ReloginType reloginType)
    {
        TrelvanSession.currentSession?.InvalidateCurrentSession();
        AccountPrompts.Tell(Texts, reloginType == ReloginType.Kick ? "Account_Has_Kick" : "Account_Has_Expired", ShowAccountReLoginUi);
        TrelvanCommonErrorDialog.UnableCloseForDialog();
    }

    public void OnAccountSwitchUIRequireLogin(TrelvanLoginType loginType, TrelvanAccountSwitchTokenChanged? tokenChanged)
    {
        UniformLogger.Info(Tag, "OnAccountSwitchUIRequireLogin " + loginType);
        if (!Credentials.ComesFromHost(loginType)) tokenChanged?.Invoke(loginType, null);
        else GameCall.Run(() => thirdAccountProfileDelegates?.GetValueOrDefault(loginType)?.Get(profile => tokenChanged?.Invoke(loginType, profile)));
    }

    public void OnAccountSwitchUIBack() => UniformLogger.Info(Tag, "OnAccountSwitchUIBack");

    public void OnLoginFailed(TrelvanError error)
    {
        UniformLogger.Info(Tag, "OnLoginFailed " + error.GetReadableUniqueCode());
        GameCall.Run(() => memberManagerUiListener?.OnLoginFailed(error));
    }

    public void OnLoginSuccess(TrelvanSession session)
    {
        UniformLogger.Info(Tag, "OnLoginSuccess");
        GameCall.Run(() => memberManagerUiListener?.OnLoggedIn(session));
    }

    public override void Destroy()
    {
        accountManagementGuideline.Destroy();
        compliance.Destroy();
    }

    private void ShowAccountReLoginUi()
    {
        if (GameCall.Ask(() => memberManagerUiDelegate?.WillSetUpReLoginPanelObject(), null) is not { } panelObject)
        {
            UniformLogger.Warn(Tag, memberManagerUiDelegate == null ? "Nobody provides a re-login panel." : "The host has no re-login panel.");
            return;
        }

        var panel = panelObject.Get<TrelvanAccountReLoginPanelBehaviour>() ?? panelObject.AddComponent<TrelvanAccountReLoginPanelBehaviour>();
        panel.SetI18N(Texts);
        (panel.ShowUnbindAlert, panel.LoginTypeDictionary, panel.LoginListener) = (ShowAlertDialog, thirdAccountProfileDelegates, memberManagerUiListener);
        GameCall.Run(() => memberManagerUiBehaviourDelegate?.DidSetUpReLoginObject(panel));

        var profile = new TrelvanUserProfile();
        profile.SetLoginType(TrelvanSession.currentSession?.GetLoginType() ?? TrelvanLoginType.None);
        panel.Show(profile, AccountHelper.LoginListOrder(supportedLoginTypes));
    }
}
