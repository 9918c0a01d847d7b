using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public static class SystemClockHelper
{
    /// <summary>The device's clock in Unix milliseconds.</summary>
    public static long CurrentTimeMillis() => Time.UnixMilliseconds;

    /// <summary>Milliseconds that only ever grow, sleep included.</summary>
    public static long ElapsedRealtime() => Time.BootMilliseconds;
}
