/*
 * Checks the services around the player: the policy pages, and the refusal of feedback, policy
 * consent, a lookup and a support message that come without valid proof. Each test starts a server
 * of its own and calls it through one client.
 */
using System.Net;

namespace Hushery.LocalServices.Tests;

public sealed class PlayerServiceTests
{
    [Fact]
    public async Task EveryListedPolicyHasItsPage()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        var policies = (await client.Account("GET", "/ums/policy/policies"))["data"]!;

        Assert.Equal(2, policies.Count());
        // The page is fetched at the address that the list itself gives, so a wrong address or a
        // title that differs between the two fails here.
        foreach (var policy in policies)
        {
            using var page = await client.Get((string)policy["url"]!);
            Assert.Contains($"<h1>{policy["title"]}</h1>", await page.Content.ReadAsStringAsync());
        }
    }

    [Fact]
    public async Task NothingIsTakenWithoutItsProof()
    {
        await using var server = LocalServer.Start(new());
        using var client = new TestClient(server);
        // The account is real, so the feedback below cannot be refused for an unknown player; what
        // it lacks is a right sign.
        var account = (string)(await client.Account("POST", "/ums/member/guest"))["data"]!["trelvanid"]!;

        var feedback = await client.Account("POST", "/report_center/report_info/score/do", $"trelvanid={account}&content=Fine&star=4&sign=0");
        var signing = await client.Account("GET", "/ums/policy/agree", "access_token=guessed&policies=%5B%5D");
        using var lookup = await client.Get("/appdist/10000100001");
        var (thread, _) = await client.Post("/device/support/messages", "token=guessed&id=1&text=Hello");

        // Each service refuses in its own way: the account calls by an error code in the reply,
        // the lookup and the support thread by HTTP status 401.
        Assert.Equal(400, (int)feedback["error"]!["code"]!);
        Assert.Equal(910, (int)signing["error"]!["code"]!);
        Assert.Equal(HttpStatusCode.Unauthorized, lookup.StatusCode);
        Assert.Equal(401, thread);
        // An error reply alone would not show that the feedback was dropped, so the store is
        // checked too.
        Assert.Empty(server.Area<RatingArea>().Feedback);
    }
}
