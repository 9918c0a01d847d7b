using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The records of some neighbouring files while they are uploaded. It works on the disk, so on a pool thread.</summary>
internal sealed class RecordLoad(string[] paths)
{
    private readonly List<string> read = [];
    private List<StoredRecord>? waiting;
    private bool hasShrunk;

    /// <summary>A file could not be read. It stays as it is.</summary>
    public bool IsIncomplete { get; private set; }

    private List<StoredRecord> Waiting => waiting ??= [.. paths.Where(Files.Exists).SelectMany(Read)];

    /// <summary>The oldest records of one stream; null when only those of the given streams are left.</summary>
    public PutRecords? Next(IReadOnlySet<StreamAddress> except) =>
        Waiting.Find(record => !except.Contains(record.Stream))?.Stream is { } stream
            ? new(stream, [.. Waiting.Where(record => record.Stream == stream).Take(PutRecords.MostRecords)])
            : null;

    public void Remove(IEnumerable<StoredRecord> accepted) => hasShrunk |= Waiting.RemoveAll(accepted.ToHashSet().Contains) > 0;

    /// <summary>
    /// Leaves what is still waiting in the first file and deletes the others. So a day of failed uploads doesn't leave
    /// thousands of files, which the volume rule would measure at every event.
    /// </summary>
    public void PutBack()
    {
        if (Waiting.Count > 0 && (hasShrunk || read.Count > 1))
        {
            using var rest = new MemoryStream();
            foreach (var record in Waiting)
                rest.Write(record.Line);
            Files.WriteBytes(read[0], rest.ToArray());
        }
        foreach (var path in read.Skip(Waiting.Count > 0 ? 1 : 0))
            Files.Delete(path);
    }

    private IEnumerable<StoredRecord> Read(string path)
    {
        try
        {
            var bytes = Files.ReadBytes(path);
            read.Add(path);
            return StoredRecord.ReadAll(bytes);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            IsIncomplete = true;
            Log.Warning($"Recorded events can't be read: {failure.Message}");
            return [];
        }
    }
}
