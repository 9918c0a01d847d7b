/*
 * Runs the whole client and reads back the events and log reports that arrive at the local
 * services. Start puts a new or restarted client into the shared field and waits for its start and
 * its uploads; Push sends one event and waits likewise, so Stored can be read straight after
 * either. Account and Uploaded are worked out from that client and need Start first. One test
 * changes HOME for the process, which Dispose puts back.
 */
using System.IO.Compression;
using Helper.EventCollection;
using Hushery.Engine;
using Hushery.Game.Tests.DeviceServices;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.Game.Tests.Integration;

/// <summary>What the whole client tells the publisher, unseen.</summary>
public sealed class ReportingRoadTests : IDisposable
{
    /// <summary>
    /// Read before any test body runs. If the variable was not set, this is null, and setting null
    /// in Dispose removes it again.
    /// </summary>
    private readonly string? home = Environment.GetEnvironmentVariable("HOME");
    private RunningClient client = null!;

    /// <summary>
    /// Single throws unless there is exactly one account, so a restart that registered a second one
    /// would fail the test here.
    /// </summary>
    private string Account => client.Services.Publisher.Accounts.Single();

    /// <summary>
    /// The client stores this key once an account's logs are uploaded. AwaitLogs waits for it, and
    /// deleting it makes the next start upload again.
    /// </summary>
    private string Uploaded => "runningtime_log_last_upload_time_" + Account;

    public void Dispose()
    {
        client.Dispose();
        Environment.SetEnvironmentVariable("HOME", home);
    }

    [Fact]
    public void TheDeviceIsReportedForTheInstallAndForTheAccountAndNotAgain()
    {
        Start(new RunningClient());
        // The first record dates from before the login and has an empty account; the second
        // follows once the account is known.
        Assert.Equal([("sdk.device", ""), ("sdk.device", Account)], Stored(StreamArea.SdkStream));
        var first = client.Services.Area<StreamArea>().Records(StreamArea.SdkStream)[0];
        Assert.Matches(@"""time"":""2026-01-01T12:00:0\d\.\d{3}Z""", first);
        Assert.Equal(Device.Facts.PackageName, (string?)JObject.Parse(first).SelectToken("event.value.app.id"));

        Start(client.Restart());
        Assert.Equal(2, Stored(StreamArea.SdkStream).Count);
        // The two records are those of the first run: the restarted client sent nothing to "/",
        // where events are uploaded.
        Assert.Equal(0, client.RequestsFor("/"));
        client.LoggedNoError();
    }

    [Fact]
    public void EventsOutliveAnOutageAndAKillAndTheFailedUploadsMakeNone()
    {
        Start(new RunningClient("events-at-once"));
        // A standing reply answers every later upload too, so the outage lasts until the restart.
        client.Services.PrepareStanding("/", PreparedReply.Status(500));
        var requests = client.RequestsFor("/");
        Push("test_basic");
        Push("test_important");
        // Two events make only one more attempt: while uploads fail, the second push doesn't try
        // at once.
        Assert.Equal(requests + 1, client.RequestsFor("/"));

        Start(client.Restart(isKilled: true));
        Push("test_crucial");

        Assert.Equal([("game.test_basic", Account), ("game.test_important", Account), ("game.test_crucial", Account)], Stored(StreamArea.GameStream));
        // If a failed upload were itself recorded as an event, each failure would give the next
        // upload more to send.
        Assert.DoesNotContain(("sdk.api.failed", Account), Stored(StreamArea.SdkStream));
    }

    [Fact]
    public void EventsAreStillCollectedAfterTheSdkHasStartedAnew()
    {
        Start(new RunningClient("events-at-once"));
        // This one reply makes the client ask for a new login, and "OK" starts the SDK again. The
        // second version request below proves that the start ran twice.
        client.Services.Prepare("/api_getUserInfo", PreparedReply.Code(281, "Please log in again."));
        GameHttpNet.Instance.GetUserInfo(null);
        client.Sees("Please log in again.");
        client.Press("OK");
        client.Run(5);
        Assert.Equal(2, client.RequestsFor("/api_getVersion"));

        Push("test_crucial");
        Push("not_listed");
        // "not_listed" is dropped by Push, whereas "any" arrives because this call passes the
        // limit by. It doesn't go through the helper, so it needs its own wait.
        EventCollectionHelper.SharedInstance().PushWithUnLimit("any", null, TrelvanEventImportance.Basic, TrelvanEventEscalation.None);
        EventRecorderTests.AwaitUploads();

        Assert.Equal([("game.test_crucial", Account), ("game.any", Account)], Stored(StreamArea.GameStream));
    }

