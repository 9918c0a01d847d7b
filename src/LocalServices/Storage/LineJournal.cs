namespace Hushery.LocalServices;

/// <summary>Lines that nobody reads back but a test or a developer. A full file takes the place of the older one, "name-old.jsonl".</summary>
internal sealed class LineJournal(string path, long mostBytes)
{
    private readonly string olderPath = Path.ChangeExtension(path, null) + "-old" + Path.GetExtension(path);
    private readonly Lock gate = new();

    /// <summary>Oldest first.</summary>
    public string[] Lines
    {
        get
        {
            lock (gate)
                return [.. new[] { olderPath, path }.Where(File.Exists).SelectMany(File.ReadLines)];
        }
    }

    public void Append(IEnumerable<string> lines)
    {
        lock (gate)
        {
            if (new FileInfo(path) is { Exists: true } file && file.Length >= mostBytes)
                file.MoveTo(olderPath, overwrite: true);
            // They name the device, whose id lets a guest in.
            using var text = new StreamWriter(PrivateFile.Open(path, FileMode.Append));
            foreach (var line in lines)
                text.Write(line + "\n");
        }
    }
}
