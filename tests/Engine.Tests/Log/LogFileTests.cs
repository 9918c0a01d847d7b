/*
 * Checks the log file on a real disk, in a temporary folder: earlier lines, the change of files
 * between runs, the size limit and the access rights.
 */
namespace Hushery.Engine.Tests;

public sealed class LogFileTests : IDisposable
{
    private readonly TempFolder disk = new();

    public LogFileTests()
    {
        ProcessState.ClearAll();
        Log.ConsoleLevel = LogLevel.Exception;
    }

    public void Dispose()
    {
        ProcessState.ClearAll();
        disk.Dispose();
    }

    [Fact]
    public void TheRunBeforeIsKeptAndNoFileOutgrowsItsLimit()
    {
        Log.Warning("before the file, token=abc");
        // Opened and closed once as the run before. The next Open moves its file to log-old.txt,
        // with the warning that was logged before any file was open.
        LogFile.Open(disk.Path)!.Dispose();
        using (LogFile.Open(disk.Path))
        {
            // Seven million characters, to press against the limit; the last line must survive
            // whatever is dropped.
            for (var i = 0; i < 3500; i++)
                Log.Info(new string('-', 2000));
            Log.Error("the last words");
        }

        Assert.Matches(@"^[\d-]{10} [\d:.]{12} Warning: before the file, token=\*\*\*\n$", File.ReadAllText(disk["log-old.txt"]));
        Assert.InRange(Files.Size(disk["log.txt"]), LogFile.MostBytes / 4, LogFile.MostBytes);
        Assert.EndsWith(" Error: the last words", File.ReadLines(disk["log.txt"]).Last());
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(disk["log.txt"]));
    }
}
