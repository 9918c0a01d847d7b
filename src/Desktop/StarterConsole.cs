using System.Runtime.InteropServices;

namespace Hushery.Desktop;

/// <summary>On Windows a program with a window has no console of its own. It writes to the one that it was started from.</summary>
internal static partial class StarterConsole
{
    private const int Parent = -1, Output = -11, Error = -12, File = 1, Pipe = 3;

    /// <summary>Must come before the first line is written.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows())
            return;
        nint output = Find(Output), error = Find(Error);
        Attach(Parent);
        Keep(Output, output);
        Keep(Error, error);
    }

    // Joining turns to the console also what was sent to a file or another program.
    private static void Keep(int stream, nint target)
    {
        if (TypeOf(target) is File or Pipe)
            Send(stream, target);
    }

    [LibraryImport("kernel32", EntryPoint = "AttachConsole")]
    private static partial int Attach(int process);

    [LibraryImport("kernel32", EntryPoint = "GetStdHandle")]
    private static partial nint Find(int stream);

    [LibraryImport("kernel32", EntryPoint = "SetStdHandle")]
    private static partial int Send(int stream, nint target);

    [LibraryImport("kernel32", EntryPoint = "GetFileType")]
    private static partial int TypeOf(nint target);
}
