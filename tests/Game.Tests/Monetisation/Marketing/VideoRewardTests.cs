/*
 * Plays each rewarded video button through four outcomes in a running client and judges them by
 * the entries that the local services' ledger gains. GoTo brings the client to the button and
 * returns it with the path of its claim request and the expected pay. The test notes ledger and
 * request counts, taps, then watches or skips the video, and compares. Two more tests start the
 * client with no video on offer.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.Game.Tests.Monetisation.Shop;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Marketing;

/// <summary>A watched video pays once and a skipped one nothing, by the server's ledger.</summary>
public sealed class VideoRewardTests : ShopTest
{
    public enum Reward { ShopCell, LadderStep, ChapterBonus }

    public enum Case { Watched, Skipped, TappedTwice, ReplyLost }

    /// <summary>
    /// Pairs three rewards with four outcomes, which makes twelve cases.
    /// </summary>
    public static IEnumerable<object[]> Table => from reward in Enum.GetValues<Reward>() from what in Enum.GetValues<Case>() select new object[] { reward, what };

    /// <summary>
    /// Read anew at each use, so a count taken earlier can be set against the present entries.
    /// </summary>
    private IReadOnlyList<(string Reason, Amounts Change)> Ledger => Client.Services.Game.Ledger(Player);

    [Theory]
    [MemberData(nameof(Table))]
    public void TheVideosOutcomeDecides(Reward reward, Case what)
    {
        Start();
        var (button, claim, pay) = GoTo(reward);
        // Counted after GoTo, because reaching the ladder's second step collects the first one and
        // may leave entries of its own.
        var (entries, claims) = (Ledger.Count, Client.RequestsFor(claim));
        if (what == Case.ReplyLost)
            Client.Services.Prepare(claim, PreparedReply.CutBody);

        Press(button);
        if (what == Case.Skipped)
            Client.SkipVideo();
        else
            Client.WatchVideo();
        // The chapter bonus is claimed by a further button after the video, so a double tap is
        // tried on that one as well.
        if (reward == Reward.ChapterBonus && what != Case.Skipped)
            Press(RunningClient.FindText("Collect"));
        Client.Pass(2);

        // Skip leaves the entries made since the count: none after a skipped video, otherwise
        // exactly one with the expected pay, even if the claim was sent twice.
        Assert.Equal(what == Case.Skipped ? [] : [pay], Ledger.Skip(entries).Select(entry => entry.Change));
        Assert.Equal(Client.Services.Game.Balances(Player), RunningClient.Balances);
        Assert.Equal((false, false), (SystemSheet.IsUp, RunningClient.IsMasked));
        // A lost reply means two requests, the claim and its repeat, for one payment. For a double
        // tap the number of requests is left open, since the ledger already settles it.
        if (what != Case.TappedTwice)
            Assert.Equal(what switch { Case.Skipped => 0, Case.Watched => 1, _ => 2 }, Client.RequestsFor(claim) - claims);

        void Press(SceneObject target)
        {
            // Measured once, before the first tap, so that the second lands on the same spot even
            // if the button has gone by then.
            var point = RunningClient.MiddleOf(target);
            Client.Tap(point);
            if (what == Case.TappedTwice)
                Client.Tap(point);
        }
    }

    [Theory]
    [InlineData(Reward.ShopCell)]
    [InlineData(Reward.LadderStep)]
    [InlineData(Reward.ChapterBonus)]
    public void WithoutVideosEachButtonSaysSoEveryTime(Reward reward)
    {
        Start("no-video");
        var (button, _, _) = GoTo(reward);
        var entries = Ledger.Count;
        for (var tap = 0; tap < 2; tap++)
        {
            // The notice must have faded in the five seconds after the first tap, or the check
            // below would pass on the old one.
            Assert.DoesNotContain(RunningClient.NoVideo, RunningClient.Text);
            Tap(button);
            Assert.Contains(RunningClient.NoVideo, RunningClient.Text);
            Client.Pass(5);
            Assert.Equal((false, false, entries), (SystemSheet.IsUp, RunningClient.IsMasked, Ledger.Count));
        }
    }

    [Fact]
    public void WithoutVideosATaskSaysSoAndIsCollectedAllTheSame()
    {
        Start("no-video");
        // The deed is noted directly in the services, which spares the test playing a chapter to
        // complete the task.
        Client.Services.Game.NoteDeeds(Player, Deed.Chapter);
        Client.Press("Rewards");
        Client.Pass(1);
        Tap("Task1/Collect");
        Client.Press("Watch AD");
        Client.Sees(RunningClient.NoVideo);
        Client.Sees("COMPLETED");
        Assert.Equal((false, false), (SystemSheet.IsUp, RunningClient.IsMasked));
    }

    /// <summary>
    /// Leaves the button in view but untouched. The ladder gives out its steps in order, so the
    /// first is collected before the second, the video step, is returned.
    /// </summary>
    private (SceneObject Button, string Claim, Amounts Pay) GoTo(Reward reward)
    {
        switch (reward)
        {
            case Reward.ShopCell:
                OpenShop();
                return (FreeCell.bgImage.SceneObject, "/api_receiveNewMallAward", new(Diamonds: 5));
            case Reward.LadderStep:
                OpenOffers();
                Tap(Steps[0].SceneObject);
                Client.Pass(3);
                return (Steps[1].SceneObject, "/api_adReward", new(Keys: 1));
            default:
                MarketingRoad.OpenChapterEnd(Client);
                return (RunningClient.FindText("Watch a video for a bonus"), "/api_chapterEndAdReward", new(Diamonds: 2));
        }
    }
}
