/*
 * Starts a binding for one channel and handles its three outcomes. Bind gets the channel's token
 * through WithToken, then passes it on with the outcome handlers and the shared
 * onLoadUserListener. A success only sets bindSuccess; the waiting bindCallBack runs later, when
 * OnLoadUserSuccess finds that flag.
 */
using Helper.Account;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

// Binding the signed-in account to a further channel.
public partial class TrelvanSDKManager
{
    private const string SessionRefused = "910";

    public void BindFacebook() => Bind(LoginChannel.Facebook, "Facebook");
    public void BindGooglePlay() => Bind(LoginChannel.Google, "Google");
    public void BindGameCenter() => Bind(LoginChannel.GameCenter, "GameCenter");
    public void BindTrelvanAccount() => Bind(LoginChannel.TrelvanAccount, "TrelvanAccount");
    public void BindApple() => Bind(LoginChannel.Apple, "SIA");
    public void PrimaryBind() => BindGooglePlay();

    public void OnBindSuccess()
    {
        // Must be set before the profile arrives, or OnLoadUserSuccess returns without calling
        // bindCallBack.
        bindSuccess = true;
        AccountTexts.Toast(AccountTexts.Bound);
    }

    public void OnBound(string trelvanId) => AccountTexts.Toast(AccountTexts.Of(AccountTexts.BoundToAnother) + trelvanId);

    /// <summary>
    /// A cancelled sign-in ends with its own toast and never reaches the session check. Without a
    /// current session the check counts as expired, because null differs from false.
    /// </summary>
    public void OnBindFailed(TrelvanError error)
    {
        if (error.GetCode() is TrelvanCancelled or AppleCancelled)
        {
            AccountTexts.Toast(AccountTexts.SignInCancelled);
            return;
        }

        Log.Warning("绑定失败。" + error);
        AccountTexts.Toast(AccountTexts.BindFailed);
        // The refusal has ended the session that asked, which need not be the current one any more.
        if (error.GetBaseErrorCode() == SessionRefused && TrelvanSession.currentSession?.IsSessionExpired() != false)
            LoginForm.OpenExpired();
    }

    private void Bind(LoginChannel channel, string name)
    {
        Log.Info($"Click {name} bind");
        // The channel must have a Bind function here, since its absence is not checked.
        WithToken(channel, token => channel.Bind!(Accounts, token, new OnBindListener(OnBindSuccess, OnBindFailed, OnBound), onLoadUserListener), null);
    }
}
