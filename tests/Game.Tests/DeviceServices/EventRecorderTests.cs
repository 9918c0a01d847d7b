/*
 * Runs event recorders against a local HTTP server and checks the order, batching and resending of
 * records and what stays on disk meanwhile. A test writes through a recorder into a temporary
 * folder, flushes, and steps frames until no upload is running. It then compares the requests the
 * server has kept, the records its streams have taken and the files still waiting. Restart wipes
 * the process-wide state but leaves the folder and the server, so a recorder made after it can
 * know of older records only from the files.
 */
using Hushery.DeviceServices;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.EventCollection;

namespace Hushery.Game.Tests.DeviceServices;

/// <summary>The recorder against the local stream service, over real HTTP.</summary>
public sealed class EventRecorderTests : IDisposable
{
    private const string Game = StreamArea.GameStream, Sdk = StreamArea.SdkStream;

    private readonly string folder = Directory.CreateTempSubdirectory("events").FullName;
    private readonly LocalServer server = LocalServer.Start(new() { RecordsRequests = true });
    private readonly LogLines lines = new();

    public EventRecorderTests() => Restart();

    private StreamArea Streams => server.Area<StreamArea>();

    /// <summary>
    /// Searches at any depth, so an empty result means that nothing is left to send, wherever a
    /// recorder put its files.
    /// </summary>
    private string[] Waiting => Directory.GetFiles(folder, "*", SearchOption.AllDirectories);

    /// <summary>How many records each request has carried.</summary>
    private IEnumerable<int> Uploads => server.Requests.Select(request => JObject.Parse(request.Text)["Records"]!.Count());

    /// <summary>
    /// Splitting gives one piece more than there are matches, so a log without warnings counts 0.
    /// The lines are not cleared by Restart.
    /// </summary>
    private int Warnings => lines.ToString().Split("Warning: ").Length - 1;

