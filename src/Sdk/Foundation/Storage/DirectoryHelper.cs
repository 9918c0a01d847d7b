namespace Trelvan.SDK.Foundation;

/// <summary>Folder work of the log upload. Runs on worker threads.</summary>
public static class DirectoryHelper
{
    /// <summary>Copies the matching files that lie directly in the source folder.</summary>
    public static bool CopyFolder(string sourceDir, string destDir, string searchPattern)
    {
        try
        {
            Directory.CreateDirectory(destDir);
            foreach (var file in Directory.GetFiles(sourceDir, searchPattern))
                File.Copy(file, Path.Join(destDir, Path.GetFileName(file)), overwrite: true);
            return true;
        }
        catch (Exception e)
        {
            UniformLoggerForNotMainThread.Exception("DirectoryHelper", $"Can't copy {searchPattern} from {sourceDir} to {destDir}.", e);
            return false;
        }
    }

    public static bool ContainFiles(string dir, string searchPattern) =>
        Directory.Exists(dir) && Directory.EnumerateFiles(dir, searchPattern).Any();
}
