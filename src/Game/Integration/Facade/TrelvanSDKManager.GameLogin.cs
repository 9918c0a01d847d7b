using Framework;
using Hushery.Engine;
using UGUI;

// The login to the game server after the start, which ends one player's screens and scripts and starts the next one's.
public partial class TrelvanSDKManager
{
    private const int MostRetries = 3;

    /// <summary>How often in a row a refused login has been tried again without the player's asking.</summary>
    private int retries;

    // After code 281 the launch runs beside the login.
    private static bool IsLaunching => !GameFrameworkImpl.Instance.isFirst || CGameStateMgr.Instance.currentStateName != nameof(CLoadingState);

    /// <summary>Puts the loading form in the place of the scripts' screens, and logs in to the game server.</summary>
    public void ThirdPartyLoginSuccHandler(LoginDataInfo? login, EnumReLogin reason)
    {
        if (login is not { OpenType: 1 })
            return;

        LuaManager.Instance?.Execute("logic.UIMgr:CloseAll();");
        CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        UserDataManager.Instance.LogIn(login, OnGameLoginReply, reason);
    }

    private void OnGameLoginReply(string reply, EnumReLogin reason)
    {
        if (JsonHelper.JsonToJObject(reply) is not { } head)
            return;

        // The reply itself holds the session's token.
        Log.Info($"The login for {reason} was answered with {head.code}.");
        var record = head.code == 200 ? JsonHelper.JsonToObject<HttpInfoReturn<ThirdPartyReturnInfo>>(reply) : null;
        LoomUtil.QueueOnMainThread(_ =>
        {
            if (record?.data?.token is { Length: > 0 })
                ChangePlayer(record);
            else
                OnGameLoginRefused();
        }, null);
    }

    private void OnGameLoginRefused()
    {
        Log.Warning("登录失败重新登录");
        if (retries < MostRetries)
        {
            retries++;
            OnLastLoginTypeClick();
            return;
        }

        AccountTexts.Toast(AccountTexts.ReLoginFailed);
        EndRetries();
    }

    /// <summary>A retry that has come to nothing would leave the player before the loading form for good.</summary>
    private void EndRetries()
    {
        if (retries == 0)
            return;

        retries = 0;
        LoginForm.OpenExpired();
    }

    private void ChangePlayer(HttpInfoReturn<ThirdPartyReturnInfo> login)
    {
        retries = 0;
        GameHttpNet.Instance.TakeToken(login.data!.token);
        UserDataManager.Instance.SaveLoginInfo();
        StartScriptsAnew(login);
        GameHttpNet.Instance.RepeatCallsAfterLogin();
    }

    /// <summary>Ends the scripts with all that was the last player's, and starts them again.</summary>
    /// <param name="login">The next player's, if that has been made already.</param>
    internal void StartScriptsAnew(HttpInfoReturn<ThirdPartyReturnInfo>? login = null)
    {
        LuaManager.Instance?.Stop();
        // A launch that has failed waits for the press in its alert.
        CUIManager.Instance.CloseAllForm(IsLaunching ? [UIFormName.NetworkAlert, UIFormName.AlertUiForm] : null, true, true);
        ForgetPlayer();
        UserDataManager.Instance.thirdPartyLoginInfo = login;

        // Whichever of launch and login ends last starts the scripts.
        if (!IsLaunching)
            LuaManager.Instance?.Startup();
    }

    private void ForgetPlayer()
    {
        GameHttpNet.Instance.DropCalls();
        UserDataManager.Instance.ForgetPlayer();
        GameDataMgr.Instance.BaseResLoadFinish = false;
        LuaHelper.DayPassRemoveAll();
        LuaHelper.DayPassTypRemoveAll();
        if (WebSocketManager.HasInstance)
            WebSocketManager.Instance.Disconnect();
        (bindCallBack, bindSuccess, isNewUser) = (null, false, false);
    }
}
