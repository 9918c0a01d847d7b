/*
 * Lets answers of the account and game services come late, fail or arrive after another switch,
 * and checks that the later switch wins. Most tests hold a path with Client.Hold, go on with the
 * game, and call the returned action to let the answer through. The hold has to be in place before
 * the request goes out. IsWholly then compares the SDK, the game and the services, so a late
 * answer that changed only one of them is noticed.
 */
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Accounts;

/// <summary>Account operations that end late, or after another switch.</summary>
public sealed class OvertakenTests : AccountRoad
{
    [Fact]
    public void TheScreenStaysCoveredUntilTheLoginEnds()
    {
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        var release = Client.Hold(Create);
        Client.Confirm();
        // Long enough that a cover lifted by a timer would show, as the answer is still held.
        Client.Pass(15);
        Assert.True(IsMasked);

        release();
        Client.SeesANewStart();
        IsWholly(AccountId);
    }

    [Fact]
    public void ALoginThatWasOvertakenChangesNothing()
    {
        StartAsSaver();
        Client.BeginSwitch("Google", "Ann");
        var release = Client.Hold(Create);
        Client.Confirm();
        Client.Pass(8);
        TrelvanSDKManager.Instance.FacebookLogin();
        Client.SignInOnSheet("Bo");
        Client.Confirm();
        Client.SeesANewStart();

        // Read before the release, so that a late answer that changed the account could not change
        // the expectation too.
        var account = AccountId;
        release();
        IsWholly(account);
        // The restart shows that the late answer has not left its account in the stored login
        // either.
        Restart();
        Client.SeesTheEnd();
        IsWholly(account);
    }

    [Theory]
    [InlineData(Bind)]
    [InlineData(Check)]
    public void ASwitchDropsTheBindOrTheCheckThatIsUnderWay(string path)
    {
        StartAsSaver();
        var release = Client.Hold(path);
        // Both ways sign in as Ann and then wait on the held path; only the call that leads there
        // differs.
        if (path == Bind)
            TrelvanSDKManager.Instance.BindGooglePlay();
        else
            TrelvanSDKManager.Instance.GoogleLogin();
        Client.SignInOnSheet("Ann");
        Client.SwitchTo("Facebook", "Bo");

        release();
        Client.LetAnswersCome();
        // Text 383 is what a finished bind says, so the dropped one must not report success.
        Assert.DoesNotContain(TextOf(383), Text);
        IsWholly(AccountId);
    }

    [Fact]
    public void TheBooksVersionsAreAskedForNoPlayerAndOutliveASwitch()
    {
        Start();
        var release = Client.Hold("/api_getAllBook");
        Client.SeesTheEnd();
        Client.Pass(7);
        Client.SwitchTo("Google", "Ann");

        release();
        Client.LetAnswersCome();
        // The list belongs to no player, so unlike an account's answer it must still be taken in
        // after the switch.
        Assert.NotNull(UserDataManager.Instance.bookItemsInfo);
    }

    [Theory]
    [InlineData(503, FirstScreen)]
    [InlineData(280, "Welcome back")]
    public void TheViewOfAMoveGoesWhenItsCallFails(int outcome, string follows)
    {
        const string Heartbeat = "/api_setUserHeartBeat", Moving = "Moving your stories";
        Start();
        Client.SeesTheEnd();
        // The first reply brings up the view of the move, and the standing one then makes the
        // calls after it fail.
        Services.Prepare(Heartbeat, PreparedReply.Code(378));
        Services.PrepareStanding(Heartbeat, outcome == 503 ? PreparedReply.Status(503) : PreparedReply.Code(outcome, "Please log in."));
        GameHttpNet.Instance.SetUserHeartBeat(null);
        Client.Sees(Moving);

        Client.LetAnswersCome();
        // Only code 280 puts a message before the player, which has to be confirmed before the
        // login screen comes.
        if (outcome == 280)
            Client.Confirm();
        Client.Sees(follows);
        Assert.DoesNotContain(Moving, Text);
    }

    [Fact]
    public void TheQuestionForFreshTotalsEndsAfterASwitch()
    {
        const string Question = "/api_getUserInfo";
        StartAsSaver();
        var totals = UserDataManager.Instance.Totals;
        // The array is built before the loop starts, so both replies are awaited before the first
        // is read.
        foreach (var reply in new[] { totals.Await(), totals.Await() })
            totals.Read(reply, () => totals.Take());
        Services.Prepare(Question, PreparedReply.Status(503));
        Client.Pass(1);
        Client.SwitchTo("Google", "Ann");
        Client.Pass(30);

        // Counted only after the switch has settled; another 200 without one more request shows
        // that the asking has ended and not just slowed down.
        var asked = Client.RequestsFor(Question);
        Client.Pass(200);
        Assert.Equal(asked, Client.RequestsFor(Question));
    }
}
