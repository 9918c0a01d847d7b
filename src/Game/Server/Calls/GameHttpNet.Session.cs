using Hushery.Engine;
using Trelvan.SDK.Modules.Account;

/// <summary>The calls that open, keep and describe a session.</summary>
public partial class GameHttpNet
{
    private const int Android = 1;

    private static (string Name, object? Value)[] UserInfoFields => [("jpushid", UserDataManager.Instance.UserData.JPushId), ("system_type", 2)];

    public void GetVersion(Action<long, string> callback) =>
        Get($"api_getVersion?type={Android}&version={Uri.EscapeDataString(SdkMgr.Instance.GameVersion)}", callback);

    /// <summary>The code with which the player moves to another account.</summary>
    public void GetMoveCode(EventHandler? callback) => GetText("api_getMoveCode", callback);

    /// <summary>Tells the server that the player is still there. A failure goes unnoticed.</summary>
    public void SetUserHeartBeat(Action<long, string>? callback) => Post("api_setUserHeartBeat", [], callback, isRequired: false);

    public void GetUserInfo(EventHandler? callback) => GetText("api_getUserInfo", callback, UserInfoFields);

    /// <summary>Asks once, and shows nothing. Only a player who could be read is handed on.</summary>
    internal void PeekUserInfo(Action<UserInfo> callback) => GetQuietly("api_getUserInfo?" + Query(Form(UserInfoFields)), reply =>
    {
        if (JsonHelper.JsonToObject<HttpInfoReturn<UserInfoCont>>(reply) is { code: 200, data.userinfo: { } player })
            callback(player);
    });

    /// <summary>Logs in with the publisher's account. Only the id, the token and the switch flag are sent.</summary>
    public void LoginByThirdParty(
        int vType, string? vEmail, string? vName, string? vFaceUrl, string? vId, string? vToken, string? vChannel,
        Action<string, EnumReLogin>? callback, int vIsSwitch, EnumReLogin loginType)
    {
        var form = Form(("system_type", SYSTEMTYPE), ("trelvanid", vId), ("access_token", vToken), ("is_switch", vIsSwitch));
        var user = UserDataManager.Instance;
        if (user.InviteCode.Length > 0)
            form["invite_code"] = user.InviteCode;
        user.InviteCode = "";

        var isDevices = vId == user.Trelvanid && AccountUtil.ReadLastLoginType() == TrelvanLoginType.Guest;
        if (isDevices)
            TakeToken(TokenWithoutAccount);
        Post("api_login", form, (_, reply) =>
        {
            // Whoever is called next already speaks to the server under the new token.
            if (JsonHelper.JsonToJObject(reply) is { code: 200 })
            {
                TakeToken(JsonHelper.JsonToObject<HttpInfoReturn<ThirdPartyReturnInfo>>(reply)?.data?.token);
                if (isDevices)
                    TokenWithoutAccount = "";
            }
            callback?.Invoke(reply, loginType);
        }, timeoutMS: 10);
    }

    /// <summary>Has the server check the sign of a platform's player.</summary>
    public void CheckLoginInfo(int vType, string vPlayerId, int vPlayerLevel, string vPlayerSign, string ts, EventHandler? callback) =>
        PostForm("api_checkLoginInfo", callback,
            ("type", vType),
            ("parameter", JsonHelper.ObjectToJson(Form(("playerId", vPlayerId), ("playerLevel", vPlayerLevel), ("playerSSign", vPlayerSign), ("ts", ts)))));

    /// <summary>Logs in as the guest of this device.</summary>
    public void TouristLogin(EventHandler? callback)
    {
        TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristStart, 0);
        GamePointManager.Instance.BuriedPoint(EventEnum.Login);
        PostForm("api_touristLogin", callback, ("phoneimei", UUID));
    }

    /// <summary>Takes the reply of a guest login, then goes on with what an expired login had stopped.</summary>
    public void TouristLoginCallBacke(object? arg)
    {
        Log.Info("The reply of the guest login has arrived.");
        var reply = arg?.ToString() ?? "";
        if (JsonHelper.JsonToJObject(reply) is not { } head)
            return;

        if (head.code != 200)
        {
            TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultFail, 0);
            return;
        }

        TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultSucc, 0);
        GamePointManager.Instance.BuriedPoint(EventEnum.LoginOk, option_value: "0");
        if (JsonHelper.JsonToObject<HttpInfoReturn<TouristLoginInfo>>(reply)?.data?.token is { Length: > 0 } token)
            TOKEN = TokenWithoutAccount = token;
        AccountExpired.Instance.DoAction();
    }

    /// <summary>Does nothing by itself; scripts put their own method in its place.</summary>
    public void CleanToken() { }

    public void Logout(EventHandler? callback) => PostForm("api_logout", callback);

    public void SaveFirstActionLog(int action_id, EventHandler? callback) => PostForm("api_saveFirstActionLog", callback, ("action_id", action_id));

    public void GetFirstActionLog(EventHandler? callback) => GetText("api_getFirstActionLog", callback);

    /// <summary>Reports an error of the client. Nobody learns whether it arrived.</summary>
    public void SetClientError(string vUrl, string infoJson, EventHandler? callback) =>
        UniHttp.Instance.Post(
            AddressOf("api_uploadErrorLog", false),
            Form(("api", vUrl), ("content", infoJson), ("remark", "备注")),
            callback: null, timeoutMS: 15, tryCount: 3, isShowLoadUI: false);

    public void SetUserLanguage(string vLanguage, int vChangeType, EventHandler? callback) =>
        PostForm("api_setUserInfo", callback, ("value", vLanguage), ("change_type", vChangeType));

    /// <summary>The server looks up the address that the request comes from.</summary>
    public void GetPlayerIpAdressInfo(string vIp, EventHandler? callback) => GetText("api_getIpInfo", callback);

    /// <summary>Which features are open.</summary>
    public void GetGameFunState(EventHandler? callback) => GetText("api_getdisjunctor", callback, ("platform", Android));

    /// <summary>Refused here when no chat server is set.</summary>
    public void GetUserSocketInfo(EventHandler? callback)
    {
        if (ChatHost.Length > 0)
            Post(ChatHost + "/api_getusersocker", [], Text(callback), isFullUrl: true);
        else
            callback?.Invoke("""{"code":0,"msg":"There is no chat: the setting game.chatHost is empty."}""");
    }

    /// <summary>A reply without a token leaves the old one.</summary>
    internal void TakeToken(string? token)
    {
        if (!string.IsNullOrEmpty(token))
            TOKEN = token;
    }
}
