using System.Text;
using Hushery.Engine;
using Digest = System.Security.Cryptography.MD5;

/// <summary>Files and folders for any thread. What answers with a result tries three times, then logs and gives up.</summary>
[ScriptVisible]
public static partial class CFileManager
{
    public const uint c_fileBufferSize = 4 * 1024 * 1024;

    private const int Attempts = 3;
    private const string ReadFailed = "读取文件失败:";

    private static byte[]? s_fileBuffer;

    static CFileManager() => ProcessState.Register(() =>
    {
        (s_cachePath, s_ifsExtractPath, s_ifsExtractFolder) = (null, null, UsualExtractFolder);
        (s_fileBuffer, s_isFileBufferLocked) = (null, false);
    });

    /// <summary>Only advice: nothing refuses a second <see cref="LockFileBuffer"/>.</summary>
    public static bool s_isFileBufferLocked { get; private set; }

    public static bool IsFileExist(string? filePath) => File.Exists(filePath);

    public static bool IsDirectoryExist(string? directory) => Directory.Exists(directory);

    public static bool CreateDirectory(string directory) =>
        IsDirectoryExist(directory) || Try("创建目录失败:", directory, () => Directory.CreateDirectory(directory));

    public static bool DeleteDirectory(string directory) =>
        !IsDirectoryExist(directory) || Try("删除目录失败:", directory, () => Directory.Delete(directory, recursive: true));

    public static bool DeleteFile(string filePath) => !IsFileExist(filePath) || Try("删除文件失败:", filePath, () => File.Delete(filePath));

    public static void CopyFile(string srcFile, string desFile) => File.Copy(srcFile, desFile, overwrite: true);

    public static int GetFileLength(string filePath)
    {
        var length = 0;
        if (IsFileExist(filePath) && !Succeeds(() => (length = (int)new FileInfo(filePath).Length) >= 0, out var failure))
            Log.Info($"Get FileLength of {filePath} Error! Exception = {failure}");
        return length;
    }

    /// <summary>Null for a file that is missing, empty or unreadable.</summary>
    public static byte[]? ReadFile(string filePath)
    {
        byte[]? bytes = null;
        return IsFileExist(filePath) && TryUntil(ReadFailed, filePath, () => (bytes = File.ReadAllBytes(filePath)).Length > 0) ? bytes : null;
    }

    /// <summary>The number of bytes read; 0 also when they don't fit. The buffer's own length is the limit.</summary>
    public static int ReadFile(string filePath, byte[] buffer, uint bufferSize)
    {
        var count = 0;
        return IsFileExist(filePath) && TryUntil(ReadFailed, filePath, Read) ? count : 0;

        bool Read()
        {
            using var file = File.OpenRead(filePath);
            count = checked((int)file.Length);
            file.ReadExactly(buffer, 0, count);
            return count > 0;
        }
    }

    /// <summary>A file that came with the program. Raises when it can't be read.</summary>
    public static byte[] ReadRawFile(string filePath) => File.ReadAllBytes(CombinePath(GameUtility.ReadonlyPath, filePath));

    /// <summary>Empty for a missing file. Raises when it can't be read.</summary>
    public static string ReadFileString(string filePath) => IsFileExist(filePath) ? Files.ReadText(filePath) : "";

    /// <summary>Raises when it can't be written.</summary>
    public static void WriteFileString(string filePath, string? text) => Files.WriteText(filePath, text ?? "");

    public static bool WriteFile(string filePath, byte[] data) => Replace(filePath, () => File.WriteAllBytes(filePath, data));

    public static bool WriteFile(string filePath, byte[] data, int offset, int length) =>
        Replace(filePath, () => File.WriteAllBytes(filePath, data.AsSpan(offset, length)));

    public static bool ClearDirectory(string fullPath) => ClearDirectory(fullPath, [""], [""]);

    /// <summary>Deletes the folder's files and folders whose path contains one of their filters, until one can't be.</summary>
    public static bool ClearDirectory(string fullPath, string[]? fileFilters, string[]? folderFilters)
    {
        try
        {
            return (fileFilters == null || Matching(Directory.GetFiles(fullPath), fileFilters).All(DeleteFile))
                && (folderFilters == null || Matching(Directory.GetDirectories(fullPath), folderFilters).All(DeleteDirectory));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return false;
        }

        static IEnumerable<string> Matching(string[] paths, string[] filters) => paths.Where(path => filters.Any(path.Contains));
    }

    public static string GetMd5(byte[] data) => Convert.ToHexString(Digest.HashData(data));

    public static string GetStringMd5(string str) => GetMd5(Encoding.UTF8.GetBytes(str));

    /// <summary>Empty for a file that is missing, empty or unreadable.</summary>
    public static string GetFileMd5(string filePath) => ReadFile(filePath) is { } bytes ? GetMd5(bytes) : "";

    public static byte[] LockFileBuffer()
    {
        s_isFileBufferLocked = true;
        return s_fileBuffer ??= new byte[c_fileBufferSize];
    }

    public static void UnLockFileBuffer() => s_isFileBufferLocked = false;

    // A write that fails leaves neither half a file nor the old one.
    private static bool Replace(string path, Action write)
    {
        DeleteFile(path);
        if (Try("写入文件失败:", path, write))
            return true;

        DeleteFile(path);
        return false;
    }

    private static bool Try(string message, string path, Action attempt) => TryUntil(message, path, () =>
    {
        attempt();
        return true;
    });

    private static bool TryUntil(string message, string path, Func<bool> attempt)
    {
        if (Succeeds(attempt, out var failure))
            return true;

        Log.Error($"{message}{path}\n{failure}");
        return false;
    }

    private static bool Succeeds(Func<bool> attempt, out Exception? failure)
    {
        failure = null;
        for (var i = 0; i < Attempts; i++)
        {
            try
            {
                if (attempt())
                    return true;
            }
            catch (Exception e)
            {
                failure = e;
            }
        }

        return false;
    }
}
