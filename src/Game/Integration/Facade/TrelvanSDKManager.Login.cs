using Framework;
using Hushery.Engine;
using Trelvan.SDK.Modules.Account;

// How a login of the SDK reaches the rest of the game.
public partial class TrelvanSDKManager
{
    /// <summary>Hands an automatic login over. The first one may enter the launch state before this returns.</summary>
    public void OnLoginSuccess(TrelvanSession session)
    {
        session.DumpToLogCat();
        ClearSSOToken();
        UserInfo["TrelvanID"] = session.GetTrelvanId();
        UserInfo["LoginType"] = AccountUtil.GetLoginTypeValue(session.GetLoginType());
        PostFlow(FlowType.LOGIN);
        accountHelper?.LoadUser(onLoadUserListener);
        HandOver(session);
        ReleaseLaunch();
    }

    /// <summary>Hands a switch over. The scripts log in to the game server, unless their own login has expired.</summary>
    public void OnSwitchLoginSuccess(TrelvanSession session)
    {
        Log.Info($"Switched to {session.GetTrelvanId()} by {session.GetLoginType()}");
        HandOver(session);
        StartAnew();
        if (isTokenExpired)
        {
            isTokenExpired = false;
            ThirdPartyLoginSuccHandler(HandedLogin(), EnumReLogin.SwitchAccount);
            return;
        }

        EventDispatcher.Dispatch(EventEnum.ThirdPartyLoginSucc, HandedLogin(), "");
        UserDataManager.Instance.SigningIn = false;
    }

    public void OnLastLoginSuccess(TrelvanSession session)
    {
        Log.Info("Logged in again as " + session.GetTrelvanId());
        // The new flow hands over too, but the new scripts may log in before that.
        HandOver(session);
        StartAnew();
        Accounts.LoadUser(onLoadUserListener);
        ThirdPartyLoginSuccHandler(HandedLogin(), EnumReLogin.LoginForm);
    }

    /// <summary>Logs in anew because the game server asks for it. The launch begins again with the next configuration.</summary>
    public void AutoLogin()
    {
        GameFrameworkImpl.Instance.isFirst = false;
        StartAnew();
        isTokenExpired = false;
        ThirdPartyLoginSuccHandler(HandedLogin(), EnumReLogin.KickMaintain);
    }

    /// <summary>From now on every call to the game server, and every event, is this account's.</summary>
    private static void HandOver(TrelvanSession session)
    {
        var user = UserDataManager.Instance;
        // The next account would ask for this one's order for ever.
        if (user.Trelvanid.Length > 0 && user.Trelvanid != session.GetTrelvanId())
        {
            SdkMgr.Instance.CloseDelayTimer();
            SdkMgr.Instance.CloseRequestTimer();
        }

        (user.Trelvanid, user.Accesskey) = (session.GetTrelvanId(), session.GetAccesskey());
        AppsFlyerManager.Instance.Trelvanid = user.Trelvanid;
    }

    private static LoginDataInfo HandedLogin() => new()
    {
        UserId = UserDataManager.Instance.Trelvanid, Token = UserDataManager.Instance.Accesskey, OpenType = 1, Email = "", UserName = "", UserImageUrl = "",
    };

    private void StartAnew()
    {
        GameHttpNet.Instance.DropCalls();
        ClearSSOToken();
        UserInfo.Clear();
        Init();
    }
}
