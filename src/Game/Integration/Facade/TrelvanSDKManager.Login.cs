using Framework;
using Trelvan.SDK.Modules.Account;

// How a login reaches the rest of the game.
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

        // From now on the game server gets both with every call.
        UserDataManager.Instance.Trelvanid = session.GetTrelvanId();
        UserDataManager.Instance.Accesskey = session.GetAccesskey();
        ReleaseLaunch();
    }

    /// <summary>Logs in anew because the game server asks for it. The launch begins again with the next configuration.</summary>
    public void AutoLogin()
    {
        GameFrameworkImpl.Instance.isFirst = false;
        UserInfo.Clear();
        Init();
    }
}
