/*
 * Starts the game from a link, or shares one, and checks where its book and its invite code end
 * up. The open book is read from the script's BookDetail view, and the codes from the login
 * requests that the local server received.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class LinkRoads : MarketingRoad
{
    /// <summary>
    /// Null as long as the view is not open, which lets the tests wait for it or show that it
    /// stayed away.
    /// </summary>
    private object? DetailsBook => Client.Lua("local view = logic.UIMgr:GetView2('BookDetail') return view and view.book");

    [Fact]
    public void ALinkOpensItsBookOnceAndItsCodeGoesWithTheFirstLoginOnly()
    {
        Start(link: "myinhapp://book/2?invite_code=100002");
        Client.Until(() => DetailsBook != null);
        Assert.Equal(2, Convert.ToInt32(DetailsBook));
        Assert.Equal("100002", Client.Services.Area<InvitationArea>().CodeOf(Player));

        // Closed before the account changes, so that a link used a second time would show by
        // opening the view again.
        Client.Lua("logic.UIMgr:Close('BookDetail')");
        Client.SwitchTo("Google", "Ann");
        Client.Pass(3);
        Assert.Null(DetailsBook);
        var codes = Client.Services.Requests.Where(request => request.Path == "/api_login").Select(request => request.Parameter("invite_code")).ToArray();
        Assert.Equal("100002", codes[0]);
        // Comparing the distinct values also demands at least one later login; with none the list
        // would be empty.
        Assert.Equal([""], codes[1..].Distinct());
        Assert.Equal(0, Client.RequestsFor("/api_buyChapter"));
    }

    [Fact]
    public void AnUnknownBookLeavesThePlayerInTheLibrary()
    {
        Start(link: "myinhapp://book/999");
        Client.Sees("This story could not be found.");
        Client.Pass(3);
        Assert.Contains(FirstScreen, Text);
        Assert.Null(DetailsBook);
    }

    [Fact]
    public void TheAppIsSharedWithThePlayersIdAsItsCode()
    {
        Start();
        Client.Press("Me");
        Client.TapRow("Share Hushery");
        Client.SeesSheet("Test share: nothing is sent\nShare to");
        Client.PressOnSheet("Copy");
        Assert.Equal($"Come and read with me on Hushery! myinhapp://open/?invite_code={Player}", Device.Clipboard);
        Client.SeesSheet("Copied");
    }
}