    public void Dispose()
    {
        // The process-wide state goes first, since its settings still name the server that is
        // stopped next.
        ProcessState.ClearAll();
        server.Stop();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheSignatureIsThatOfVersionFour()
    {
        // Every input is fixed, the time included, because a change to any of them gives another
        // signature. The date comes back twice: in the time stamp and in the credential's scope.
        var signed = new StreamKey("id", "test-secret").Sign(new("http://127.0.0.1:47800/"), "local", "{}"u8.ToArray(), new(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
        Assert.Equal(("20300101T000000Z",
            "AWS4-HMAC-SHA256 Credential=id/20300101/local/kinesis/aws4_request, SignedHeaders=content-type;host;x-amz-date;x-amz-target, "
            + "Signature=17bf93be9b25322869fc18d2faca71d0e9efc6702ad6277b0010f34a5ca51835"), signed);
    }

    [Fact]
    public void WhatAnOutageHeldBackArrivesAfterARestartInOrderAndWithoutItsTornLine()
    {
        server.ReplyToAll = PreparedReply.Status(503);
        var recorder = Recorder(Game);
        // Each round adds one record and then lets 30 seconds pass, so the next flush may try
        // again. Each request carries all that has failed so far: 1 record, then 2, up to 5.
        for (var i = 0; i < 5; i++)
        {
            Send(recorder, $"é {i}");
            Loop.Step(30);
        }
        Assert.Equal([1, 2, 3, 4, 5], Uploads);
        Assert.Single(Waiting);
        // Written but not flushed. As the restart follows at once, this record can arrive later
        // only if Write has already put it into a file.
        recorder.Write("unsent");
        Restart();
        // Some blocks of a file may not be on the disk when the power goes.
        File.AppendAllText(Waiting.Max()!, $"{new string('\0', 8)}{Game} lost\n{new string('\0', 30)} lost\nlocal/{Game} to");
        Assert.DoesNotContain(Waiting.Select(File.ReadAllText), text => text.Contains(Streams.Access.KeyId) || text.Contains(Streams.Access.Secret));

        server.ReplyToAll = null;
        Send(Recorder(Game), "new");

        // The three damaged pieces appended above must not arrive: two lines have zero characters
        // where their beginning should be, and the last has no line break. Records from before the
        // restart go ahead of the new one.
        Assert.Equal(["é 0", "é 1", "é 2", "é 3", "é 4", "unsent", "new"], Streams.Records(Game));
        Assert.Empty(Waiting);
    }

    [Fact]
    public void OnlyRefusedRecordsAreSentAgainAndNotWithinHalfAMinute()
    {
        var recorder = Recorder(Game);
        Streams.Refuses = text => text == "b";
        Send(recorder, "a", "b", "c");
        Streams.Refuses = null;
        Loop.Step(29);
        Send(recorder, "d");
        Assert.Equal(["a", "c"], Streams.Records(Game));

        // The refusal was 29 seconds old at the last flush, so "d" had to wait too. This second
        // makes it 30, and one request then carries "b" and "d", the older first.
        Loop.Step(1);
        Send(recorder);
        Assert.Equal(["a", "c", "b", "d"], Streams.Records(Game));
        Assert.Equal([3, 2], Uploads);
    }

    /// <summary>
    /// The number is that of requests reaching the server: 2 if the failing stream's request
    /// arrives beside the game's, 1 if only the game's does, as with the region that contains a
    /// slash. The last name holds a line break, which must neither split the stored line nor bring
    /// a record into the SDK's stream.
    /// </summary>
    [Theory]
    [InlineData("local", "unknown", 2)]
    [InlineData("elsewhere", Game, 2)]
    [InlineData("evil.example/", Game, 1)]
    [InlineData("local", "a b\nlocal/sdk-events", 2)]
    public void AStreamThatFailsHoldsNoOtherBack(string region, string name, int requests)
    {
        Recorder(name, region).Write("stays");
        Recorder(Game).Write("of the game");
        // This recorder has written nothing itself. Its flush must send what the other two left in
        // the shared folder.
        Send(Recorder(Sdk));

        Assert.Equal(["of the game"], Streams.Records(Game));
        Assert.Empty(Streams.Records(Sdk));
        Assert.Equal(requests, Uploads.Count());
        Assert.EndsWith(" stays", Assert.Single(File.ReadAllLines(Assert.Single(Waiting))));
    }

    [Fact]
    public void AFileThatCannotBeOpenedHoldsNoOtherBack()
    {
        Recorder(Game).Write("locked");
        Restart();
        // The lock lasts until Send has seen the upload end, so the older file is out of reach
        // during the whole attempt. It is released before the 30 seconds pass and the next flush
        // picks it up.
        using (File.Open(Assert.Single(Waiting), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Send(Recorder(Game), "free");
        Assert.Equal(["free"], Streams.Records(Game));

        Loop.Step(30);
        Send(Recorder(Game));
        Assert.Equal(["free", "locked"], Streams.Records(Game));
        Assert.Empty(Waiting);
    }

    /// <summary>
    /// With 0 the recorder must not send at all; with 1 it sends, but the reply doesn't confirm the
    /// record. Either way the record has to outlast a restart and arrive once the trouble is over.
    /// </summary>
    [Theory]
    [InlineData("no host", 0)]
    [InlineData("no key", 0)]
    [InlineData("plain HTTP", 0)]
    [InlineData("wrong secret", 1)]
    [InlineData("<html>", 1)]
    [InlineData("{}", 1)]
    [InlineData("""{"Records":[]}""", 1)]
    public void ARecordStaysUnlessAReplyAcceptsIt(string trouble, int requests)
    {
        // The region takes the place of {0}, which is why the log line expected below names
        // local.example.invalid.
        SdkSettings.Current.EventHost = trouble switch { "no host" => "", "plain HTTP" => "http://{0}.example.invalid", _ => server.Address };
        // These cases are themselves the body of a reply with status 200: success by status alone
        // must not remove a record.
        if (trouble[0] is '<' or '{')
            server.ReplyToAll = PreparedReply.Status(200, trouble);
        Send(Recorder(Game, secret: trouble switch { "no key" => "", "wrong secret" => "wrong", _ => null }), "kept");
        Assert.Equal(requests, Uploads.Count());
        Assert.Empty(Streams.Records(Game));
        Assert.Equal(trouble == "plain HTTP", lines.ToString().Contains("local.example.invalid would be reached without encryption"));

        Restart();
        server.ReplyToAll = null;
        Send(Recorder(Game));
        Assert.Equal(["kept"], Streams.Records(Game));
    }

    [Fact]
    public void FlushesDuringAnUploadRunOnceAfterIt()
    {
        var recorder = Recorder(Game);
        // The flush at index 1099 finds 1100 records and sends them as 500, 500 and 100. The three
        // flushes after it come while that upload runs, as no frame passes in the loop, and
        // together cause one more request with the last 3 records.
        string[] records = [.. Enumerable.Range(0, 1103).Select(number => $"record {number}")];
        foreach (var (index, record) in records.Index())
        {
            recorder.Write(record);
            if (index >= 1099)
                recorder.Flush();
        }
        AwaitUploads();

        Assert.Equal([500, 500, 100, 3], Uploads);
        Assert.Equal(records, Streams.Records(Game));
    }

    [Fact]
    public void AFullFolderLosesItsOldestAndAHugeRecordItself()
    {
        var recorder = Recorder(Game);
        // One character more than 1 << 20 (1,048,576) is too much for a single record: it is
        // dropped with a warning and leaves no file.
        recorder.Write(new string('x', (1 << 20) + 1));
        Assert.Equal((0, 1), (Waiting.Length, Warnings));

        // Seventeen records of a million characters are one too many for the folder. The oldest,
        // "a", goes with the second warning, and "b" to "q" stay.
        for (var letter = 'a'; letter <= 'q'; letter++)
            recorder.Write(new string(letter, 1_000_000));
        Assert.Equal(2, Warnings);
        Send(recorder);

        Assert.Equal("bcdefghijklmnopq", string.Concat(Streams.Records(Game).Select(record => record[0])));
        Assert.All(server.Requests, request => Assert.InRange(request.Body.Length, 1, 4 << 20));
    }

    [Fact]
    public void AFolderThatCannotBeWrittenCostsOnlyItsRecords()
    {
        var blocker = Path.Combine(folder, EventRecorderHelper.WaitingFolder);
        // A plain file under the name of the waiting folder keeps that folder from being made.
        // Once it is deleted, the same recorder must work again.
        File.WriteAllText(blocker, "");
        var recorder = Recorder(Game);
        Send(recorder, "lost");
        File.Delete(blocker);
        Send(recorder, "kept");

        Assert.Equal(["kept"], Streams.Records(Game));
        Assert.Equal(1, Warnings);
    }

    /// <summary>
    /// Without records it only flushes, which is how tests send what is already waiting.
    /// </summary>
    private static void Send(IStreamService recorder, params string[] records)
    {
        foreach (var record in records)
            recorder.Write(record);
        recorder.Flush();
        AwaitUploads();
    }

    /// <summary>Runs frames in which no time passes.</summary>
    internal static void AwaitUploads() => Assert.True(SpinWait.SpinUntil(() =>
    {
        // The upload needs frames to come to its end, but a step of 0 seconds leaves the
        // half-minute wait where it was.
        Loop.Step(0);
        return !EventRecorders.IsUploading;
    }, Patience.Time), "The upload never ended.");

    /// <summary>
    /// Clearing the state also takes the log sink and the settings away, so both are set again
    /// here, after it and not before.
    /// </summary>
    private void Restart()
    {
        ProcessState.ClearAll();
        Log.AddSink(lines);
        SdkSettings.Current = new() { EventHost = server.Address };
    }

    /// <summary>
    /// Only null stands for the server's own secret; an empty string is passed on as it is, which
    /// the "no key" case needs.
    /// </summary>
    private IStreamService Recorder(string stream, string region = StreamArea.Region, string? secret = null) => new EventRecorders().CreateRecorder(
        new() { AccessKeyId = Streams.Access.KeyId, SecretKey = secret ?? Streams.Access.Secret, Region = region, StreamName = stream }, folder);
}
