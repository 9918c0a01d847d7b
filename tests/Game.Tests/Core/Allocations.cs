namespace Hushery.Game.Tests.Core;

internal static class Allocations
{
    /// <summary>Bytes that a thousand calls allocate after a warm-up.</summary>
    public static long Of(Action call)
    {
        for (var i = 0; i < 100; i++)
            call();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            call();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
