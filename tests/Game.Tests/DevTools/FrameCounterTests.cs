/*
 * Checks the frame rate a counter reports when it is created late, and the reading of memory sizes
 * in whole MiB.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.DevTools;

public class FrameCounterTests : CoreTest
{
    [Fact]
    public void ALateCounterShowsTooLittleUntilItHasCaughtUp()
    {
        Loop.Step(10);
        var counter = EFPSCounter.Create(0.5f);
        Assert.Equal(60, counter.currentFPS);
        Count(frames: 10);
        // One frame over a period of 0.5 s reads as 2. The periods missed in the first 10 s are
        // worked off one a frame, so ten frames are not enough.
        Assert.Equal(2, counter.currentFPS);
        Count(frames: 80);
        Assert.Equal((32, 31.25f), (counter.currentFPS, counter.deltaTime));

        void Count(int frames)
        {
            for (var frame = 0; frame < frames; frame++)
            {
                Loop.Step(1 / 32f);
                counter.Update();
            }
        }
    }

    [Fact]
    public void MemoryIsToldInWholeMiB()
    {
        // One byte short of the next MiB is still cut down to 3072.
        Assert.Equal(3072, IGCTools.WholeMiB((3L << 30) + (1 << 20) - 1));
        var held = new byte[8 << 20];
        GC.Collect();
        Assert.All<IGCTools>([new GCNative(), new GCProfiler()], source => Assert.InRange(source.used_size, 8, source.heap_size));
        GC.KeepAlive(held);
    }
}
