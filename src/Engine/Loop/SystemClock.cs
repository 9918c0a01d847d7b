using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>The machine's own clocks.</summary>
public sealed partial class SystemClock : Clock
{
    private readonly long started = NanosecondsSinceBoot();

    public override double RealSeconds => (NanosecondsSinceBoot() - started) / 1e9;
    public override long UnixMilliseconds => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    public override long BootMilliseconds => NanosecondsSinceBoot() / 1_000_000;

    // Stopwatch stands still while a Linux machine or a Mac sleeps; this clock doesn't.
    private static unsafe long NanosecondsSinceBoot()
    {
        var sinceBoot = OperatingSystem.IsMacOS() ? 6 : 7;
        var time = stackalloc nint[2];
        return !OperatingSystem.IsWindows() && GetTime(sinceBoot, time) == 0
            ? time[0] * 1_000_000_000L + time[1]
            : (long)Stopwatch.GetElapsedTime(0).TotalNanoseconds;
    }

    // Seconds, then nanoseconds.
    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static unsafe partial int GetTime(int clock, nint* time);
}
