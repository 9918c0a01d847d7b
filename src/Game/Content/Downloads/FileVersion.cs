using Hushery.Engine;

/// <summary>The text beside a downloaded file that tells its version. A file without one is fetched when it is next asked for.</summary>
internal static class FileVersion
{
    public static string PathFor(string file) => file + ".txt";

    public static string Of(string file)
    {
        try
        {
            return CFileManager.ReadFileString(PathFor(file));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>On a full disk the file is of use all the same.</summary>
    public static void Keep(string file, string? version)
    {
        try
        {
            CFileManager.WriteFileString(PathFor(file), version);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The version of '{file}' can't be kept: {e.Message}");
        }
    }

    // Deleted, as even an empty text needs room on the disk.
    public static void Forget(string file) => CFileManager.DeleteFile(PathFor(file));
}
