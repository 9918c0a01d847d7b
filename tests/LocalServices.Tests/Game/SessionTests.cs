/*
 * Checks who may call the server and as whom: the codes for faulty calls, the guest login by
 * device and the login with a publisher account. Each test starts a server of its own with default
 * settings and disposes it at the end. A TestClient sends whatever GameToken it holds, so the
 * tests have to set it themselves after a login.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public class SessionTests
{
    [Theory]
    [InlineData("GET", "/api_getVersion", "lang", 400)]
    [InlineData("GET", "/api_getVersion", "", 200)]
    [InlineData("GET", "/api_getUserInfo", "", 280)]
    [InlineData("POST", "/api_getVersion", "", 404)]
    [InlineData("GET", "/api_unheardOf", "", 404)]
    public async Task CodeOfACall(string method, string path, string missingHeader, int code)
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);

        var reply = await client.Game(method, path, without: missingHeader);

        Assert.Equal(code, (int?)reply["code"]);
        Assert.NotNull(reply["msg"]);
        // Data is an object only if the call succeeded; a refusal still has a code and a message.
        Assert.Equal(code == 200, reply["data"] is JObject);
    }

    [Theory]
    [InlineData(0, 400)]
    [InlineData(256, 200)]
    [InlineData(257, 400)]
    public async Task AGuestsDeviceHasAShortId(int length, int code)
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        Assert.Equal(code, (int?)(await client.Game("POST", "/api_touristLogin", "phoneimei=" + new string('p', length)))["code"]);
    }

    [Fact]
    public async Task GuestStaysOnePlayerUntilLogout()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        await LogIn();
        var first = (string?)(await client.Game("GET", "/api_getUserInfo"))["data"]!["user_info"]!["uid"];
        // Saved as 12 and then 3, but returned as "3,12": in order of number, not of saving.
        await client.Game("POST", "/api_saveFirstActionLog", "action_id=12");
        await client.Game("POST", "/api_saveFirstActionLog", "action_id=3");
        await client.Game("POST", "/api_logout");
        // The client still sends its token, which the logout has made invalid.
        Assert.Equal(280, (int?)(await client.Game("GET", "/api_getUserInfo"))["code"]);

        await LogIn();
        // The same device id leads back to the same player, and the actions saved before the
        // logout are still there.
        Assert.Equal(first, (string?)(await client.Game("GET", "/api_getUserInfo"))["data"]!["user_info"]!["uid"]);
        Assert.Equal("3,12", (string?)(await client.Game("GET", "/api_getFirstActionLog"))["data"]!["action_list"]);

        // Shared by both logins, so that they name the same device; it also replaces the token the
        // client sends.
        async Task LogIn() =>
            client.GameToken = (string)(await client.Game("POST", "/api_touristLogin", "phoneimei=p"))["data"]!["token"]!;
    }

    [Fact]
    public async Task PublisherAccountNeedsItsOwnToken()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        using var other = new TestClient(server, "device-2");
        var account = (await client.Account("POST", "/ums/member/guest"))["data"]!;
        var stranger = (await other.Account("POST", "/ums/member/guest"))["data"]!;

        // The token is genuine but belongs to the other device's account. The refusal does not
        // count as a login either, as the next one is still the first.
        Assert.Equal(208, (int?)(await LogIn(stranger["access_token"]))["code"]);
        Assert.Equal(1, (int?)(await LogIn(account["access_token"]))["data"]!["isfirst"]);
        // The same token serves again, and the account now has its player.
        Assert.Equal(0, (int?)(await LogIn(account["access_token"]))["data"]!["isfirst"]);

        // Sends the first account's id in each case, so that only the token differs.
        Task<JObject> LogIn(JToken? token) =>
            client.Game("POST", "/api_login", $"system_type=1&trelvanid={account["trelvanid"]}&access_token={token}");
    }
}
