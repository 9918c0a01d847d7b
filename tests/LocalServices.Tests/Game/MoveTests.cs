/*
 * Takes a player without an account over to a publisher account. A login that still carries such a
 * player's token answers 377 if he has progress; the device then fetches a code, which is entered
 * on a web page, and logs in again until the move is done. Phone prepares a device in that state,
 * and LogInCode, Facts, CodeOn and Enter are the steps. Their order matters, since the session and
 * the game token a client holds at each step decide what the code leads to.
 */
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices.Tests;

public sealed class MoveTests() : GameServerTest(isAnnOld: true)
{
    private const string Page = "/event/semigration/index";

    [Fact]
    public async Task AnOldPlayerMovesWithAllHeHasAndHisOldWaysEnd()
    {
        await Ann.ReadFirstChapter();
        // Taken before the move, to be compared with what the account has afterwards.
        var (balances, place) = (Ann.Balances, Ann.Place);
        using var phone = await Phone("ann", Ann.Id);
        Assert.Equal(377, await LogInCode(phone));
        // The login that was held up has made no second player.
        Assert.Equal([Ann.Id], Server.Game.Players);

        var facts = await Facts(phone);
        var code = (string)facts["account_code"]!;
        // Twelve characters, none of them one that is easily misread, such as 0 and O.
        Assert.Matches("^[^0O1Il]{12}$", code);
        Assert.Equal((balances.Keys, balances.Diamonds, 2), ((int)facts["bkey"]!, (int)facts["diamond"]!, (int)facts["source"]!));
        Assert.Equal(code, await CodeOn(phone));
        using var form = await phone.Get(Page);
        Assert.Contains("name=\"code\"", await form.Content.ReadAsStringAsync());
        // Typed in small letters and with spaces, the code still counts.
        Assert.Contains("Start Hushery again", await Enter(phone, $" {code[..6].ToLowerInvariant()} {code[6..]}"));

        // The wait of three seconds runs from the first login after the code was entered, not from
        // the entering: a minute later the answer is still 378. The second login does not start it
        // anew, as 2.9 + 0.1 seconds are enough.
        Now += TimeSpan.FromMinutes(1);
        Assert.Equal(378, await LogInCode(phone));
        Now += TimeSpan.FromSeconds(2.9);
        Assert.Equal(378, await LogInCode(phone));
        Now += TimeSpan.FromSeconds(0.1);
        Assert.Equal(200, await LogInCode(phone));

        Assert.Equal((Ann.Id, balances, place), (Server.Game.PlayerOf(phone.Session.Id), Ann.Balances, Ann.Place));
        // The old token is dead, and a guest login on the same device now gets a different player.
        await Ann.IsRefused(280, "GET api_getUserInfo");
        Assert.NotEqual(Ann.Id, (await LogIn("ann")).Id);
        Assert.Contains("has been used", await Enter(phone, code));
    }

    [Fact]
    public async Task OnlyAPlayerWithProgressHoldsUpAFirstLogin()
    {
        using var phone = await Phone("ann", Ann.Id);
        Assert.Equal(200, await LogInCode(phone));
        // The account got its player at the first login, so progress made afterwards by the old
        // one no longer holds it up.
        await Ann.ReadFirstChapter();
        Assert.Equal(200, await LogInCode(phone));
    }

