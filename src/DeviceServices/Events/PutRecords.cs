/*
 * Builds a signed HTTP request from the records of one stream, and later finds in the reply which
 * of them were stored. Build checks the stream and the address before it writes and signs the
 * body. AcceptedBy matches results to records by position, so the list must keep its order and
 * length between the two calls.
 */
using System.Buffers;
using System.Security.Cryptography;
using System.Text.Json;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.DeviceServices;

/// <summary>The stream service's one request, for some records of one stream.</summary>
internal sealed class PutRecords(StreamAddress stream, IReadOnlyList<StoredRecord> records)
{
    public const string Target = "Kinesis_20131202.PutRecords", ContentType = "application/x-amz-json-1.1";
    /// <summary>
    /// The key is ASCII, so its 32 characters take 32 bytes and leave 1,048,544 for a record's
    /// data. RecordLoad.Next cuts its lists to MostRecords.
    /// </summary>
    public const int MostRecords = 500, PartitionKeyLength = 32;

    /// <summary>The service counts a record's partition key too.</summary>
    public const int LargestRecord = (1 << 20) - PartitionKeyLength;

    private const int TimeoutSeconds = 30;

    public StreamAddress Stream => stream;

    public IReadOnlyList<StoredRecord> Records => records;

    /// <summary>Raises when stream, host or key can't be used.</summary>
    public HttpRequest Build(SdkSettings settings, StreamKey key, DateTimeOffset time)
    {
        if (!stream.IsValid)
            throw new InvalidOperationException("That is no valid region and name.");
        var address = new Uri(settings.EventHost.Replace("{0}", stream.Region).TrimEnd('/') + "/");
        settings.EnsureSafe(address);

        var request = new HttpRequest("POST", address.AbsoluteUri) { ContentType = ContentType, Body = Body(), TimeoutSeconds = TimeoutSeconds };
        // The signature covers these exact bytes. Body draws new partition keys at each call, so a
        // second call would give bytes that don't match it.
        var (date, authorization) = key.Sign(address, stream.Region, request.Body, time);
        request.SetHeader("X-Amz-Target", Target);
        request.SetHeader("X-Amz-Date", date);
        request.SetHeader("Authorization", authorization);
        return request;
    }

    /// <summary>The records that the reply says are stored. A reply that doesn't answer for each of them accepts none.</summary>
    public List<StoredRecord> AcceptedBy(byte[] reply)
    {
        try
        {
            using var document = JsonDocument.Parse(reply);
            var results = document.RootElement.GetProperty("Records");
            // With three records, the results stored, failed, stored give the first and the third;
            // only two results give none.
            return results.GetArrayLength() != records.Count
                ? []
                : [.. records.Zip(results.EnumerateArray()).Where(pair => IsAccepted(pair.Second)).Select(pair => pair.First)];
        }
        catch (Exception failure) when (failure is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            return [];
        }
    }

    /// <summary>
    /// A null error code counts as none. A result that is no object raises here, and AcceptedBy
    /// then accepts nothing.
    /// </summary>
    private static bool IsAccepted(JsonElement result) => !result.TryGetProperty("ErrorCode", out var code) || code.ValueKind == JsonValueKind.Null;

    private byte[] Body()
    {
        var body = new ArrayBufferWriter<byte>();
        // The writer holds bytes back until it is disposed, so the buffer is read only after this
        // block.
        using (var json = new Utf8JsonWriter(body))
        {
            json.WriteStartObject();
            json.WriteString("StreamName", stream.Name);
            json.WriteStartArray("Records");
            foreach (var record in records)
            {
                json.WriteStartObject();
                json.WriteBase64String("Data", record.Data);
                json.WriteString("PartitionKey", RandomNumberGenerator.GetHexString(PartitionKeyLength, lowercase: true));
                json.WriteEndObject();
            }
            json.WriteEndArray();
            json.WriteEndObject();
        }
        return body.WrittenSpan.ToArray();
    }
}
