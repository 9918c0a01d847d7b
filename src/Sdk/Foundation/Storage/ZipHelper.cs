/*
 * Packs a file or folder into a new zip and reports failure as false, with a log entry, instead of
 * raising.
 */
using System.IO.Compression;

namespace Trelvan.SDK.Foundation;

public static class ZipHelper
{
    /// <summary>Packs a file, or every file below a folder, each under its bare name.</summary>
    public static bool CreateZip(string sourceFilePath, string destinationZipFilePath)
    {
        try
        {
            // File.Create empties an existing archive. Disposal writes the zip's directory before
            // the method returns, so a failure there still ends in the catch.
            using var zip = new ZipArchive(File.Create(destinationZipFilePath), ZipArchiveMode.Create);
            // A path that is no folder counts as a file; if it does not exist, adding it raises
            // and the result is false.
            var files = Directory.Exists(sourceFilePath)
                ? Directory.GetFiles(sourceFilePath, "*", SearchOption.AllDirectories)
                : [sourceFilePath];
            foreach (var file in files) zip.CreateEntryFromFile(file, Path.GetFileName(file), CompressionLevel.SmallestSize);
            return true;
        }
        catch (Exception e)
        {
            UniformLoggerForNotMainThread.Exception("ZipHelper", $"Can't pack {sourceFilePath}.", e);
            return false;
        }
    }
}
