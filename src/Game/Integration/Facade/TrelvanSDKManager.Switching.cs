using Helper.Account;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Account;

// Switching to another account, and signing in again. Until the SDK has logged in, the old session stays as it is.
public partial class TrelvanSDKManager
{
    private const string TrelvanCancelled = "114103", AppleCancelled = "114203";

    private LastingWait? loginWait;

    private AccountHelper Accounts => accountHelper ??= new AccountHelper();

    public void DeviceLogin() => Switch(LoginChannel.Device);
    public void FacebookLogin() => Switch(LoginChannel.Facebook);
    public void GoogleLogin() => Switch(LoginChannel.Google);
    public void GameCenterLogin() => Switch(LoginChannel.GameCenter);
    public void TrelvanAccountLogin() => Switch(LoginChannel.TrelvanAccount);
    public void AppleLogin() => Switch(LoginChannel.Apple);
    public void PrimaryLogin() => GoogleLogin();

    public void ExpiredDeviceLogin() => LogInExpired(LoginChannel.Device);
    public void ExpiredFacebookLogin() => LogInExpired(LoginChannel.Facebook);
    public void ExpiredGoogleLogin() => LogInExpired(LoginChannel.Google);
    public void ExpiredGameCenterLogin() => LogInExpired(LoginChannel.GameCenter);
    public void ExpiredTrelvanAccountLogin() => LogInExpired(LoginChannel.TrelvanAccount);
    public void ExpiredAppleLogin() => LogInExpired(LoginChannel.Apple);

    /// <summary>Signs in again through the channel of the SDK's current session.</summary>
    public void OnLastLoginTypeClick()
    {
        if (LoginChannel.Of(AccountUtil.ReadLastLoginType()) is not { } channel)
        {
            EndRetries();
            return;
        }

        var outcomes = OutcomesOf(channel) with { LoggedIn = OnLastLoginSuccess, Failed = OnLastLoginFailed };
        WithToken(channel, token => channel.LogIn(token, outcomes), channel == LoginChannel.Google ? EndRetries : OnCancel);
    }

    public void OnLastLoginFailed(TrelvanError error)
    {
        Log.Warning("OnLastLoginFailed登录失败errorCode=" + error.GetCode());
        AccountTexts.Toast(AccountTexts.ReLoginFailed);
        OnCancel();
    }

    public void OnSwitchLoginFailed(TrelvanError error)
    {
        ShowSwitchFailure(error, null);
        TellSwitchFailed(error);
    }

    public void OnSwitchLoginByThirdAccountFailed(TrelvanError error)
    {
        Log.Warning("切换第三方账号失败errorCode=" + error.GetCode());
        AccountTexts.Toast(AccountTexts.ThirdSwitchFailed);
        TellSwitchFailed(error);
    }

    public void OnSwitchLoginByTrelvanAccountFailed(TrelvanError error)
    {
        ShowSwitchFailure(error, TrelvanCancelled);
        OnCancel();
    }

    public void OnSwitchLoginByAppleFailed(TrelvanError error) => ShowSwitchFailure(error, AppleCancelled);

    public void OnCancel() => TellSwitchFailed(null);

    private static void WithToken(LoginChannel channel, Action<string> use, Action? failed) => channel.Fetch(use, () =>
    {
        AccountTexts.Toast(channel.NoTokenText);
        failed?.Invoke();
    });

    private static void ShowSwitchFailure(TrelvanError error, string? cancelledCode)
    {
        var isCancelled = error.GetCode() == cancelledCode;
        if (!isCancelled)
            Log.Warning("切换账号失败errorCode=" + error.GetCode());
        AccountTexts.Toast(isCancelled ? AccountTexts.SignInCancelled : AccountTexts.SwitchFailed);
    }

    private void Switch(LoginChannel channel)
    {
        var outcomes = OutcomesOf(channel) with
        {
            Same = id => ShowAlreadyInUse(channel, id),
            Other = (id, login) => Confirm(AccountTexts.Of(AccountTexts.SwitchTo) + id + " ?", login),
        };
        WithToken(channel, token => channel.Switch(token, outcomes), OnCancel);
    }

    private void LogInExpired(LoginChannel channel) =>
        WithToken(channel, token => channel.LogIn(token, OutcomesOf(channel) with { LoggedIn = OnSwitchLoginSuccess }), OnCancel);

    private CheckOutcomes OutcomesOf(LoginChannel channel) =>
        new(Accounts, create => Confirm(AccountTexts.Of(channel.UnboundText), create), error => channel.Failed(this, error));

    private void ShowAlreadyInUse(LoginChannel channel, string id)
    {
        if (channel == LoginChannel.Device)
            AccountTexts.Toast($"Trelvan ID:{id} " + AccountTexts.Of(AccountTexts.DeviceInUse));
        else
            AccountTexts.Toast(AccountTexts.AlreadyInUse);
        if (channel == LoginChannel.Apple)
            OnCancel();
    }

    private void Confirm(string question, LoginStep login) => UIAlertMgr.Instance.Show("Tips", question, AlertType.SureOrCancel, isWanted =>
    {
        if (isWanted)
            LogInMasked(login);
        else
            OnCancel();
    }, "OK", "OK", "CANCEL");

    // Uncovered, the player could begin a second switch, or a purchase, for an account that is about to go.
    private void LogInMasked(LoginStep login)
    {
        // The SDK drops a login when the next one begins.
        loginWait?.Dispose();
        var wait = loginWait = new LastingWait();
        login(new OnLoginListener(Uncovering<TrelvanSession>(OnSwitchLoginSuccess), Uncovering<TrelvanError>(OnSwitchLoginFailed)));

        Action<T> Uncovering<T>(Action<T> next) => outcome =>
        {
            wait.Dispose();
            next(outcome);
        };
    }

    private void TellSwitchFailed(TrelvanError? error)
    {
        EventDispatcher.Dispatch(EventEnum.SwitchLoginFailed, error, "");
        EndRetries();
    }
}
