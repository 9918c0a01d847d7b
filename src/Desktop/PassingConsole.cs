using System.Runtime.InteropServices;

namespace Hushery.Desktop;

/// <summary>The console that Windows opens for a program started by a double click, and closes with it before anybody can read.</summary>
internal static unsafe partial class PassingConsole
{
    public static bool IsUsed
    {
        get
        {
            uint process;
            return OperatingSystem.IsWindows() && !Console.IsErrorRedirected && CountPrograms(&process, 1) == 1;
        }
    }

    [LibraryImport("kernel32", EntryPoint = "GetConsoleProcessList")]
    private static partial uint CountPrograms(uint* processes, uint room);
}
