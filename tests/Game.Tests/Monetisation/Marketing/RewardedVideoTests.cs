/*
 * Follows rewarded videos through the ironSource and Google wrappers, the RewardedShows they are
 * compared with, and the SdkMgr facade. Wake builds a wrapper and returns its show method, so one
 * test can run for both networks. Time moves only through Pass and Step, which makes limits
 * testable from both sides, and the notes in Heard give the order of events and callbacks.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class RewardedVideoTests : MarketingTest
{
    private const string IronSource = "ironSource", Google = "Google";

    private delegate void Show(string type, Action? rewarded);

    /// <summary>
    /// The caller is paid before the reward is reported. After the close Google asks for its next
    /// video, which adds ADS_REQUEST and fill; ironSource reports no such thing.
    /// </summary>
    [Theory]
    [InlineData(IronSource, true, "prompt impression ADS_PLAY paid reward close force_close")]
    [InlineData(IronSource, false, "prompt impression ADS_PLAY close force_close")]
    [InlineData(Google, true, "prompt impression ADS_PLAY paid reward close ADS_REQUEST fill force_close")]
    [InlineData(Google, false, "prompt impression ADS_PLAY close ADS_REQUEST fill force_close")]
    public void AVideosMomentsAreReportedInOrder(string network, bool isWatched, string moments)
    {
        var show = Wake(network);
        // Too late for a wrapper that is awake.
        AppsFlyerManager.Instance.Trelvanid = "ann";
        show("mall", () => Heard.Add("paid"));
        Assert.Equal(["prompt"], Heard);

        // The reward is due at 5 seconds, so 4.9 is just too early.
        Pass(isWatched ? 5 : 4.9f);
        SystemSheet.Current!.Cancel();
        Pass(0);
        // After 3.9 seconds a close is not yet reported as forced; with the 0.2 that follow, 4.1
        // in all, it is.
        Pass(3.9f);
        Assert.DoesNotContain("force_close", Heard);
        Pass(0.2f);

        Assert.Equal(moments, string.Join(' ', Heard));
        // The value's key is made of the show's type and the event: "mall" and "_ad_prompt".
        // Nothing stands between "Trelvanid:" and "DeviceId:", since the id was set too late.
        var (name, value) = Sent[0].Values.Single();
        Assert.Equal("mall_ad_prompt", name);
        Assert.StartsWith($"Trelvanid:DeviceId:{DeviceIdCreaterHelper.Instance.GetDeviceId(true)}Time:01/", value);
    }

    [Theory]
    [InlineData(IronSource)]
    [InlineData(Google)]
    public void ARefusedRequestTakesOverTheVideoThatPlaysAndTheNextIsReadyASecondAfterTheClose(string network)
    {
        var show = Wake(network);
        show("first", () => Heard.Add("first paid"));
        // Refused with a message, yet its callback and empty type replace those of the first. The
        // second caller is paid, and the empty type keeps the later moments from being reported.
        show("", () => Heard.Add("second paid"));
        Assert.Contains("yet.\nWait patiently", Text);
        Pass(5);
        // This way tells nobody.
        SystemSheet.Current!.Close();
        Pass(0);
        Assert.Equal(["prompt", "second paid"], Heard.Where(name => !name.StartsWith("ADS_")));

        // At 0.9 seconds after the close a request is still refused, at 1.1 it is granted.
        Pass(0.9f);
        show("", null);
        Assert.False(SystemSheet.IsUp);
        Pass(0.2f);
        show("", null);
        Assert.True(SystemSheet.IsUp);
    }

    [Theory]
    [InlineData(IronSource)]
    [InlineData(Google)]
    public void AShowFailsWhileAnotherSheetIsUpAndWorksAfterwards(string network)
    {
        var show = Wake(network);
        var other = SystemSheet.Show(new("Test page", "Other"));
        show("mall", null);
        Pass(0);
        other.Close();
        // The failed show is not kept waiting: closing the other sheet does not bring it up.
        Assert.False(SystemSheet.IsUp);

        show("mall", null);
        Pass(0);
        // Two prompts but one impression: the failed show was asked for and never seen, and it did
        // not lock the next.
        Assert.Equal(["prompt", "prompt", "impression", "ADS_PLAY"], Heard);
    }

    [Fact]
    public void TheVideoRunsByRealTimeButNotWhileTheWindowIsMinimised()
    {
        Wake(IronSource)("mall", null);
        // Stops the game's time only. The countdown still falls from 5 to 3 in these 2 seconds,
        // while the 60 minimised seconds take nothing off.
        Time.Scale = 0;
        Pass(2);
        Loop.SetMinimised(true);
        Pass(60);
        Loop.SetMinimised(false);
        Assert.Contains("3 s\nSkip", RunningClient.SheetText);
        Pass(3);
        Assert.Contains("0 s\nClose", RunningClient.SheetText);
    }

    [Fact]
    public void ARewardAfterTheCloseKeepsItFromCountingAsForced()
    {
        var shows = new RewardedShows();
        shows.Request("mall", null);
        shows.Closed();
        Pass(3);
        // Comes 3 seconds after the close. Another 3 pass the limit for a forced close, which the
        // reward has called off.
        shows.Rewarded();
        Pass(3);
        Assert.Equal(["close", "reward"], Heard);
    }

    [Fact]
    public void AShowThatRaisesIsRecordedAndLocksNothing()
    {
        var shows = new RewardedShows();
        // The exception reaches the caller and is noted as a crash, but the lock is free again:
        // the next show runs, and only the one after it is held back.
        Assert.Throws<IOException>(() => shows.Show(isAvailable: true, _ => throw new IOException()));
        shows.Show(isAvailable: true, _ => Heard.Add("shown"));
        shows.Show(isAvailable: true, _ => Heard.Add("shown while locked"));
        Assert.Equal(["crash", "shown"], Heard);
    }

    [Fact]
    public void GoogleTriesSixTimesSoonAndFiveTimesLateAndThenGivesUp()
    {
        // Set before Wake, so the very first request fails too. Wake clears that one from Heard,
        // and the waits are counted from it.
        Install(hasVideos: false);
        var show = Wake(Google);
        // Half a second before each limit nothing may be heard, and at the limit exactly one
        // request.
        foreach (var wait in (int[])[6, 6, 6, 6, 6, 6, 300, 300, 300, 300, 300])
        {
            Heard.Clear();
            Pass(wait - 0.5f);
            Assert.Empty(Heard);
            Pass(0.5f);
            Assert.Equal(["ADS_REQUEST"], Heard);
        }
        Pass(300);
        Pass(300);
        // The one entry left is from the last round; 600 more seconds have added none.
        Assert.Single(Heard);

        show("mall", null);
        Assert.Contains("yet.Wait patiently", Text);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(4, false)]
    public void TheFacadeAnswersTheNewestCallerOnceAtTheClose(float seconds, bool isRewarded)
    {
        var answers = new List<bool>();
        SdkMgr.Instance.ShowAds(_ => Assert.Fail("It was replaced."));
        SdkMgr.Instance.ShowAds(answers.Add);
        Pass(seconds);
        // The full time has been watched, but the answer waits for the close.
        Assert.Empty(answers);
        SystemSheet.Current!.Cancel();
        Pass(2);
        // An event that comes after the answer must not call the caller again.
        SdkMgr.Instance.ads.CallRewardBasedVideoEvent(true);
        Assert.Equal([isRewarded], answers);
        Assert.Equal(["ADS_REQUEST", "ADS_PLAY"], Heard[..2]);
    }

    [Fact]
    public void WithRealServersTheFacadeSaysNoInALaterFrameAndWithoutANetworkNever()
    {
        Install(hasRealServers: true);
        var answers = new List<bool>();
        SdkMgr.Instance.ShowAds(answers.Add);
        // The refusal shows its message at once but answers only in the next frame, so the caller
        // is never called from within its own ShowAds.
        Assert.Empty(answers);
        Assert.Contains(RunningClient.NoVideo, Text);
        Step();
        Assert.Equal([false], answers);

        CorvaneAdsSdk.Platform = null;
        SdkMgr.Instance.ShowAds(answers.Add);
        Pass(60);
        // Still the one answer from before: without a platform the caller hears nothing in 60
        // seconds.
        Assert.Single(answers);
    }

    /// <summary>
    /// IronSourceAds is added for Google as well. One pass lets both start up, and then their first
    /// events are cleared, so a test sees only what its own calls cause.
    /// </summary>
    private Show Wake(string network)
    {
        var holder = new SceneObject(network);
        holder.AddComponent<IronSourceAds>();
        if (network == Google)
            holder.AddComponent<GoogleAdmobAds>().InitRewardedAd();
        Pass(0);
        Heard.Clear();
        Sent.Clear();
        return network == Google ? GoogleAdmobAds.Instance.mRewardedAd!.ShowRewardedAd : IronSourceAds.Instance.ShowRewardedAd;
    }
}
