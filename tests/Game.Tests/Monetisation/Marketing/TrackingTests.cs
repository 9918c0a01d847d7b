/*
 * Checks which service receives an event, with which values, and what the local journal keeps of
 * it. Tests call the trackers directly and compare Sent and Heard, which the base class provides,
 * or read the journal back. The journal is a file of JSON lines in the data folder, and some tests
 * damage or block that file on purpose. Writes may still be pending after Add, so those tests call
 * Flush before they touch the file themselves.
 */
using ADTracking;
using Hushery.DeviceServices;
using Hushery.Engine;

namespace Hushery.Game.Tests.Monetisation.Marketing;

public sealed class TrackingTests : MarketingTest
{
    private static string JournalFile => Path.Combine(Folders.PersistentData, "analytics", "events.jsonl");

    private static AnalyticsJournal Journal => AnalyticsJournal.Current!;

    [Theory]
    [InlineData("instance-1", true, "userid=ann ga4f_aiid=instance-1")]
    [InlineData(null, true, "userid=ann")]
    [InlineData("instance-1", false, "userid=ann")]
    public void TheLaunchIsSentOnceAfterTheLookup(string? instanceId, bool hasAnalytics, string values)
    {
        InstanceId = instanceId;
        // Without an instance id, or without analytics to ask for one, the launch still has to go
        // out, just without ga4f_aiid.
        if (!hasAnalytics)
            FirebaseAnalytics.Platform = null;
        var tracker = new ADTrackerForFirebaseAnalyticsInstanceId();
        tracker.Init("");
        tracker.Track("TRELVAN_LAUNCH", new() { ["userid"] = "ann" });
        // Track must hold the event back until the lookup has ended, which happens in the Pass
        // below.
        Assert.Empty(Sent);
        Pass(0);
        Assert.Equal(("attribution", values), (Assert.Single(Sent).Client, Written(Sent[0].Values)));
    }

    [Theory]
    [InlineData("TRELVAN_LAUNCH", "")]
    [InlineData("SIGN_UP", "")]
    [InlineData("DAY2_RETENTION", "")]
    [InlineData("SHARE", "price=0.5 none=")]
    public void OnlyTheAttributionServiceGetsTheValuesOfTheStartsEvents(string name, string others)
    {
        var tracker = new ADTracker();
        tracker.Init("");
        // A number is sent as "0.5" and a null as empty text, giving "price=0.5 none=". The three
        // start events reach the analytics and social clients with no values at all.
        tracker.Track(name, new() { ["price"] = 0.5, ["none"] = null! });
        Assert.Equal([("attribution", "price=0.5 none="), ("analytics", others)], Sent.Select(sent => (sent.Client, Written(sent.Values))));
        Assert.Equal(("social", name, others), Journal.Newest(1).Select(line => (line.Client, line.Name, Written(line.Values))).Single());
    }

    [Theory]
    [InlineData("Android OS 10 / API-29", 2, 2)]
    [InlineData("Android OS 8.1.0 / API-27", 2, 2)]
    [InlineData("Android OS 5.1.1 / API-22", 0, 2)]
    [InlineData("Android OS Tiramisu / API-33", 0, 0)]
    [InlineData("GNU/Linux", 0, 0)]
    [InlineData("Windows", 0, 0)]
    public void ARecentSystemIsReportedOnceToBothServices(string description, int events, int stored)
    {
        Device.Facts = Device.Facts with { OperatingSystem = description };
        // The second call must add nothing: the two events expected are one for each service.
        // API-22 stores the mark without an event, while "Tiramisu / API-33" stores none, so the
        // API number is not what decides.
        AppsFlyerManager.Instance.AndroidVersion();
        AppsFlyerManager.Instance.AndroidVersion();
        Pass(0);
        Assert.Equal(Enumerable.Repeat("ANDROID_6_AND_ABOVE", events), Heard);
        Assert.Equal(stored, KeyValueStore.GetInt("_ANDROID"));
    }

    [Fact]
    public void AFullJournalBecomesTheOneOlderFileAndTheReaderSkipsDamage()
    {
        // The filling alone reaches the size limit, so each large line fills a file and the next
        // Add has to start a new one. "older" thereby pushes "dropped" out of the single older
        // file, and "first" pushes "older" into it.
        var large = new Dictionary<string, string> { ["filling"] = new('x', AnalyticsJournal.MostBytes) };
        Journal.Add("analytics", "dropped", large);
        Journal.Add("analytics", "older", large);
        Journal.Add("analytics", "first");
        Journal.Flush();
        // The reader must skip a null, an empty object, a line with null values and a torn line.
        // The torn one has no line end, and "second" must still be readable after it.
        File.AppendAllText(JournalFile, "null\n{}\n{\"time\":\"2026-01-01T00:00:00Z\",\"client\":\"a\",\"name\":\"b\",\"values\":null}\n{\"time\":\"20");
        Journal.Add("analytics", "second");

        Assert.Equal(["second", "first", "older"], Journal.Newest(200).Select(line => line.Name));
        Assert.Equal(2, Journal.Newest(2).Length);
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(JournalFile));
    }

    [Fact]
    public void AFailedWriteCostsThatLineAndOneWarning()
    {
        var lines = new Integration.LogLines();
        Log.AddSink(lines);
        // A directory in the file's place makes the write fail. Flush must come before its
        // removal, or the pending write could succeed after all.
        Directory.CreateDirectory(JournalFile);
        Journal.Add("analytics", "lost");
        Journal.Flush();
        Directory.Delete(JournalFile);
        Journal.Add("analytics", "kept");

        Assert.Equal("kept", Assert.Single(Journal.Newest(200)).Name);
        Assert.Single(lines.ToString().Split('\n'), line => line.StartsWith("Warning"));
    }

    [Fact]
    public void WithRealServersNothingIsKept()
    {
        Install(hasRealServers: true);
        var tracker = new ADTracker();
        tracker.Init("");
        tracker.Track("SHARE", []);
        FirebaseAnalytics.LogEvent("SIGN_UP");
        Pass(0);
        Assert.Empty(JournalReader.Newest(200));
        Assert.False(Files.Exists(JournalFile));
    }

    /// <summary>
    /// Keeps the order of the pairs and gives an empty text for no pairs, which is what the rows
    /// with "" expect.
    /// </summary>
    private static string Written(IReadOnlyDictionary<string, string> values) => string.Join(' ', values.Select(value => $"{value.Key}={value.Value}"));
}