    [Fact]
    public void TheLogsOfAListedAccountArriveWithoutTypedTextsAndTheUsersName()
    {
        var user = Path.TrimEndingDirectorySeparator(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile));
        // With the slash at its end, the last part of HOME is empty. The user's name has to be
        // found in the log all the same, and the variable has to be set before the client starts.
        Environment.SetEnvironmentVariable("HOME", user + "/");
        Start(new RunningClient("log-upload"));
        AwaitLogs();
        var report = Assert.Single(client.Services.Area<IncidentArea>().Incidents);
        Assert.Equal((Account, "Pellux Log", "3", "log.txt.zip"),
            (report.Fields["trelvanid"], report.Fields["summary"], report.Fields["device_platform"], report.FileName));
        Assert.Equal(["TimeZoneOffset", "Manufacturer", "OsVersion", "CurrentDate"], JObject.Parse(report.Fields["param_1"]).Properties().Select(x => x.Name));
        client.LoggedNoError();

        // The array and the outer object are never closed, so unpacking fails and is logged. "mug"
        // stands in this reply and in the title sent below, which lets one check cover texts in
        // both directions.
        client.Services.Prepare("/api_getcomment", PreparedReply.Status(200, """{"code":200,"data":[{"content":"Who left the mug?"}"""));
        client.Services.Prepare("/api_getWriterBookList", PreparedReply.Status(200, ""));
        GameHttpNet.Instance.Getcomment(2, 1, 1, 1, null);
        GameHttpNet.Instance.GetWriterBookList(1, "NOIR", "A lost mug", null);
        client.Sees("Failed to unpack result");
        Log.Error($"Can't read {user}/notes.");
        // Without this the client would count the logs as uploaded, and AwaitLogs would return at
        // once.
        KeyValueStore.Delete(Uploaded);
        Start(client.Restart());
        AwaitLogs();

        // The restart turns the log of the run before into the old one, and that is where the
        // errors above stand.
        var old = Assert.Single(client.Services.Area<IncidentArea>().Incidents, x => x.FileName == "log-old.txt.zip");
        using var zip = new ZipArchive(new MemoryStream(old.File!));
        var text = new StreamReader(zip.GetEntry("log-old.txt")!.Open()).ReadToEnd();
        Assert.Contains("/~/notes", text);
        Assert.Contains("result解析错误[Post]", text);
        Assert.Contains("result解析错误[Get]", text);
        Assert.DoesNotContain("mug", text);
    }

    private void Start(RunningClient started)
    {
        client = started;
        client.SeesTheEnd();
        EventRecorderTests.AwaitUploads();
    }

    // The files are packed on a thread that the frames don't wait for.
    private void AwaitLogs() => Assert.True(SpinWait.SpinUntil(() =>
    {
        // Tiny steps let real time pass for the packing thread while the game's clock hardly
        // moves.
        client.Step(0.001f);
        return KeyValueStore.Has(Uploaded);
    }, Patience.Time));

    private void Push(string name)
    {
        EventCollectionHelper.SharedInstance().Push(name, null, TrelvanEventImportance.Undefined, TrelvanEventEscalation.None);
        EventRecorderTests.AwaitUploads();
    }

    /// <summary>
    /// Keeps the order of arrival, which the tests compare. A record without "event" or "context"
    /// throws; a missing name or account becomes null.
    /// </summary>
    private List<(string? Name, string? Account)> Stored(string stream) =>
        [.. client.Services.Area<StreamArea>().Records(stream).Select(JObject.Parse).Select(x => ((string?)x["event"]!["name"], (string?)x["context"]!["trelvanid"]))];
}
