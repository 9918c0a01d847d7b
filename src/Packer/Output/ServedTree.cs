using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>The folder of everything that is served. What is new waits in a corner of it until all is known to be sound.</summary>
internal sealed class ServedTree : IDisposable
{
    private const string Mark = ".packed", Corner = ".new";

    // How the systems say that another program holds a file.
    private const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020);

    // Another run may have been stopped in its midst, and never end.
    private const int LongestWait = 5 * 60 * 1000;

    // Another build of the packer may find faults that this one lets pass.
    private static readonly string markText =
        $"The packer owns this folder and deletes whatever it did not put here.\nChecked by {typeof(ServedTree).Module.ModuleVersionId} {typeof(Texture).Module.ModuleVersionId}\n";

    private readonly string folder;
    private readonly FileStream mark;
    private readonly bool isChecked;
    // Where case doesn't count, a renamed file is also found by its new name, and would then be removed by its old one.
    private readonly HashSet<string> served;
    private readonly ConcurrentDictionary<string, ServedFile> files = [];

    /// <summary>Waits for whoever else is packing into the folder.</summary>
    public ServedTree(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        // In this order: another run that is just beginning makes the mark before all else.
        if (Directory.EnumerateFileSystemEntries(folder).Any() && !File.Exists(In(Mark)))
            throw new PackException(new Mistake(folder, 0, "this folder is neither empty nor the packer's own; packing would delete what it holds"));
        mark = Hold(In(Mark));
        isChecked = new StreamReader(mark).ReadToEnd() == markText;
        // Until this run ends well, nobody has checked all that it leaves.
        if (!isChecked)
            mark.SetLength(0);
        // A run that was killed leaves its corner.
        RemoveCorner();
        served = [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(folder, path).Replace(Path.DirectorySeparatorChar, '/'))];
    }

    public static void WriteIfChanged(string path, byte[] bytes)
    {
        if (!Holds(path, DigestOf(bytes)))
            Files.WriteBytes(path, bytes);
    }

    /// <summary>Any thread may add a file.</summary>
    public ServedFile Add(string path, ReadOnlySpan<byte> bytes, string? title = null)
    {
        var digest = DigestOf(bytes);
        var isServed = served.Contains(path) && Holds(In(path), digest);
        if (!isServed)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(Corner, path))!);
            File.WriteAllBytes(In(Corner, path), bytes);
        }
        return files[path] = new ServedFile(path, digest, title, isServed && isChecked);
    }

    /// <summary>Makes the folder hold what was added and nothing else, touching only what differs. Answers a line for each change.</summary>
    public List<string> Publish(ServedVersions versions)
    {
        var changes = new List<string>();
        // Where case doesn't count, a renamed file would lie under its old name, and go with it.
        if (File.Exists(In(Mark.ToUpperInvariant())))
            RemoveOthers(new DirectoryInfo(folder), "", changes);
        foreach (var file in files.Values.Where(file => File.Exists(In(Corner, file.Path))).OrderBy(file => file.Path, StringComparer.Ordinal))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(In(file.Path))!);
            File.Move(In(Corner, file.Path), In(file.Path), overwrite: true);
            changes.Add($"wrote {file}");
        }

        // Clients are sent to the files that it names: the new ones stand already, and the old ones still do.
        changes.AddRange(versions.ChangesSince(In(ServedVersions.FileName)));
        WriteIfChanged(In(ServedVersions.FileName), versions.ToBytes());
        RemoveOthers(new DirectoryInfo(folder), "", changes);
        if (!isChecked)
            mark.Write(Encoding.UTF8.GetBytes(markText));
        return changes;
    }

    public void Dispose()
    {
        RemoveCorner();
        mark.Dispose();
    }

    private static FileStream Hold(string path)
    {
        var begun = Environment.TickCount64;
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException e) when (e.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows && Environment.TickCount64 - begun < LongestWait)
            {
                Thread.Sleep(50);
            }
        }
    }

    private static string DigestOf(ReadOnlySpan<byte> bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private static bool Holds(string path, string digest)
    {
        if (!File.Exists(path))
            return false;
        using var file = File.OpenRead(path);
        return Convert.ToHexString(SHA256.HashData(file)) == digest;
    }

    private void RemoveCorner()
    {
        if (Directory.Exists(In(Corner)))
            Directory.Delete(In(Corner), recursive: true);
    }

    private string In(params ReadOnlySpan<string> steps) => Path.Combine([folder, .. steps]);

    private void RemoveOthers(DirectoryInfo folder, string prefix, List<string> changes)
    {
        foreach (var entry in folder.GetFileSystemInfos().OrderBy(entry => entry.Name, StringComparer.Ordinal))
        {
            var path = prefix + entry.Name;
            if (path is Mark or Corner or ServedVersions.FileName)
                continue;
            // What a link leads to is not ours.
            if (entry is DirectoryInfo { LinkTarget: null } below)
            {
                RemoveOthers(below, path + "/", changes);
                if (!below.EnumerateFileSystemInfos().Any())
                    below.Delete();
            }
            else if (!files.ContainsKey(path))
            {
                entry.Delete();
                changes.Add($"removed {path}");
            }
        }
    }
}
