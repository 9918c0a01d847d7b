/*
 * Carries a Google or Facebook sign-in through to the game server. GoogleLogin and FacebookLogin
 * only report and start it; the Load methods go on once an identity is there, Facebook with an
 * extra request for the profile. Both meet in LogIn, and the server's reply ends in
 * LoginByThirdPartyCallBack. The channel and the callback are single fields, so a second login
 * replaces those of the first.
 */
using Hushery.Engine;

// The older way in: a Google or Facebook identity goes straight to the game server, past the publisher's accounts.
public partial class SdkMgr
{
    private const int FacebookChannel = 1, GoogleChannel = 2;

    /// <summary>Of the login that is under way: 1 Facebook, 2 Google.</summary>
    public int mCurLoginChannel;

    /// <summary>Hears that it has succeeded.</summary>
    public Action? loadCallBack;

    private static UserDataManager User => UserDataManager.Instance;

    public void GoogleLogin(int type)
    {
        ReportLoginStart(GoogleChannel);
        google.Login(type);
    }

    public void FacebookLogin(int type)
    {
        Log.Info("==========FacebookLogin=======>>");
        ReportLoginStart(FacebookChannel);
        facebook.Login(type);
    }

    /// <summary>Asks for the profile of who has signed in; with it the login goes on.</summary>
    public void LoadFaceBookUserInfo(Notification? message, Action? callback)
    {
        // Stored before the message is checked, so a message that is turned down still replaces
        // the callback.
        loadCallBack = callback;
        if (message?.Data is not LoginDataInfo { OpenType: 1 } login)
            return;

        (User.UserData.UserID, User.UserData.IdToken) = (login.UserId ?? "", login.Token ?? "");
        // The token had to be saved first: ReturnSelfFBInfo takes it from UserData, not from the
        // profile.
        facebook.GetMyInfo(ReturnSelfFBInfo);
    }

    public void ReturnSelfFBInfo(string? json)
    {
        if (JsonHelper.JsonToObject<Dictionary<string, string>>(json) is not { } profile)
            return;

        // A missing id or name becomes an empty text, and the login still goes on.
        var (id, name) = (profile.GetValueOrDefault("id") ?? "", profile.GetValueOrDefault("name") ?? "");
        User.UserData.UserName = name;
        LogIn(FacebookChannel, new() { UserId = id, UserName = name, Email = "", UserImageUrl = "", Token = User.UserData.IdToken });
    }

    public void LoadGoogleUserInfo(Notification? message, Action? callback)
    {
        loadCallBack = callback;
        if (message?.Data is LoginDataInfo login)
            LogIn(GoogleChannel, User.TakeIdentity(login));
    }

    public void LoginByThirdPartyCallBack(string? reply, EnumReLogin loginType)
    {
        // A reply that can't be read as a JSON object ends here, without calling loadCallBack.
        if (JsonHelper.JsonToJObject(reply) is not { } head)
            return;

        LoomUtil.QueueOnMainThread(_ =>
        {
            (User.LoginInfo ??= new()).LastLoginChannel = mCurLoginChannel;
            // The callback is looked up when the login finishes, not when this is queued, so the
            // latest one is called.
            User.FinishLogin(head, reply, () => loadCallBack?.Invoke());
        }, null);
    }

    private static void ReportLoginStart(int channel)
    {
        TalkingDataManager.Instance.LoginAccount(EventEnum.Login3rdStart, channel);
        GamePointManager.Instance.BuriedPoint(EventEnum.Login);
    }

    private void LogIn(int channel, LoginDataInfo login)
    {
        // Set before the request, because the reply's handler copies it into LastLoginChannel.
        mCurLoginChannel = channel;
        var saved = User.LoginInfo ??= new();
        if (channel == FacebookChannel)
            saved.FaceBookLoginInfo = login;
        else
            saved.GoogleLoginInfo = login;
        // The number sent is not the one kept here: Facebook is 1 in both, but Google is 2 here
        // and goes out as 0.
        GameHttpNet.Instance.LoginByThirdParty(
            channel == FacebookChannel ? 1 : 0, login.Email, login.UserName, login.UserImageUrl, login.UserId, login.Token, "android",
            LoginByThirdPartyCallBack, 1, EnumReLogin.None);
    }
}
