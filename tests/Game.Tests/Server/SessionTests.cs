/*
 * Checks the life of a session: login, stored login data, logout, and how the client picks
 * versions and addresses. Each test has a GameClient of its own but works through the singletons
 * GameHttpNet and UserDataManager. Replies arrive only while client.Until runs, so each call is
 * followed by a wait for its effect. The first test also searches the log and the stored files for
 * secrets it planted earlier.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Server;

public sealed class SessionTests : IDisposable
{
    private readonly GameClient client = new();

    public void Dispose() => client.Dispose();

    [Fact]
    public void GuestPlaysAndLeavesWithoutATrace()
    {
        const string accessKey = "known-access-key";
        var net = GameHttpNet.Instance;
        var user = UserDataManager.Instance;
        user.Accesskey = accessKey;
        user.UserData.JPushId = "known-push-id";
        var wentOn = false;
        // The action runs once the login callback has dealt with the reply, so the token can be
        // read after the wait.
        AccountExpired.Instance.AddAction(() => wentOn = true);

        net.TouristLogin(net.TouristLoginCallBacke);
        client.Until(() => wentOn);
        var token = net.TOKEN;
        Assert.NotEmpty(token);

        net.GetUserInfo(reply => user.userInfo = JsonHelper.JsonToObject<HttpInfoReturn<UserInfoCont>>((string)reply!));
        client.Until(() => user.userInfo != null);
        Assert.Equal((10, 50, "US"), (user.userInfo!.data!.userinfo!.bkey, user.userInfo.data.userinfo.diamond, user.userInfo.data.ipinfo!.country_code));
        // Stores the login, which gives the search of the stored text at the end something to look
        // through.
        user.SaveLoginInfo();

        var left = false;
        net.Logout(_ => left = true);
        client.Until(() => left);

        // What goes wrong is written down at length.
        client.Services.Prepare("/api_getIpInfo", PreparedReply.Status(
            200, $$"""{"email":"known@mail","access_token":"{{accessKey}}","phoneimei":"{{net.UUID}}","token":"{{token}}"""));
        // The prepared reply has status 200 but breaks off inside the token's value, so it can't
        // be parsed as JSON. It holds the secrets that must not show up in the log.
        net.GetPlayerIpAdressInfo("", null);
        client.Until(() => client.Alert != null);
        // With the services stopped the next three requests fail, and each leaves one of the three
        // log lines waited for below.
        client.Services.Stop();
        net.GetUserInfo(null);
        net.TouristLogin(null);
        net.LoginByThirdParty(0, "", "", "", "id", accessKey, "", null, 1, EnumReLogin.None);
        client.Until(() => client.LogLines.Count(line => line.StartsWith("协议失败")) == 3);

        var log = string.Join('\n', client.LogLines);
        Assert.All([token, accessKey, net.UUID, "known-push-id", "known@mail"], secret => Assert.DoesNotContain(secret, log));
        // Writes out pending values first. The check that the login entry is there then proves
        // that the search for secrets looks at real data.
        KeyValueStore.Flush();
        var stored = StoredText.Below(client.Folder);
        Assert.Contains("HusheryThirdLoginInfo", stored);
        Assert.All([token, accessKey], secret => Assert.DoesNotContain(secret, stored));
    }

    [Fact]
    public void RefusedLoginKeepsTheOldToken()
    {
        var net = GameHttpNet.Instance;
        net.TOKEN = "old";
        (string Reply, EnumReLogin Reason)? answer = null;
        // The reason given here has to come back to the callback unchanged along with the refusal,
        // code 208, and the token must stay as it was.
        net.LoginByThirdParty(0, "", "", "", "nobody", "wrong", "", (reply, reason) => answer = (reply, reason), 1, EnumReLogin.SwitchAccount);
        client.Until(() => answer != null);
        Assert.Equal((208, EnumReLogin.SwitchAccount, "old"), (JsonHelper.JsonToJObject(answer!.Value.Reply)!.code, answer.Value.Reason, net.TOKEN));
    }

    [Fact]
    public void BookVersionsAreFetchedOnceAtATime()
    {
        var user = UserDataManager.Instance;
        user.GetBookVersionInfo();
        // Comes while the first request is still unanswered and must not lead to a second one.
        user.GetBookVersionInfo();
        client.Until(() => user.bookItemsInfo != null);
        var (book, version) = client.Services.Area<CatalogueArea>().Versions.Books.First();
        Assert.Equal(version, user.GetBookVersion(book));
        Assert.Equal(1, client.Count("/api_getAllBook"));

        // Once the reply is in, asking again does send a request.
        user.GetBookVersionInfo();
        client.Until(() => client.Count("/api_getAllBook") == 2);
    }

    [Fact]
    public void PlayerIsReadUnderTheServersNames()
    {
        // The player's fields are filled from other names: is_old goes to firstplay and source to
        // type. The two nines stand under the C# names and come last, so they would win if those
        // names were read too.
        var player = JsonHelper.JsonToObject<UserInfo>("""
            {"is_old":"1","source":2,"new_package_status":3,"pay_bkey_total":"4","pay_diamond_total":"5","last_login_time":"6","firstplay":9,"type":9}
            """)!;
        Assert.Equal((1, 2, 3, "4", "5", "6"),
            (player.firstplay, player.type, player.newpackage_status, player.paybkeytotal, player.paydiamondtotal, player.lastLoginTime));
    }

    [Fact]
    public void TheServersOwnWordsOnWhereThingsAreGoFirst()
    {
        var net = GameHttpNet.Instance;
        net.AuditStatus = 2;
        // The audit status picks the address only as long as the server has named none. Once
        // ServerAddress is set, it goes first.
        Assert.Equal("http://alternate", net.GameUrlHead);
        net.ServerAddress = "http://game";
        Assert.Equal("http://game", net.GameUrlHead);

        GameDataMgr.Instance.ResourceType = 4;
        Assert.Equal("http://four/resources/", net.GetResourcesUrl());
        net.AssetBundleAddress = "http://assets";
        UserDataManager.Instance.ResVersion = "1.2.0@15";
        // The version is split at the @ sign, so 1.2.0@15 becomes the two folders 1.2.0/15.
        Assert.Equal($"http://assets/resources/common/{GameUtility.Platform}/1.2.0/15/", net.GetABUrlCommon());
    }
}
