/*
 * Checks how the SDK's event hub filters, records and uploads events. Tests edit the configuration
 * that the local publisher serves, start the player so that the hub reads it, push events, and
 * compare the calls noted by the recorder behind player.Events. Edits therefore have to come
 * before the start that should see them. Take empties the list of calls but not the records, so
 * Named still finds events from before a Take.
 */
using Hushery.Engine;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;
using static Trelvan.SDK.Modules.EventCollection.TrelvanEventImportance;

namespace Hushery.Sdk.Tests;

public sealed class EventHubTests : IDisposable
{
    /// <summary>
    /// Each is a folder and stream as the recorder notes them, with a trailing space, so that
    /// adding an event's name or "↑" gives a whole entry.
    /// </summary>
    private const string Game = "game/game-events ", Sdk = "sdk/sdk-events ", Experimental = "game/sdk-events ", Default = "default/first ";

    private readonly Player player = new();

    /// <summary>
    /// This is the live object that the publisher serves, not a copy, so a change here reaches the
    /// next start.
    /// </summary>
    private JObject Meta => player.Services.Publisher.Configuration.Meta;

    private JObject Block => (JObject)Meta["ec"]!["v1"]!;

    private static EventHub Hub => EventHub.SharedInstance();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ARecordHasItsMembersInOrderAndKeepsBlanks()
    {
        Start();
        var value = new JObject { ["text"] = "a b\n" };
        // Important at Level1 is written as level 5, while Crucial at Level2, in a later test,
        // gives 9.
        Collection().UnmanagedEventCollector().Push("level_up", value, Important, TrelvanEventEscalation.Level1);

        // The line breaks of the literal are removed, so the comparison covers the exact text,
        // order of members included. The \n within the value is a JSON escape of two characters
        // and stays.
        Assert.Equal(
            $$$"""
            {"version":"v1","event":{"name":"game.level_up","level":5,"time":"{{{RecordingRecorder.Time}}}","ip":"127.0.0.1","value":{"text":"a b\n"}},
            "context":{"trelvanid":"{{{player.Session!.GetTrelvanId()}}}","game_id":"{{{Player.GameId}}}","uiid":"{{{UIIDFactory.GetUIID()}}}",
            "udid":"{{{player.Sdk.UDID}}}","adid":""},"app":{"version":"{{{Device.Facts.AppVersion}}}"}}
            """.ReplaceLineEndings(""), player.Events.Records[^1]);
        // A JToken gets a Parent once it is put into a container. Null shows that the caller's
        // object was not built into the record and can be used again.
        Assert.Null(value.Parent);
    }

    [Fact]
    public void WithoutStreamsTheSdksEventsGoUpAtOnceBehindADailyDeviceEventAndTheGamesNowhere()
    {
        player.Settings.DefaultStream = new(Name: "first");
        Meta.Remove("ec");
        player.Start();
        Assert.Equal([Default + "↑"], player.Events.Take());

        SDKEventHelper.LogEvent("one", []);
        SDKEventHelper.LogOAIDTimeEvent(7);
        SDKEventHelper.LogProductsExceptionEvent(null!, "a report without its error is none");
        SDKEventHelper.LogSSOTokenFailedEvent(null!, "nor is this");
        // One second more than a day, so the next event is preceded by a new device event. The
        // name "sdk.three" already has its prefix and does not get a second one.
        player.Clock.Advance(86401);
        SDKEventHelper.LogEvent("sdk.three", []);

        Assert.Equal(new[] { "sdk.device", "sdk.one", "↑", "sdk.oaid.elapsed_time", "↑", "sdk.device", "sdk.three", "↑" }.Select(x => Default + x), player.Events.Take());
        Assert.Empty(Push("a"));
    }

