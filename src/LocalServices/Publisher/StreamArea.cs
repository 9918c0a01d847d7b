using System.Collections.Concurrent;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>The stream service: it takes event records and appends them to "events/&lt;stream&gt;.jsonl".</summary>
public sealed class StreamArea : ServiceArea
{
    public const string Region = "local", SdkStream = "sdk-events", GameStream = "game-events", DefaultStream = "default-events";

    private const string PutRecords = "Kinesis_20131202.PutRecords";
    private const int MostRecords = 500;

    // As much as a device keeps while it can't send.
    private const int MostBytes = 16 << 20;

    private readonly ConcurrentDictionary<string, LineJournal> journals = [];

    internal StreamArea(ServiceContext services)
        : base(services)
    {
    }

    /// <summary>The key that the configuration hands out.</summary>
    public StreamAccess Access => field ??= AccessNamed("stream");

    /// <summary>The key that a client is built with.</summary>
    public StreamAccess DefaultAccess => field ??= AccessNamed("default stream");

    /// <summary>Picks single records to refuse, by their text. It is called on the server's threads.</summary>
    public Func<string, bool>? Refuses { get; set; }

    /// <summary>What a stream has taken, oldest first.</summary>
    public IReadOnlyList<string> Records(string stream) => JournalOf(stream).Lines;

    internal override void Register(Routes routes) => routes.Slow("POST", "/", Put);

    internal override void Start()
    {
        // A test may have put streams of its own there, or taken the block away.
        if (Area<ConfigurationArea>().Configuration.Meta.SelectToken("ec.v1.streams") is JArray { Count: 0 } streams)
            streams.ReplaceAll(new[] { Access.KeyId, Access.Secret, $"{Region};{SdkStream}", $"{Region};{GameStream}" });
    }

    private static Batch Read(ServiceCall call)
    {
        try
        {
            return ServiceJson.Read<Batch>(call.Request.Text) is { Records.Count: > 0 and <= MostRecords } batch && batch.Records.All(entry => entry?.Data != null)
                ? batch
                : throw Refusal.BadField("Records");
        }
        catch (Exception failure) when (failure is JsonException or FormatException)
        {
            throw Refusal.BadField("Records");
        }
    }

    private StreamAccess AccessNamed(string name) => new(Area<KeyArea>().Derived(name + " id")[..20], Area<KeyArea>().Derived(name + " secret"));

    private LineJournal JournalOf(string stream) =>
        journals.GetOrAdd(stream, _ => new(Path.Combine(Services.Folder.Inner("events"), stream + ".jsonl"), MostBytes));

    private ServiceReply Put(ServiceCall call)
    {
        if (StreamSignature.Signer(call.Request, Region, Access, DefaultAccess) == null)
            throw new Refusal(403, "The signature is wrong.");
        if (call.Header("X-Amz-Target") != PutRecords)
            throw Refusal.BadField("X-Amz-Target");
        var batch = Read(call);
        if (batch.StreamName is not (SdkStream or GameStream or DefaultStream))
            throw Refusal.BadField("StreamName");

        var records = batch.Records!.Select(entry => Encoding.UTF8.GetString(entry!.Data!).ReplaceLineEndings(" "))
            .Select(text => (Text: text, IsRefused: Refuses?.Invoke(text) == true)).ToList();
        JournalOf(batch.StreamName).Append(records.Where(record => !record.IsRefused).Select(record => record.Text));
        return ServiceReply.Json(new
        {
            FailedRecordCount = records.Count(record => record.IsRefused),
            Records = records.Select((record, index) => record.IsRefused
                ? (object)new { ErrorCode = "InternalFailure", ErrorMessage = "The record was refused." }
                : new { ShardId = "shardId-000000000000", SequenceNumber = $"{Services.Clock.Now.UtcTicks}{index:D3}" }),
        });
    }

    private sealed record Batch(string? StreamName, List<Entry?>? Records);

    private sealed record Entry(byte[]? Data);
}
