using System.Globalization;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The records that wait in one folder, in numbered files of which only the newest is open. Main thread only; nothing raises.</summary>
internal sealed class RecordStore : IDisposable
{
    /// <summary>A file ends before it passes this. So a full folder loses little at a time, and no request comes near the service's 4 MiB.</summary>
    public const long FileSize = 1 << 20;

    private const long FolderSize = 16 * FileSize;
    private const string Ending = ".records";

    private readonly string folder;
    private readonly List<RecordFile> files = [];
    private FileStream? open;
    private long lastNumber;

    public RecordStore(string folder)
    {
        this.folder = folder;
        try
        {
            if (Directory.Exists(folder))
                FindFiles();
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
            Log.Warning($"The events in {folder} can't be listed: {failure.Message}");
        }
    }

    /// <summary>The record is the system's when this returns, so a killed process doesn't lose it.</summary>
    public void Write(StreamAddress stream, string text)
    {
        var record = StoredRecord.Of(stream, text);
        if (record.Data.Length > PutRecords.LargestRecord)
        {
            Log.Warning($"An event of {record.Data.Length} bytes is too large to be recorded.");
            return;
        }
        try
        {
            if (open != null && files[^1].Size + record.Line.Length > FileSize)
                CloseFile();
            MakeRoom(record.Line.Length);
            open ??= BeginFile();
            files[^1].Size += record.Line.Length;
            open.Write(record.Line);
        }
        catch (Exception failure) when (IsOfDisk(failure))
        {
            // What is torn stays the last line of its file.
            CloseFile();
            Log.Warning($"An event can't be recorded: {failure.Message}");
        }
    }

    /// <summary>Closes the open file and gives all, oldest first. The next record begins a new one.</summary>
    public RecordFile[] TakeStock()
    {
        CloseFile();
        files.RemoveAll(file => file.Size == 0);
        return [.. files];
    }

    public void Dispose() => CloseFile();

    private static bool IsOfDisk(Exception failure) => failure is IOException or UnauthorizedAccessException;

    private void FindFiles()
    {
        foreach (var path in Directory.GetFiles(folder, "*" + Ending).Order(StringComparer.Ordinal))
        {
            if (!long.TryParse(Path.GetFileNameWithoutExtension(path), NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                continue;
            lastNumber = Math.Max(lastNumber, number);
            if (Files.Size(path) is > 0 and var size)
                files.Add(new(path, size));
            else
                File.Delete(path);
        }
    }

    private FileStream BeginFile()
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, $"{++lastNumber:D10}{Ending}");
        var stream = new FileStream(path, FileMode.CreateNew, FileAccess.Write, FileShare.Read | FileShare.Delete, bufferSize: 0);
        files.Add(new(path, 0));
        return stream;
    }

    private void CloseFile()
    {
        open?.Dispose();
        open = null;
    }

    private void MakeRoom(int needed)
    {
        while (files.Sum(file => file.Size) + needed > FolderSize && files.Find(file => file is { IsInUse: false, Size: > 0 }) is { } oldest)
        {
            Files.Delete(oldest.Path);
            oldest.Size = 0;
            files.Remove(oldest);
            Log.Warning($"Too many events wait in {folder}: the oldest are dropped.");
        }
    }
}
