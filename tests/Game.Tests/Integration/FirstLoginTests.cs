/*
 * Starts a fresh player while the account service fails in different ways, and checks that he ends
 * up with one account, at once or at the next start. Replies prepared in advance stand in for the
 * service's own, and the tests count requests to see how often the game has asked. As a failed
 * request is sent twice, those counts are read in pairs.
 */
using Hushery.Engine;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Integration;

/// <summary>The account service fails at a player's very first start.</summary>
public sealed class FirstLoginTests
{
    private const string Check = "/ums/member/binding/guest", Creation = "/ums/member/guest";

    // A failed request is sent once more, so a failure takes two replies. An empty one has come all the same.
    [Theory]
    [InlineData(Check, 500, 2)]
    [InlineData(Check, 500, 8)]
    [InlineData(Check, 401, 2)]
    [InlineData(Check, 200, 1)]
    [InlineData(Creation, 500, 2)]
    public void ThePlayerGetsHisAccountAllTheSame(string path, int status, int failures)
    {
        // Prepares the same reply as often as the case says; after that the service answers for
        // itself. Eight failures are four calls in a row that fail.
        using var client = Start([.. Enumerable.Repeat((path, PreparedReply.Status(status)), failures)]);
        client.SeesTheEnd();
        Assert.Equal([RunningClient.AccountId], client.Services.Publisher.Accounts);
        Assert.Equal((1, 0), (client.RequestsFor("/api_login"), client.RequestsFor("/api_touristLogin")));
    }

    [Fact]
    public void NothingIsLostWhileTheWindowIsMinimised()
    {
        using var client = Start();
        client.Services.PrepareStanding(Check, PreparedReply.Status(503));
        // Four requests are two failed calls, so the window is minimised in the middle of the
        // retries.
        client.Until(() => client.RequestsFor(Check) == 4);
        Loop.SetMinimised(true);
        client.Run(10);
        client.Services.TakeAway(Check);
        Loop.SetMinimised(false);
        client.SeesTheEnd();
        Assert.NotEqual("", RunningClient.AccountId);
    }

    [Fact]
    public void ARefusalIsTaken()
    {
        // Unlike a failed request, a refusal is an answer: neither call is repeated, and the
        // launch goes on to its end.
        using var client = Start((Creation, PreparedReply.Code(911)));
        client.SeesTheEnd();
        Assert.Equal((1, 1), (client.RequestsFor(Check), client.RequestsFor(Creation)));
    }

    [Fact]
    public void OnlyTheFirstStartWaitsForAServiceThatIsDown()
    {
        using var first = Start();
        first.Services.PrepareStanding(Check, PreparedReply.Status(503));
        first.SeesTheEnd();
        // Five calls of two requests each. The second start has the first one's data and gives up
        // after a single call, so 2.
        Assert.Equal(10, first.RequestsFor(Check));

        using var second = first.Restart();
        second.Services.PrepareStanding(Check, PreparedReply.Status(503));
        second.SeesTheEnd();
        Assert.Equal(2, second.RequestsFor(Check));
    }

    [Fact]
    public void AnAccountThatComesTooLateWaitsForTheNextStart()
    {
        // Two failures use up the first check. The creation is then held until the launch is over,
        // so the account arrives when the game is already running without it.
        using var client = Start((Check, PreparedReply.Status(500)), (Check, PreparedReply.Status(500)));
        client.Until(() => client.RequestsFor(Check) == 2);
        var release = client.Hold(Creation);
        client.SeesTheEnd();
        release();
        client.Run(1);
        // The late account is not taken into the running game. The next start finds it and makes
        // no second one, and the game server knows no other player.
        Assert.Equal("", RunningClient.AccountId);

        using var next = client.Restart();
        next.SeesTheEnd();
        Assert.Equal([RunningClient.AccountId], next.Services.Publisher.Accounts);
        Assert.Equal([next.Services.Game.PlayerOf(RunningClient.AccountId)!.Value], next.Services.Game.Players);
    }

    [Fact]
    public void ALaunchThatBeginsAnewLeavesNoLoginForTheMiddleOfTheGame()
    {
        // Code 281 sends the launch back to its beginning while the account check is still
        // failing.
        using var client = Start(("/api_getAllBook", PreparedReply.Code(281, "Please log in again.")));
        client.Services.PrepareStanding(Check, PreparedReply.Status(503));
        client.Sees("Please log in again.");
        client.Press("OK");
        client.SeesTheEnd();
        // Counted once the game is reached. If a retry were still pending from either launch, the
        // eight seconds would raise the number.
        var asked = client.RequestsFor(Check);
        client.Run(8);
        Assert.Equal(asked, client.RequestsFor(Check));
    }

    private static RunningClient Start(params (string, PreparedReply)[] replies) => new(new Scenario("first") { Replies = replies });
}
