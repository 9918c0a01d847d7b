using System.Globalization;
using Hushery.Engine;

/// <summary>The calls that open, keep and describe a session.</summary>
public partial class GameHttpNet
{
    private const int Android = 1;

    public void GetVersion(Action<long, string> callback) =>
        Get($"api_getVersion?type={Android}&version={Uri.EscapeDataString(SdkMgr.Instance.GameVersion)}", callback);

    /// <summary>The code with which the player moves to another account.</summary>
    public void GetMoveCode(EventHandler? callback) => Get("api_getMoveCode", Text(callback));

    /// <summary>Tells the server that the player is still there. A failure goes unnoticed.</summary>
    public void SetUserHeartBeat(Action<long, string>? callback) => Post("api_setUserHeartBeat", [], callback, isRequired: false);

    public void GetUserInfo(EventHandler? callback) =>
        Get($"api_getUserInfo?jpushid={Uri.EscapeDataString(UserDataManager.Instance.UserData.JPushId)}&system_type=2", Text(callback));

    /// <summary>Logs in with the publisher's account. Only the id, the token and the switch flag are sent.</summary>
    public void LoginByThirdParty(
        int vType, string? vEmail, string? vName, string? vFaceUrl, string? vId, string? vToken, string? vChannel,
        Action<string, EnumReLogin>? callback, int vIsSwitch, EnumReLogin loginType)
    {
        OrderedDictionary<string, string?> form = new()
        {
            ["system_type"] = Decimal(SYSTEMTYPE),
            ["trelvanid"] = vId,
            ["access_token"] = vToken,
            ["is_switch"] = Decimal(vIsSwitch),
        };
        var user = UserDataManager.Instance;
        if (user.InviteCode.Length > 0)
            form["invite_code"] = user.InviteCode;
        user.InviteCode = "";

        Post("api_login", form, (_, reply) =>
        {
            // Whoever is called next already speaks to the server under the new token.
            if (JsonHelper.JsonToJObject(reply) is { code: 200 })
                TakeToken(JsonHelper.JsonToObject<HttpInfoReturn<ThirdPartyReturnInfo>>(reply)?.data?.token);
            callback?.Invoke(reply, loginType);
        }, timeoutMS: 10);
    }

    /// <summary>Has the server check the sign of a platform's player.</summary>
    public void CheckLoginInfo(int vType, string vPlayerId, int vPlayerLevel, string vPlayerSign, string ts, EventHandler? callback) =>
        Post("api_checkLoginInfo", new()
        {
            ["type"] = Decimal(vType),
            ["parameter"] = JsonHelper.ObjectToJson(new OrderedDictionary<string, string>
            {
                ["playerId"] = vPlayerId,
                ["playerLevel"] = Decimal(vPlayerLevel),
                ["playerSSign"] = vPlayerSign,
                ["ts"] = ts,
            }),
        }, Text(callback));

    /// <summary>Logs in as the guest of this device.</summary>
    public void TouristLogin(EventHandler? callback)
    {
        TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristStart, 0);
        GamePointManager.Instance.BuriedPoint(EventEnum.Login);
        Post("api_touristLogin", new() { ["phoneimei"] = UUID }, Text(callback));
    }

    /// <summary>Takes the reply of a guest login, then goes on with what an expired login had stopped.</summary>
    public void TouristLoginCallBacke(object? arg)
    {
        Log.Info("The reply of the guest login has arrived.");
        string reply = arg?.ToString() ?? "";
        if (JsonHelper.JsonToJObject(reply) is not { } head)
            return;

        if (head.code != 200)
        {
            TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultFail, 0);
            return;
        }

        TalkingDataManager.Instance.LoginAccount(EventEnum.LoginTouristResultSucc, 0);
        GamePointManager.Instance.BuriedPoint(EventEnum.LoginOk, option_value: "0");
        TakeToken(JsonHelper.JsonToObject<HttpInfoReturn<TouristLoginInfo>>(reply)?.data?.token);
        AccountExpired.Instance.DoAction();
    }

    /// <summary>Does nothing by itself; scripts put their own method in its place.</summary>
    public void CleanToken() { }

    public void Logout(EventHandler? callback) => Post("api_logout", [], Text(callback));

    public void SaveFirstActionLog(int action_id, EventHandler? callback) =>
        Post("api_saveFirstActionLog", new() { ["action_id"] = Decimal(action_id) }, Text(callback));

    public void GetFirstActionLog(EventHandler? callback) => Get("api_getFirstActionLog", Text(callback));

    /// <summary>Reports an error of the client. Nobody learns whether it arrived.</summary>
    public void SetClientError(string vUrl, string infoJson, EventHandler? callback) =>
        UniHttp.Instance.Post(
            AddressOf("api_uploadErrorLog", false),
            new OrderedDictionary<string, string?> { ["api"] = vUrl, ["content"] = infoJson, ["remark"] = "备注" },
            callback: null, timeoutMS: 15, tryCount: 3, isShowLoadUI: false);

    public void SetUserLanguage(string vLanguage, int vChangeType, EventHandler? callback) =>
        Post("api_setUserInfo", new() { ["value"] = vLanguage, ["change_type"] = Decimal(vChangeType) }, Text(callback));

    /// <summary>The server looks up the address that the request comes from.</summary>
    public void GetPlayerIpAdressInfo(string vIp, EventHandler? callback) => Get("api_getIpInfo", Text(callback));

    /// <summary>Which features are open.</summary>
    public void GetGameFunState(EventHandler? callback) => Get($"api_getdisjunctor?platform={Android}", Text(callback));

    public void GetUserSocketInfo(EventHandler? callback) =>
        Post(AppSettings.Current.Game.ChatHost + "/api_getusersocker", [], Text(callback), isFullUrl: true);

    private static string Decimal(int number) => number.ToString(CultureInfo.InvariantCulture);

    private static Action<long, string> Text(EventHandler? callback) => (_, reply) => callback?.Invoke(reply);

    private void TakeToken(string? token)
    {
        if (!string.IsNullOrEmpty(token))
            TOKEN = token;
    }
}
