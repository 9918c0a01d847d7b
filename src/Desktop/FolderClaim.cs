namespace Hushery.Desktop;

/// <summary>
/// Keeps other programs off a data folder: each holds in memory what it read at its start, and would undo the other's changes.
/// </summary>
internal static class FolderClaim
{
    private const string FileName = "in-use";

    // How the systems say that another program holds the file.
    private const int HeldOnLinux = 11, HeldOnMac = 35, HeldOnWindows = unchecked((int)0x80070020);

    /// <summary>Holds the folder, which is made if need be, until the result is disposed or the program ends.</summary>
    public static IDisposable Take(string folder)
    {
        Directory.CreateDirectory(folder);
        try
        {
            return new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException exception) when (exception.HResult is HeldOnLinux or HeldOnMac or HeldOnWindows)
        {
            throw new StartException($"Hushery is already running with the data in {folder}.");
        }
    }
}
