using System.Text;

namespace Hushery.Engine;

/// <summary>Whole files. Text is UTF-8 without a byte-order mark; a reader never sees a half-written file.</summary>
public static class Files
{
    private const string UnfinishedEnding = ".unfinished";

    private static readonly UTF8Encoding utf8 = new(encoderShouldEmitUTF8Identifier: false);

    public static bool Exists(string path) => File.Exists(path);

    /// <summary>The size in bytes, 0 for a missing file.</summary>
    public static long Size(string path)
    {
        var file = new FileInfo(path);
        return file.Exists ? file.Length : 0;
    }

    public static string ReadText(string path) => File.ReadAllText(path, utf8);

    /// <summary>The text that these bytes of a file hold, without a byte-order mark.</summary>
    internal static string ToText(ReadOnlySpan<byte> bytes) => utf8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[3..] : bytes);

    public static byte[] ReadBytes(string path) => File.ReadAllBytes(path);

    public static void WriteText(string path, string text) => WriteBytes(path, utf8.GetBytes(text));

    /// <summary>Writes beside the target, then replaces it. Missing folders are made.</summary>
    public static void WriteBytes(string path, ReadOnlySpan<byte> bytes) => Replace(path, bytes, isPrivate: false);

    /// <summary>Removes, below a folder, what a killed process was writing. Only while nobody writes there.</summary>
    public static void RemoveUnfinished(string folder)
    {
        try
        {
            foreach (var file in Directory.GetFiles(folder, "*" + UnfinishedEnding, new EnumerationOptions { RecurseSubdirectories = true }))
                File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Unfinished files in {folder} can't be removed: {e.Message}");
        }
    }

    /// <summary>Deletes a file; a missing one is no error.</summary>
    public static void Delete(string path)
    {
        if (File.Exists(path))
            File.Delete(path);
    }

    public static void CreateFolder(string path) => Directory.CreateDirectory(path);

    /// <summary>Makes a folder that only its owner can enter. One that exists becomes so.</summary>
    public static DirectoryInfo CreatePrivateFolder(string path)
    {
        // On Windows the user's own folders keep others out.
        if (OperatingSystem.IsWindows())
            return Directory.CreateDirectory(path);
        const UnixFileMode mine = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        var folder = Directory.CreateDirectory(path, mine);
        folder.UnixFileMode = mine;
        return folder;
    }

    /// <summary>The full path of a name that came from outside, or null, with a log line, when it leads out of the folder.</summary>
    public static string? Resolve(string folder, string outsideName)
    {
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
        if (!outsideName.Contains('\0'))
        {
            var path = Path.GetFullPath(Path.Join(root, outsideName));
            if (path == root || path.StartsWith(Path.EndsInDirectorySeparator(root) ? root : root + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                return path;
        }
        Log.Warning($"Refused the path '{outsideName}': it leads out of '{folder}'.");
        return null;
    }

    /// <summary>Opens a file for reading and writing. A missing one is made, with its folders, and only its owner can read it.</summary>
    public static FileStream OpenPrivate(string path)
    {
        CreateFolder(Path.GetDirectoryName(path)!);
        return Open(path, FileMode.OpenOrCreate, isPrivate: true);
    }

    /// <summary>Writes a file that only its owner can read.</summary>
    internal static void WritePrivateText(string path, string text) => Replace(path, utf8.GetBytes(text), isPrivate: true);

    /// <summary>Makes a file that must not exist yet. Writes go straight to the system.</summary>
    internal static FileStream CreateNew(string path, bool isPrivate) => Open(path, FileMode.CreateNew, isPrivate);

    private static FileStream Open(string path, FileMode mode, bool isPrivate)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.ReadWrite, BufferSize = 0 };
        // On Windows the user's own folders keep others out.
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new FileStream(path, options);
    }

    private static void Replace(string path, ReadOnlySpan<byte> bytes, bool isPrivate)
    {
        path = Path.GetFullPath(path);
        CreateFolder(Path.GetDirectoryName(path)!);
        var fresh = $"{path}.{Path.GetRandomFileName()}{UnfinishedEnding}";
        try
        {
            using (var file = CreateNew(fresh, isPrivate))
            {
                file.Write(bytes);
                // Or a power cut could leave an empty file under the good name.
                file.Flush(flushToDisk: true);
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
    }
}
