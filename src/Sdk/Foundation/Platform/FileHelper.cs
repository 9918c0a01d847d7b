using System.IO.Enumeration;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class FileHelper
{
    /// <summary>The size of a file, or of all files below a folder; 0 when it is missing.</summary>
    public static long GetFileSize(string fileAbsolutePath)
    {
        if (!Directory.Exists(fileAbsolutePath)) return Files.Size(fileAbsolutePath);
        try
        {
            // Other threads delete files meanwhile. An entry of the listing then has the length 0, where a FileInfo would raise.
            return new FileSystemEnumerable<long>(fileAbsolutePath, (ref entry) => entry.IsDirectory ? 0 : entry.Length,
                new EnumerationOptions { RecurseSubdirectories = true, AttributesToSkip = 0 }).Sum();
        }
        catch (IOException)
        {
            return 0;
        }
    }
}
