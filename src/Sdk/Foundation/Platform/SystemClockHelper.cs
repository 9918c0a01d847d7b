using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public interface ISystemClockHelper
{
    long CurrentTimeMillis();

    long ElapsedRealtime();
}

public static class SystemClockHelper
{
    private static readonly ProcessWide<ISystemClockHelper?> platform = new(() => new DesktopPlatform());

    public static ISystemClockHelper? Platform { get => platform.Value; set => platform.Value = value; }

    /// <summary>The device's clock in Unix milliseconds.</summary>
    public static long CurrentTimeMillis() => Platform?.CurrentTimeMillis() ?? 0;

    /// <summary>Milliseconds that only ever grow, sleep included.</summary>
    public static long ElapsedRealtime() => Platform?.ElapsedRealtime() ?? 0;
}
