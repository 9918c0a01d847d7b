using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>The machine's own clocks.</summary>
public sealed partial class SystemClock : Clock
{
    private readonly long started = Stopwatch.GetTimestamp();

    public override double RealSeconds => Stopwatch.GetElapsedTime(started).TotalSeconds;
    public override long UnixMilliseconds => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    public override long BootMilliseconds => OperatingSystem.IsLinux() ? LinuxUptime() : Environment.TickCount64;

    // Stopwatch and TickCount64 stand still while a Linux machine sleeps; this clock doesn't.
    private static unsafe long LinuxUptime()
    {
        const int sinceBoot = 7;
        var time = stackalloc nint[2];
        return GetTime(sinceBoot, time) == 0 ? time[0] * 1000 + time[1] / 1_000_000 : Environment.TickCount64;
    }

    // Seconds, then nanoseconds.
    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static unsafe partial int GetTime(int clock, nint* time);
}