    [Fact]
    public void TheDeviceIsReportedAtTheInstallDailyAndAfterAChange()
    {
        // Counts the device events of one new run. The change is made between Begin and
        // Initialize, so that the starting SDK already finds it.
        int Reports(Action? change = null)
        {
            player.Events.Take();
            player.Begin();
            change?.Invoke();
            player.Initialize();
            return player.Events.Take().Count(x => x == Sdk + "sdk.device");
        }

        // The elements are evaluated from left to right and build on each other: install 1, same
        // day 0, a day later 1, again 0, new model 1.
        Assert.Equal([1, 0, 1, 0, 1], new[]
        {
            Reports(), Reports(), Reports(() => player.Clock.Advance(86401)), Reports(), Reports(() => Device.Facts = Device.Facts with { Model = "New" }),
        });
    }

    [Fact]
    public void AChangeOfGameOrAccountIsReportedButNotTheSameAgain()
    {
        Start();
        // The first game id given after the start causes no calls, nor does its repetition or the
        // account that is already signed in. Only the change from B to C does.
        Hub.OnGameIdChange("B");
        Hub.OnGameIdChange("B");
        Hub.OnTrelvanIdChange(player.Session!.GetTrelvanId());
        Assert.Empty(player.Events.Take());

        Hub.OnGameIdChange("C");
        // A new game uploads all three streams and reports the device, whereas a new account
        // touches the SDK's stream alone.
        Assert.Equal([Game + "↑", Sdk + "sdk.device", Sdk + "↑", Experimental + "↑"], player.Events.Take());
        Hub.OnTrelvanIdChange("another");
        Assert.Equal([Sdk + "sdk.device", Sdk + "↑"], player.Events.Take());
    }

    [Fact]
    public void ARecorderThatFailsKeepsNobodyOut()
    {
        player.Events.IsBroken = true;
        player.Start();
        Assert.NotNull(player.Session);
    }

    [Fact]
    public void ALateRenewalDoesNotBringItsAccountBack()
    {
        player.Start();
        player.Begin();
        player.Initialize();
        // Holds back the reply to the token renewal until another account has logged in.
        var release = new TaskCompletionSource();
        player.Services.Prepare("/ums/member/access_token/get", PreparedReply.After(release.Task));
        player.Sdk.QuickLogin(player);
        // Without this wait the other login could overtake the renewal's request, and nothing
        // would be late.
        player.Until(() => player.Requests.Contains("GET /ums/member/access_token/get"));
        Assert.True(player.LogInWith(player.Services.Publisher.TokenFor(Providers.Facebook, "Ann")).IsNone());
        Hub.OnTrelvanIdChange("Ann's");

        release.SetResult();
        player.Until(() => player.Heard.Count == 2);
        Assert.Equal("Ann's", KeyValueStore.GetText("trelvan.sdk.ec.trelvanid"));
    }

