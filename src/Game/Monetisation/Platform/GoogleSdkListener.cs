/*
 * Turns the platform's text messages into calls and state of the game. Messages are addressed by
 * object name and method name, so OnWake must give the object its name, and renaming a public
 * method cuts off its message. Purchase answers go to GoogleSdk, which hands them to the waiting
 * callback; a sign-in becomes a LoginDataInfo sent out as an event. The others mostly set values
 * on the managers or write to the log.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>Hears the platform. Each public method is a message of that name.</summary>
public class GoogleSdkListener : Component
{
    /// <summary>Where the platform sends its messages.</summary>
    public const string ObjectName = "GoogleSdk";

    private const float NotchPixels = 55;

    private static GoogleSdk Google => SdkMgr.Instance.google;

    public void InitHandler() { }

    public void OnPayInitSuc(string text)
    {
        SdkMgr.Instance.BillingSysInit = true;
        TalkingDataManager.Instance.GameBillingInitState(true);
        Log.Info("OnPayInitSuc:" + text);
    }

    public void OnPayInitFail(string text)
    {
        GoogleSdk.m_initLock = false;
        TalkingDataManager.Instance.GameBillingInitState(false);
        Log.Info("OnPayInitFail:" + text);
    }

    /// <summary>
    /// This or OnPayFail ends the purchase under way. Until then GoogleSdk.Pay turns down further
    /// purchases as busy.
    /// </summary>
    public void OnPayOK(string answer) => Google.CallPayEvent(true, answer);

    public void OnPayFail(string answer) => Google.CallPayEvent(false, answer);

    public void OnQueryPurchase(string text) { }

    public void OnLoginSuc(string text)
    {
        // Text that gives no account is dropped: the login flag stays as it was and no event goes
        // out.
        if (JsonHelper.JsonToObject<GoogleSignInAccount>(text) is not { } account)
            return;

        Google.m_isLogin = true;
        // OpenType is the type that GoogleSdk.Login noted last; it is not part of the platform's
        // answer.
        var login = new LoginDataInfo
        {
            UserId = account.id, Token = account.tokenId, Email = account.email, UserName = account.displayName, UserImageUrl = account.photoUrl,
            OpenType = Google.mType,
        };
        EventDispatcher.Dispatch(EventEnum.GoogleLoginSucc, login, "");
    }

    public void OnLoginFail(string text) => Log.Info("OnLoginFail:" + text);

    public void ReceiveSharingInfo(string inviteCode) => UserDataManager.Instance.InviteCode = inviteCode;

    public void OnKeyBoardBack(string text) => LuaManager.Instance?.Execute("GameHelper.OnKeyBoardBack()");

    /// <param name="text">"A screen with a notch", or "this device has no notch".</param>
    public void OnScreenAdapation(string text)
    {
        // Both texts are compared in full. Any other text leaves the settings as they are.
        if (text == "刘海屏")
            (ResolutionAdapter.androidisSafeArea, ResolutionAdapter.androidNotchSize) = (true, new Vector2(NotchPixels));
        else if (text == "该设备不是刘海屏")
            ResolutionAdapter.androidNotchSize = Vector2.Zero;
    }

    /// <param name="text">Facts and message with "^" between, or JSON with the member "msg".</param>
    public void ReceiveBroadcast(string text)
    {
        // The split is tried first: "a^b^c" gives the info "a" and the message "b", and the rest
        // is ignored. In the JSON form the whole text is passed on as the info.
        if (text.Split('^') is [var info, var message, ..])
            UserDataManager.Instance.OnReceiveBroadcast(info, message);
        else if (text != "" && JsonHelper.JsonToObject<Dictionary<string, string>>(text)?.GetValueOrDefault("msg") is { } msg)
            UserDataManager.Instance.OnReceiveBroadcast(text, msg);
    }

    public void ReceiveMurloMsg(string text) => Log.Info("ReceiveMurloMsg:" + text);

    protected override void OnWake()
    {
        SceneObject.Name = ObjectName;
        SceneObject.Keep();
    }
}
