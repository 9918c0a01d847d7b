/*
 * Opens the SDK's account panels and checks the current session, with Run guarding these entries.
 * Profile passes ShowProfile to the user load as its success callback, and the profile panel leads
 * on to switching and binding. The re-login entries configure an account module whose Host
 * supplies the panel object and hears the outcome. Tokens come from LoginChannel, either directly
 * in Bind or through Provider. Whatever starts a Wait must end in Loaded or Fail, since these take
 * the loading dialog away.
 */
using Helper.Account;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;
using TrelvanUtils;
using static SdkPanelHost;

/// <summary>Opens the SDK's account panels on the signed-in account.</summary>
[ScriptVisible]
public static class SdkAccountEntries
{
    private static readonly ProcessWide<string> style = new(() => SdkTemplatePanel.YellowG);

    public static string Style { get => style.Value; private set => style.Value = value; }

    /// <summary>
    /// Worked out at each use, so a changed style counts from the next panel on, while open ones
    /// stay as they are. Load puts its own folder in front, which gives "TrelvanSDK/Account/", the
    /// style and then "/Profile".
    /// </summary>
    private static string Folder => $"Account/{Style}/";

    private static List<TrelvanLoginType> LoginTypes => new TrelvanAccountManagerGuidelineMockCompatProxy().GetSupportedLoginTypes();

    public static void ChangeStyle()
    {
        Style = Style == SdkTemplatePanel.YellowG ? SdkTemplatePanel.MagicBlue : SdkTemplatePanel.YellowG;
        Toast("Style: " + Style);
    }

    public static void Profile() => Run(() =>
    {
        Wait();
        new AccountHelper().LoadUser(Loaded(ShowProfile));
    });

    public static void SessionExpired() => Run(() => ConfiguredModule().ShowReLoginPanel(TrelvanAccountUI.ReloginType.Expire));

    public static void SignedInElsewhere() => Run(() => ConfiguredModule().ShowReLoginPanel(TrelvanAccountUI.ReloginType.Kick));

    public static void CheckSession() => Run(() =>
    {
        if (TrelvanSession.currentSession is not { } session)
        {
            Toast("Nobody is signed in");
            return;
        }

        // The simulator has no word for a good session: whatever is no refusal comes as "Unknow".
        AccountSessionUtils.CheckToken(session.GetTrelvanId(), session.GetAccesskey(), result => Toast((TokenInValidType)result switch
        {
            TokenInValidType.Unknow => "Session: Unknow (not refused)",
            var reason => "Session: " + reason,
        }));
    });

    // Each start of the SDK makes a new module.
    private static TrelvanAccountUI ConfiguredModule()
    {
        // One Host is passed twice below, as the delegate that supplies the re-login panel and as
        // the listener for the login's result.
        var (module, host) = (DrovikInstance.Get().GetPreparedAccountUI(), new Host());
        module.Configure(host, null, host, LoginTypes, new Dictionary<TrelvanLoginType, TrelvanThirdAccountProfileDelegate>
        {
            [TrelvanLoginType.GooglePlus] = new Provider(LoginChannel.Google, token => AccountHelper.Google(token, TrelvanGoogleAccountTokenType.IdToken)),
            [TrelvanLoginType.Facebook] = new Provider(LoginChannel.Facebook, AccountHelper.Facebook),
        }, null);
        return module;
    }

    private static void ShowProfile(TrelvanUserProfile profile)
    {
        var panel = Open<TrelvanProfileManagementPanelBehaviour>(Folder + "Profile");
        // The row template is only loaded, not opened: Open would put a copy of it on the overlay
        // as if it were a panel.
        panel.SetBindItemSceneObject(Load(Folder + "BindItem"));
        panel.SetOnAccountSwitchClick(() => ShowSwitching(profile));
        panel.SetOnBindClickDelegate(type => Bind(LoginChannel.Of(type)!, bound =>
        {
            // The game's own account screen shows the same.
            TrelvanSDKManager.Instance.OnLoadUserSuccess(bound);
            // The panel may have been closed or replaced while the binding ran. The SDK manager is
            // told of the new profile in either case.
            if (panel.Exists())
                panel.UpdateView(LoginTypes, bound);
        }));
        panel.Show(LoginTypes, profile);
    }

    private static void ShowSwitching(TrelvanUserProfile profile)
    {
        var panel = Open<TrelvanAccountSwitchingPanelBehaviour>(Folder + "Switching");
        // The same module is both the panel's delegate and its result handler, so a switch ends in
        // the Host configured here.
        var module = ConfiguredModule();
        (panel.uiDelegate, panel.SwitchResultHandler) = (module, module);
        panel.ShowData(LoginTypes, profile);
    }

    private static void Bind(LoginChannel channel, Action<TrelvanUserProfile> redraw)
    {
        const string NotLinked = "It could not be linked.";
        // No success callback is given here, because success arrives through Loaded(redraw), which
        // Bind gets beside this listener. The other two callbacks tell of an error and of an
        // account that already holds the credential.
        var listener = new OnBindListener(null, error => Fail(NotLinked, error), holder => Fail("It is linked to another account:\n" + holder, null));
        // The token comes first and the wait starts only after it, so the loading dialog doesn't
        // cover the channel's own sign-in.
        channel.Fetch(token =>
        {
            Wait();
            // Bind is null for the Device channel, so this method must not be called with it.
            channel.Bind!(new AccountHelper(), token, listener, Loaded(redraw));
        }, () => Fail(NotLinked, null));
    }

    /// <summary>
    /// Wraps a callback so that both outcomes hide the loading dialog, and hides it before show
    /// opens or redraws anything.
    /// </summary>
    private static OnLoadUserListener Loaded(Action<TrelvanUserProfile> show) => new(profile =>
    {
        TrelvanCommonLoadingDialog.HideDialog();
        show(profile);
    }, error => Fail("The profile could not be loaded.", error));

    /// <summary>
    /// Without an error object, as when no token came or another account holds the credential, the
    /// dialog gets an empty code.
    /// </summary>
    private static void Fail(string message, TrelvanError? error)
    {
        TrelvanCommonLoadingDialog.HideDialog();
        TrelvanCommonErrorDialog.HideCloseForDialog();
        TrelvanCommonErrorDialog.ShowDialog(DrovikInstance.Get().GetPreparedI18N().GetString("Common_Error_Label"), message, error?.GetReadableUniqueCode() ?? "");
    }

    private sealed class Host : TrelvanAccountUIDelegate, TrelvanAccountUIListener
    {
        public SceneObject WillSetUpReLoginPanelObject() => Open(Folder + "ReLogin");

        public void OnLoginFailed(TrelvanError error) => Log.Info("A login on the SDK's panels has failed: " + error);

        public void OnLoggedIn(TrelvanSession session)
        {
            // The overlay goes before the game hears of the new session, so no SDK panel is left
            // over what the game does next.
            CloseAll();
            TrelvanSDKManager.Instance.OnSwitchLoginSuccess(session);
        }
    }

    private sealed class Provider(LoginChannel channel, Func<string, TrelvanThirdPartyAuthorizationProfile> credentialOf) : TrelvanThirdAccountProfileDelegate
    {
        /// <summary>
        /// Answers once for each fetch: with the credential made from the token, or with null when
        /// none was got.
        /// </summary>
        public void Get(TrelvanThirdAccountProfileResultDelegate answer) => channel.Fetch(token => answer(credentialOf(token)), () => answer(null));
    }
}