    [Fact]
    public void UploadsFollowTheCountOverARestartThenTheCycleThenTheSize()
    {
        // The edges are records, MiB and minutes: 3 records, 1 MiB or 5 minutes, whichever is
        // reached first.
        Block["game"] = JObject.Parse("{edges: [3, 1, 5]}");
        Start();
        Assert.Equal([false, false], [Uploads(), Uploads()]);
        // Two records were written before this restart, so the next is the third and uploads. That
        // holds only if the count outlives the run.
        Start();
        Assert.Equal([true, false], [Uploads(), Uploads()]);

        // 301 seconds exceed the 5 minutes, though this is only the second record since the last
        // upload.
        player.Clock.Advance(301);
        Assert.Equal([true, false], [Uploads(), Uploads()]);
        // Leaves 100 bytes up to 1 MiB, less than one record takes. The count stands at two of
        // three, so only the size can cause this upload.
        Files.WriteBytes(Folders.Cache + "/EventCollection/game/KinesisRecorder/1", new byte[(1 << 20) - 100]);
        Assert.True(Uploads());

        bool Uploads() => Push("a").Contains(Game + "↑");
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void TheFirstFlagStopsUploadsButNotRecords(int flags, bool uploads)
    {
        Meta["flags"]!["sdk"] = flags;
        // An edge of one record would upload after each event, and the changes of game id below
        // would upload too. With flag 1 neither may happen.
        Block["global"]!["edges"] = new JArray(1, 1, 30);
        player.Start();
        Hub.OnGameIdChange("B");
        Hub.OnGameIdChange("C");
        var calls = Push("a");
        Assert.Contains(Game + "game.a", calls);
        Assert.Equal(uploads, calls.Any(x => x.EndsWith("events ↑")));
    }

    /// <summary>
    /// The levels are a bit mask in which Basic has the lowest bit: 1 lets it through, 510 (511
    /// without that bit) does not. An invalid pattern such as '(' is skipped and the rest still
    /// work. Patterns see the name without an added "game.", so '^game' leaves "info" alone, and an
    /// empty match does not count: 'x*' discards "box" but not "info".
    /// </summary>
    [Theory]
    [InlineData("{levels: 1}", "a", Basic, true)]
    [InlineData("{levels: 510}", "a", Basic, false)]
    [InlineData("{}", "a", Undefined, false)]
    [InlineData("{}", "", Basic, false)]
    [InlineData("{discarded: ['(', 'debug']}", "game.debug_info", Basic, false)]
    [InlineData("{discarded: ['(', 'debug']}", "game.info", Basic, true)]
    [InlineData("{discarded: ['^game', 'x*']}", "info", Basic, true)]
    [InlineData("{discarded: ['x*']}", "box", Basic, false)]
    public void LevelAndNameDecideWhatIsWritten(string strategy, string name, TrelvanEventImportance importance, bool isWritten)
    {
        ((JObject)Block["global"]!).Merge(JObject.Parse(strategy));
        Start();
        Assert.Equal(isWritten ? [Game + "game." + name.Replace("game.", "")] : [], Push(name, importance));
    }

    [Fact]
    public void APatternThatWouldHangIsDroppedForGood()
    {
        // On 200 a's and a z the first pattern backtracks without practical end. It is given up
        // and "z" matches instead. Afterwards "aa", which matched at first, no longer does,
        // because the first pattern is gone.
        var patterns = new NamePatterns(["^(a|aa|[ab]a)+$", "z"]);
        Assert.True(patterns.Matches("aa"));
        Assert.True(patterns.Matches(new string('a', 200) + "z"));
        Assert.False(patterns.Matches("aa"));
    }

    [Fact]
    public void AListedAccountFollowsTheUserStrategy()
    {
        Block["global"]!["levels"] = 0;
        Block["user"] = JObject.Parse("{edges: [1, 1, 30]}");
        Start();
        Assert.Empty(Push("a"));
        // Device events are written even with levels 0, which holds back the game's event.
        Assert.Equal(2, player.Events.Named("sdk.device").Count());

        Block["vips"] = new JArray(player.Session!.GetTrelvanId());
        Start();
        Assert.Equal([Game + "game.a", Game + "↑"], Push("a"));
    }

    /// <summary>
    /// Game: 20/1/5 from "game", level 1 and v from the block of this app version. SDK: 9 and 8
    /// from its version's block, where -1 falls back to the global 2 MiB, and levels 7 from "sdk".
    /// Its discards are the global g, as the list in "sdk" does not count. The user strategy takes
    /// nothing from "global" and keeps its defaults. The block of version 0.0.1 is ignored, even
    /// though levels 600 would be rejected in "user".
    /// </summary>
    [Fact]
    public void EachValueComesFromTheClosestBlockThatSetsIt()
    {
        Block["global"] = JObject.Parse("{edges: [50, 2, 10], discarded: ['g']}");
        Block["sdk"] = JObject.Parse("{levels: 7, discarded: ['unused']}");
        Block["sdk-" + DrovikVersion.GetVersion().GenerateProduct()] = JObject.Parse("{edges: [9, -1, 8]}");
        Block["game"] = JObject.Parse("{edges: [20, 1, 5], levels: 3}");
        Block["game-" + Device.Facts.AppVersion] = JObject.Parse("{levels: 1, discarded: ['v']}");
        Block["game-0.0.1"] = JObject.Parse("{levels: 600}");
        player.Initialize();

        var (game, sdk, user, _, _) = Hub.GetCollectionEnvConfig();
        Assert.Equal(
        [
            "game: 20 records, 1 MiB, 5 min, levels 1, discards v", "sdk: 9 records, 2 MiB, 8 min, levels 7, discards g",
            "TrelvanID: 100 records, 1 MiB, 30 min, levels 511",
        ], new[] { game, sdk, user }.Select(x => x.ToString()));
    }

    [Fact]
    public void AnInvalidBlockIsRejectedWholeAndTheClientsStay()
    {
        Start();
        string[] faults =
        [
            "{streams: ['a', 'b', 'c']}", "{streams: ['a', 'b', 'c', {}]}", "{global: {levels: 1}}", "{global: []}", "{user: {levels: 600}}", "{sdk: 3}",
            "{game: {edges: [1, 2]}}", "{game: {edges: [1, 2, 'x']}}", "{game: {edges: [1, 2, 99999999999]}}", "{game: {discarded: 'a'}}", "{vips: [[]]}",
        ];
        // The unchanged configuration passes, so each rejection below is due to its fault alone.
        Assert.True(EventHub.VerifyEventCollection(Meta.ToString(), "1"));
        Assert.All(faults, fault =>
        {
            var meta = Meta.DeepClone();
            // Replaces a whole key in a fresh clone. Among the faults are a global block without
            // edges, levels above 511 and a number too large for an int.
            foreach (var (key, value) in JObject.Parse(fault)) meta["ec"]!["v1"]![key] = value;
            Assert.False(EventHub.VerifyEventCollection(meta.ToString(), "1"));
        });

        Meta.Remove("ec");
        player.Replace(Player.GameId);
        player.Initialize();
        Assert.Contains(Game + "game.a", Push("a"));
    }

    [Fact]
    public void TheManagedCollectorTakesOnlyItsFirstList()
    {
        Start();
        var collector = Collection().EventCollector();
        // Comes before the list is set, so it is dropped. Later "b" is dropped as well, since the
        // second list is ignored.
        collector.Push("a", null, TrelvanEventEscalation.None);
        collector.Initialize([new("a", Crucial)]);
        collector.Initialize([new("b", Crucial)]);
        collector.Push("b", null, TrelvanEventEscalation.None);
        collector.Push("a", null, TrelvanEventEscalation.Level2);

        Assert.Equal([Game + "game.a"], player.Events.Take());
        Assert.Equal(9, (int)player.Events.Named("game.a").Single()["level"]!);
    }

    [Fact]
    public void AnEventOfAnotherThreadWaitsForTheMainThread()
    {
        Start();
        MainThread.Bind();
        var thread = new Thread(() => SDKEventHelper.LogEvent("far", []));
        thread.Start();
        // Ensures that "far" was logged before "near". It still comes out second, because it has
        // to wait for the Loop.Step.
        thread.Join();
        SDKEventHelper.LogEvent("near", []);
        Loop.Step(0);
        Assert.Equal([Sdk + "sdk.near", Sdk + "sdk.far"], player.Events.Take());
    }

    private void Start()
    {
        player.Start();
        player.Events.Take();
    }

    private TrelvanEventCollection Collection() => player.Sdk.GetPreparedEventCollection();

    /// <summary>
    /// Returns all calls since the last Take, uploads included, not just those of this event.
    /// </summary>
    private string[] Push(string name, TrelvanEventImportance importance = Crucial)
    {
        Collection().UnmanagedEventCollector().Push(name, null, importance, TrelvanEventEscalation.None);
        return player.Events.Take();
    }
}
