/*
 * Runs the whole game and checks what it reports to two receivers: the attribution client, read
 * from the journal, and the game's own server, read from the points it stored. The tests start a
 * client, play or call scripts, and then compare names, order and counts. Restart returns a new
 * client that has to be put back into Client, since the base class inspects that one at the end.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using static Hushery.Game.Tests.Integration.RunningClient;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class AnalyticsRoads : MarketingRoad
{
    /// <summary>
    /// Read from the journal anew at each use, oldest first, so a later look includes what has
    /// happened since.
    /// </summary>
    private static string[] Attributed => [.. Journal.Where(line => line.Client == "attribution").Select(line => line.Name)];

    [Fact]
    public void TwoStartsOnOneDayAreOneLaunchAndOneSignUpWhichTheToolsShow()
    {
        Start();
        Client.Pass(1);
        Client = Client.Restart();
        Client.SeesTheEnd();
        Client.OpenDeveloperTools();

        var launch = Assert.Single(Journal, line => line is { Client: "attribution", Name: "TRELVAN_LAUNCH" });
        Assert.Equal(["userid", "ga4f_aiid"], launch.Values.Keys);
        Assert.Equal(UserDataManager.Instance.Trelvanid, Assert.Single(Journal, line => line is { Client: "attribution", Name: "SIGN_UP" }).Values["userid"]);
        // Two starts are noted here against a single launch event above, which shows that the
        // second start did happen and was held back only as a launch.
        Assert.Equal(2, Attributed.Count(name => name == "Start"));
        Assert.Equal(2, Points.Count(point => Is(point, "get_version")));

        Client.TapRow("Analytics events");
        Client.Sees("ga4f_aiid: " + launch.Values["ga4f_aiid"]);
    }

    [Fact]
    public void AChapterIsReportedToBothAndItsPointNamesTheFirstLine()
    {
        Start();
        Client.OpenChapter(1);
        // Taken before reading goes on, because the point sent at the chapter's end has to name
        // this line and not the last one.
        var firstLine = Client.Line!.dialogid;
        Assert.DoesNotContain(Points, point => Is(point, "reading_process"));
        // Takes the second choice wherever it has a requirement, so that diamonds can be spent.
        // The ledger's negative entries are later counted against the reported diamond choices.
        Client.ReadToEnd(line => line.requirement2 > 0 ? 2 : 1);
        Client.Sees(Watch);

        var point = Assert.Single(Points, point => Is(point, "reading_process"));
        // Joined into one text, so a missing, an additional or a moved field fails alike.
        Assert.Equal("userid version device system platform interval_time event_name bookid dialogid", string.Join(' ', point.Properties().Select(field => field.Name)));
        Assert.Equal((UserDataManager.Instance.Trelvanid, "1", $"{firstLine}"), ((string?)point["userid"], (string?)point["bookid"], (string?)point["dialogid"]));
        Assert.InRange((double)point["interval_time"]!, 0.1, Time.RealTime);
        Assert.Equal(Client.Services.Game.Ledger(Player).Count(entry => entry.Change.Diamonds < 0), Attributed.Count(name => name == "CHOOSE_DIAMOND_SELECTION"));
        Assert.Equal(["FINISH_OFFICIAL_CHAPTER"], Attributed.Where(name => name.StartsWith("FINISH")));

        // Reports the book's last chapter as ended without reading up to it; the chapter number
        // comes from the book's own row.
        Client.Lua("require('reading.events').Ended.Run(1, require('library.books').Row(1).chaptercount, true)");
        Client.Step();
        Assert.Equal("FINISH_OFFICIAL_BOOK", Attributed[^1]);
    }

    [Fact]
    public void WithoutTheServersLeaveOnlyTheForcedPointsAreSent()
    {
        // Prepare changes the server's setting before play begins, so even the earliest optional
        // points are held back.
        Start(new Scenario("normal") { Prepare = server => server.Area<CatalogueArea>().WantsPoints = false });
        Client.OpenChapter(1);
        Client.ReadOn();
        // Sorted, because the order in which the two arrive is not under test.
        Assert.Equal(["get_version", "get_version_ok"], Points.Select(point => (string?)point["event_name"]).Order());
    }

    [Fact]
    public void AFailedPointShowsNothingAndLeavesAnotherCallsMask()
    {
        Start();
        Client.Pass(1);
        var (sent, screen) = (Client.RequestsFor("/api_log"), Text);
        ExpectedErrors = ["500", "协议失败"];
        // The reply stands for repeated requests. One failing point makes three of them, hence the
        // count of sent + 3 below.
        Client.Services.PrepareStanding("/api_log", PreparedReply.Status(500));
        // This mask belongs to another call and must still be up when the point has failed for
        // good.
        UINetLoadingMgr.Instance.Show();
        // With the start a day ahead the interval would be negative; it is expected to go out as
        // 0.
        GamePointManager.Instance.StartTime += TimeSpan.FromDays(1);

        // The nil argument leaves no field behind: area_value follows event_name directly in the
        // request's text.
        Client.Lua("host.GamePointManager.Instance:BuriedPoint('lost', nil, 'value')");
        Client.LetAnswersCome();
        Assert.Equal((sent + 3, true), (Client.RequestsFor("/api_log"), IsMasked));
        UINetLoadingMgr.Instance.Close();
        Client.Pass(1);
        Assert.Equal((screen, false), (Text, IsMasked));
        Assert.EndsWith("interval_time=0&event_name=lost&area_value=value", Client.Services.Requests.Last(request => request.Path == "/api_log").Text);
    }

    [Fact]
    public void AFirstTimeEventCountsOnceAlsoAfterARestart()
    {
        Start();
        ReportFirstTimes();
        ReportFirstTimes();
        Client = Client.Restart();
        Client.SeesTheEnd();
        ReportFirstTimes();

        // Three rounds of five reports give four events. Repeats add nothing, not even after the
        // restart, and FIRST_BUY with 0 as its first argument reports nothing.
        Assert.Equal(["FIRST_PRUCHASE", "FIRST_SELECT_OFFICIAL_BOOK_TYPE", "FIRST_FAVORITE_OFFICIAL_BOOK", "FIRST_0.99_PRUCHASE"], Attributed.Where(name => name.StartsWith("FIRST")));
        // A refused answer keeps the list that was there, an empty array clears it, and an
        // action_list is taken over as it stands, with its "x" and its last comma.
        foreach (var (code, data, list) in new[] { (500, "null", "5,8,12,13"), (200, "[]", ""), (200, """{"action_list":"x,8,"}""", "x,8,") })
        {
            Client.Services.Prepare("/api_getFirstActionLog", PreparedReply.Status(200, $$"""{"code":{{code}},"msg":"","data":{{data}}}"""));
            AppsFlyerManager.Instance.GetFirstActionLog();
            Client.LetAnswersCome();
            Assert.Equal((list, list != ""), (AppsFlyerManager.Instance.FirstString, AppsFlyerManager.Instance.GetFirstStringByIndex(8)));
        }

        void ReportFirstTimes()
        {
            var attribution = AppsFlyerManager.Instance;
            foreach (var report in (Action[])[attribution.FIRST_PRUCHASE, attribution.FIRST_SELECT_OFFICIAL_BOOK_TYPE, attribution.FIRST_FAVORITE_OFFICIAL_BOOK,
                () => attribution.FIRST_BUY(5, "0.99"), () => attribution.FIRST_BUY(0, "1.99")])
            {
                report();
                // Waiting after each report keeps the events in the order that the test compares.
                Client.LetAnswersCome();
            }
        }
    }

    [Fact]
    public void TheScriptsHearOfAnActivitysRewardBeforeItsCaller()
    {
        Start();
        // The script replaces two functions with ones that note their call. The notes are kept on
        // GameHelper because a local would be out of reach for the later script that reads them.
        Client.Lua("""
            GameHelper.heard = ""
            local function note(what) GameHelper.heard = GameHelper.heard .. what .. ";" end
            function GameController.ActivityControl:StartCD() note("cooldown") end
            function GameHelper.AdsBuriedPoint(values) note(values[0]) end
            host.IronSourceAds.Instance:ShowRewardedAd("activity", function() note("paid") end)
            """);
        Client.WatchVideo();
        Assert.Equal("cooldown;activity;paid;", Client.Lua("return GameHelper.heard"));
    }

    [Theory]
    [InlineData("normal")]
    [InlineData("no-video")]
    public void TheToolsTryTheVideoOfEachWrapper(string scenario)
    {
        Start(scenario);
        Client.OpenDeveloperTools();
        // The Google video is skipped and the other two are watched, so both outcomes are seen in
        // one run.
        foreach (var (network, isWatched) in new[] { ("ironSource", true), ("Google", false), ("Corvane", true) })
        {
            Client.TapRow("Test video: " + network);
            if (scenario == "no-video")
                Assert.False(SystemSheet.IsUp);
            else if (isWatched)
                Client.WatchVideo();
            else
                Client.SkipVideo();
            Client.Sees(scenario == "no-video" ? NoVideo : isWatched ? "watched: rewarded" : "without a reward", within: 0.2f);
            // The message has to be gone before the next wrapper is tried, or its text could pass
            // for the new one's.
            Client.Pass(5);
            Assert.DoesNotContain("reward", Text);
            Assert.DoesNotContain(NoVideo, Text);
        }
    }

    private static bool Is(JObject point, string name) => (string?)point["event_name"] == name;
}
