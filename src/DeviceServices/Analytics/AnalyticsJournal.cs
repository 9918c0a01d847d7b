using System.Collections.Concurrent;
using System.Text.Json;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>Where the analytics stand-ins write what they would have sent: a line of JSON for each call, for the owner's eyes only.</summary>
public sealed class AnalyticsJournal(string folder)
{
    internal const int MostBytes = 1 << 20;

    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    private readonly ConcurrentQueue<JournalLine> unwritten = new();
    private readonly Lock files = new();
    private readonly string path = Path.Combine(folder, "events.jsonl"), olderPath = Path.Combine(folder, "events-old.jsonl");

    static AnalyticsJournal() => ProcessState.Register(() => Current = null);

    /// <summary>Null with real servers: nothing is kept then.</summary>
    public static AnalyticsJournal? Current { get; internal set; }

    /// <summary>Writes what still waits, on the caller's thread.</summary>
    public void Flush()
    {
        lock (files)
        {
            while (unwritten.TryDequeue(out var line))
                Write(line);
        }
    }

    /// <summary>The line is written on a pool thread.</summary>
    internal void Add(string client, string name, IReadOnlyDictionary<string, string>? values = null)
    {
        unwritten.Enqueue(new(DateTimeOffset.FromUnixTimeMilliseconds(Time.UnixMilliseconds), client, name, values?.ToDictionary() ?? []));
        var work = PendingWork.Begin();
        Task.Run(() =>
        {
            using (work)
                Flush();
        });
    }

    /// <summary>Newest first. Damaged lines are skipped.</summary>
    internal JournalLine[] Newest(int count)
    {
        lock (files)
        {
            Flush();
            return [.. new[] { path, olderPath }.Where(Files.Exists).SelectMany(file => File.ReadLines(file).Reverse()).Select(Read).OfType<JournalLine>().Take(count)];
        }
    }

    private static JournalLine? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<JournalLine>(text, Format);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private void Write(JournalLine line)
    {
        try
        {
            if (Files.Size(path) >= MostBytes)
                File.Move(path, olderPath, overwrite: true);
            using var file = Files.OpenPrivate(path);
            // A line that was cut short must not spoil the next one.
            file.Position = Math.Max(0, file.Length - 1);
            if (file.ReadByte() is not (-1 or '\n'))
                file.WriteByte((byte)'\n');
            file.Write([.. JsonSerializer.SerializeToUtf8Bytes(line, Format), (byte)'\n']);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The event '{line.Name}' can't be written to {path}: {e.Message}");
        }
    }
}
