namespace Hushery.Packer;

/// <summary>Everything that is served, in memory until it is known to be sound.</summary>
internal sealed class ServedTree
{
    // Written first, so that the folder is known again after a run that was cut short.
    private const string Mark = ".packed";

    private readonly SortedDictionary<string, ServedFile> files = new(StringComparer.Ordinal);

    public static bool WriteIfChanged(string path, byte[] bytes)
    {
        var file = new FileInfo(path);
        if (file.Exists && file.Length == bytes.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
            return false;
        file.Directory!.Create();
        File.WriteAllBytes(path, bytes);
        return true;
    }

    public void Add(params IEnumerable<ServedFile> more)
    {
        foreach (var file in more)
            files.Add(file.Path, file);
    }

    /// <summary>Makes the folder hold this tree and nothing else, touching only what differs. Answers a line for each change.</summary>
    public List<string> WriteTo(string folder, ServedVersions versions)
    {
        Claim(folder);
        var changes = new List<string>();
        RemoveOthers(new DirectoryInfo(folder), "", changes);
        foreach (var file in files.Values)
            if (WriteIfChanged(Path.Combine(folder, file.Path), file.Bytes))
                changes.Add($"wrote {file}");

        // Last: clients are sent to the files that it names.
        var versionsFile = Path.Combine(folder, ServedVersions.FileName);
        changes.AddRange(versions.ChangesSince(versionsFile));
        WriteIfChanged(versionsFile, versions.ToBytes());
        return changes;
    }

    private static void Claim(string folder)
    {
        var mark = Path.Combine(folder, Mark);
        if (Directory.Exists(folder) && !File.Exists(mark) && Directory.EnumerateFileSystemEntries(folder).Any())
            throw new PackException(new Mistake(folder, 0, "this folder is neither empty nor the packer's own; packing would delete what it holds"));
        WriteIfChanged(mark, "The packer owns this folder and deletes whatever it did not put here.\n"u8.ToArray());
    }

    private void RemoveOthers(DirectoryInfo folder, string prefix, List<string> changes)
    {
        foreach (var entry in folder.GetFileSystemInfos().OrderBy(entry => entry.Name, StringComparer.Ordinal))
        {
            var path = prefix + entry.Name;
            // What a link leads to is not ours.
            if (entry is DirectoryInfo { LinkTarget: null } below)
            {
                RemoveOthers(below, path + "/", changes);
                if (!below.EnumerateFileSystemInfos().Any())
                    below.Delete();
            }
            else if (path is not (Mark or ServedVersions.FileName) && !files.ContainsKey(path))
            {
                entry.Delete();
                changes.Add($"removed {path}");
            }
        }
    }
}
