using System.Text;
using Hushery.Engine;

namespace Hushery.Game.Tests.Server;

/// <summary>What each call sends.</summary>
public sealed class CallTests : IDisposable
{
    private readonly GameClient client = new();

    public void Dispose() => client.Dispose();

    /// <summary>A call, what it sends, and the time-out of an attempt.</summary>
    public static TheoryData<string, Action<GameHttpNet>, string, int> Calls => new()
    {
        { "version", net => net.GetVersion(Ignore), "GET api_getVersion?type=1&version=1.5.7", 20 },
        { "move code", net => net.GetMoveCode(null), "GET api_getMoveCode", 20 },
        { "heartbeat", net => net.SetUserHeartBeat(Ignore), "POST api_setUserHeartBeat ", 20 },
        { "user info", net => net.GetUserInfo(null), "GET api_getUserInfo?jpushid=a%26b%20c&system_type=2", 20 },
        {
            "login", net => net.LoginByThirdParty(1, "mail", "name", "face", "id 1", "key", "android", null, 1, EnumReLogin.None),
            "POST api_login system_type=1&trelvanid=id+1&access_token=key&is_switch=1&invite_code=friend", 10
        },
        {
            "sign check", net => net.CheckLoginInfo(1, "p", 5, "s", "t", null),
            """POST api_checkLoginInfo type=1&parameter={"playerId":"p","playerLevel":"5","playerSSign":"s","ts":"t"}""", 20
        },
        { "guest login", net => net.TouristLogin(null), "POST api_touristLogin phoneimei=device", 20 },
        { "logout", net => net.Logout(null), "POST api_logout ", 20 },
        { "save action", net => net.SaveFirstActionLog(12, null), "POST api_saveFirstActionLog action_id=12", 20 },
        { "actions", net => net.GetFirstActionLog(null), "GET api_getFirstActionLog", 20 },
        { "error", net => net.SetClientError("u", "{}", null), "POST api_uploadErrorLog api=u&content={}&remark=备注", 15 },
        { "language", net => net.SetUserLanguage("EN", 3, null), "POST api_setUserInfo value=EN&change_type=3", 20 },
        { "address", net => net.GetPlayerIpAdressInfo("10.0.0.1", null), "GET api_getIpInfo", 20 },
        { "features", net => net.GetGameFunState(null), "GET api_getdisjunctor?platform=1", 20 },
        { "chat", net => net.GetUserSocketInfo(null), "POST chat/api_getusersocker ", 20 },
    };

    [Theory]
    [MemberData(nameof(Calls))]
    public void CallSendsItsFields(string name, Action<GameHttpNet> call, string sent, int timeout)
    {
        GameHttpNet.Instance.UUID = "device";
        UserDataManager.Instance.UserData.JPushId = "a&b c";
        UserDataManager.Instance.InviteCode = "friend";
        List<(string Sent, HttpObject Request)> requests = [];
        foreach (var (sender, method) in new[] { (nameof(UniHttp.DoWebPost), "POST"), (nameof(UniHttp.DoWebGet), "GET") })
        {
            MethodReplacement.Replace(typeof(UniHttp).GetMethod(sender)!, (_, arguments) =>
            {
                var request = (HttpObject)arguments[0]!;
                var form = method == "GET" ? "" : " " + Uri.UnescapeDataString(Encoding.ASCII.GetString(request.paramData ?? []));
                requests.Add((request.url.Replace(client.Services.Address + "/", method + " ") + form, request));
                return null;
            }, this);
        }

        call(GameHttpNet.Instance);

        var (text, only) = Assert.Single(requests);
        Assert.Equal(sent, text);
        Assert.Equal((timeout, 3, name != "error"), (only.timeoutMS, only.maxTryCount, only.isShowLoadUI));
        Assert.Equal(name == "login" ? "" : "friend", UserDataManager.Instance.InviteCode);
    }

    private static void Ignore(long status, string reply) { }
}