    [Fact]
    public async Task StrangersMoveNothing()
    {
        await Ann.ReadFirstChapter();
        using var phone = await Phone("ann", Ann.Id);
        using var thief = await Phone("thief", Server.Game.AddPlayerWithoutAccount(OldWayIn.Google));
        Assert.Equal(0, (int)(await Facts(thief))["source"]!);
        var own = phone.Session;

        // The id of one account with the key of another is no valid session. A code fetched with
        // this pair leads to no account, so entering it moves nobody.
        phone.Session = (thief.Session.Id, own.AccessKey);
        Assert.Equal(208, await LogInCode(phone));
        var code = await CodeOn(phone);
        Assert.Contains("leads to no account", await Enter(thief, code));

        // Shaped like markup, to see that the page does not give the tag back as it came.
        var wrong = await Enter(thief, "\"><script>");
        Assert.Contains("is wrong", wrong);
        Assert.DoesNotContain("<script", wrong, StringComparison.OrdinalIgnoreCase);

        phone.Session = own;
        // Fetched once more under the phone's own session, so that the code now leads to an
        // account.
        await CodeOn(phone);
        // Without the old player's token the login is not held up, and the account gets a newcomer
        // as its player. The code can then no longer bring Ann there.
        phone.GameToken = "";
        Assert.Equal(200, await LogInCode(phone));
        var newcomer = Server.Game.PlayerOf(own.Id)!.Value;
        Assert.Contains("a player of its own", await Enter(phone, code));

        // The other way round: the player to be moved already belongs to an account.
        thief.GameToken = Server.Game.NewToken(newcomer);
        Assert.Contains("has an account already", await Enter(thief, await CodeOn(thief)));

        Assert.Equal((newcomer, null), (Server.Game.PlayerOf(own.Id), Server.Game.PlayerOf(thief.Session.Id)));
        // All the failed attempts have left Ann and her code as they were.
        Assert.Equal(code, (string?)(await Ann.Do("GET api_getMoveCode"))["account_code"]);
        Server.Publisher.Ban(own.Id);
        Assert.Equal(208, await LogInCode(phone));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task AGuestGoesOnInHisDevicesOwnAccountAndInNoOther(bool hasRead)
    {
        var guest = await LogIn("bob");
        // Unlike a new player's 10 and 50, so that the guest is recognised by them later. Balances
        // alone are no progress: without reading, the visitor's login below answers 200.
        Server.Game.SetBalances(guest.Id, new(Keys: 3, Diamonds: 85));
        if (hasRead)
            await guest.ReadFirstChapter();
        var (balances, place) = (guest.Balances, guest.Place);

        // Somebody else signs in on his device, with an account that began on another.
        using var visitor = await Phone("elsewhere", guest.Id);
        var person = $$"""{"token":"{{Server.Publisher.TokenFor(Providers.Google, "Cy")}}"}""";
        await visitor.Account("POST", "/ums/member/binding/with_platform",
            $"access_token={visitor.Session.AccessKey}&type={Providers.Google}&platform_token={Uri.EscapeDataString(person)}");
        // The visitor never gets the guest. He is either held up or given another player.
        Assert.Equal(hasRead ? 377 : 200, await LogInCode(visitor));
        Assert.NotEqual(guest.Id, Server.Game.PlayerOf(visitor.Session.Id));

        using var phone = await Phone("bob", guest.Id);
        // The account that began on the guest's own device takes him over at once, without a code
        // and even with progress; the second login changes nothing more.
        Assert.Equal(200, await LogInCode(phone));
        Assert.Equal(200, await LogInCode(phone));
        Assert.Equal((guest.Id, balances, place), (Server.Game.PlayerOf(phone.Session.Id), guest.Balances, guest.Place));
        Assert.NotEqual(guest.Id, (await LogIn("bob")).Id);
    }

    /// <summary>
    /// Leaves the token from the reply unused, so the phone goes on sending the old player's token
    /// at the next call.
    /// </summary>
    private static async Task<int> LogInCode(TestClient phone) =>
        (int)(await phone.Game("POST", "/api_login", $"trelvanid={phone.Session.Id}&access_token={phone.Session.AccessKey}"))["code"]!;

    private static async Task<JToken> Facts(TestClient phone) => (await phone.Game("GET", "/api_getMoveCode"))["data"]!;

    private static async Task<string> CodeOn(TestClient phone) => (string)(await Facts(phone))["account_code"]!;

    private static async Task<string> Enter(TestClient browser, string code) => (await browser.Post(Page, "code=" + Uri.EscapeDataString(code))).Text;

    /// <summary>A device with a new account, on which the player's token is still stored.</summary>
    private async Task<TestClient> Phone(string device, int player)
    {
        // A further token for the player. Those given out before stay valid, so Ann can read on
        // beside the phone.
        var phone = new TestClient(Server, device) { GameToken = Server.Game.NewToken(player) };
        var login = (await phone.Account("POST", "/ums/member/guest"))["data"]!;
        phone.Session = ((string)login["trelvanid"]!, (string)login["access_token"]!);
        return phone;
    }
}
