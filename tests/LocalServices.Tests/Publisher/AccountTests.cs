/*
 * Checks the life of guest accounts and their access tokens through the account service. One test
 * runs two servers in turn over the same data folder to see what outlasts a restart; the others
 * use servers without a folder and move the clock, end tokens or ban the account. Results are read
 * from the error code in the reply, where 0 is success, 910 a token that is not accepted and 911 a
 * banned account.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public sealed class AccountTests : IDisposable
{
    private const string Check = "/ums/member/binding/guest";
    private const string Create = "/ums/member/guest";
    private const string Verify = "/ums/member/access_token/get";

    private readonly string folder = Directory.CreateTempSubdirectory("services").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task GuestIsFoundAgainAfterARestart()
    {
        string id, token;
        // The block disposes the first server before the second opens the same folder, so the
        // second can know the account only from what was stored.
        await using (var server = LocalServer.Start(new() { DataFolder = folder }))
        {
            using var client = new TestClient(server);
            // An id of "0" says that this device has no account yet.
            Assert.Equal("0", (string?)(await client.Account("GET", Check))["data"]!["trelvanid"]);
            var login = (await client.Account("POST", Create))["data"]!;
            (id, token) = ((string)login["trelvanid"]!, (string)login["access_token"]!);
            // Creating a guest again on the same device returns to the existing account, so the
            // list still holds one id.
            await client.Account("POST", Create);
            Assert.Equal([id], server.Publisher.Accounts);
        }

        await using var next = LocalServer.Start(new() { DataFolder = folder });
        using var again = new TestClient(next);
        Assert.Equal(id, (string?)(await again.Account("GET", Check))["data"]!["trelvanid"]);
        Assert.Equal(id, (string?)(await again.Account("POST", "/ums/member/access_token/guest"))["data"]!["trelvanid"]);
        Assert.Equal(0, Code(await again.Account("GET", Verify, "access_token=" + token)));

        // The token has just been accepted by the new server, yet its plain text must not appear
        // in a stored file. Outside Windows the files must also be readable and writable by their
        // owner alone.
        Assert.All(Directory.GetFiles(folder), file =>
        {
            Assert.DoesNotContain(token, File.ReadAllText(file));
            if (!OperatingSystem.IsWindows())
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        });
    }

    [Fact]
    public async Task TokensEndByTimeByOrderAndByBan()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        Assert.Equal(910, Code(await client.Account("GET", Verify, "access_token=unknown")));

        var token = await LogIn();
        // The gaps between the checks are 29, 29 and 30 days. The token passes at day 58, 29 days
        // after its last use, and has ended at day 88, 30 days after it.
        server.Clock.Offset = TimeSpan.FromDays(29);
        Assert.Equal(0, Code(await client.Account("GET", Verify, token)));
        server.Clock.Offset = TimeSpan.FromDays(58);
        Assert.Equal(0, Code(await client.Account("GET", Verify, token)));
        server.Clock.Offset = TimeSpan.FromDays(88);
        Assert.Equal(910, Code(await client.Account("GET", Verify, token)));

        // The clock stays at day 88, so the new token starts its life there. The device gets its
        // old account back, which is why Accounts[0] is the right one to act on here and below.
        token = await LogIn();
        server.Publisher.EndTokens(server.Publisher.Accounts[0]);
        Assert.Equal(910, Code(await client.Account("GET", Verify, token)));

        token = await LogIn();
        server.Publisher.Ban(server.Publisher.Accounts[0]);
        Assert.Equal(911, Code(await client.Account("GET", Verify, token)));
        // A ban closes the guest sign-in as well as the existing token, so a new token is no way
        // round it.
        Assert.Equal(911, Code(await client.Account("POST", "/ums/member/access_token/guest")));

        async Task<string> LogIn() =>
            "access_token=" + (string?)(await client.Account("POST", Create))["data"]!["access_token"];
    }

    [Fact]
    public async Task RequestWithoutSignatureIsRefused()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);

        // Get sends the request without the signature that Account adds, so the refusal comes from
        // the gateway, in its own format and with status 401.
        using var reply = await client.Get(Check);

        Assert.Equal(401, (int)reply.StatusCode);
        Assert.Equal("""{"type":"api_gateway","code":1}""", await reply.Content.ReadAsStringAsync());
    }

    private static int Code(JObject reply) => (int)reply["error"]!["code"]!;
}
