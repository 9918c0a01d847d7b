using System.Diagnostics;
using System.Globalization;

namespace Hushery.Engine;

/// <summary>The machine's own clocks.</summary>
public sealed class SystemClock : Clock
{
    private readonly long started = Stopwatch.GetTimestamp();

    public override double RealSeconds => Stopwatch.GetElapsedTime(started).TotalSeconds;
    public override long UnixMilliseconds => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
    public override long BootMilliseconds => OperatingSystem.IsLinux() ? LinuxUptime() : Environment.TickCount64;

    // Stopwatch and TickCount64 stand still while a Linux machine sleeps; this file's clock doesn't.
    private static long LinuxUptime()
    {
        try
        {
            var text = File.ReadAllText("/proc/uptime");
            return (long)(double.Parse(text.AsSpan(0, text.IndexOf(' ')), CultureInfo.InvariantCulture) * 1000);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or ArgumentException)
        {
            return Environment.TickCount64;
        }
    }
}
