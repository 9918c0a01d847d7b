/*
 * Checks both directions of handing work between threads: posts that run on the main loop, at once
 * or after a delay, and background actions of which at most eight run together. Loop.Step stands
 * for a frame and runs what is due.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class LoomUtilTests : CoreTest
{
    private readonly List<object?> ran = [];

    public LoomUtilTests() => LoomUtil.Initialize();

    [Fact]
    public void PostsOfAWorkerRunInOrderInTheNextFrame()
    {
        var worker = new Thread(() =>
        {
            // Posted first but run after 1 and 2: a negative delay is due in the same frame, yet
            // comes behind the posts without a delay.
            LoomUtil.QueueOnMainThread(ran.Add, 3, -1);
            LoomUtil.QueueOnMainThread(ran.Add, 1);
            // A post made while the queue is being worked off waits for the following frame.
            LoomUtil.QueueOnMainThread(_ => LoomUtil.QueueOnMainThread(ran.Add, 4), null);
            LoomUtil.QueueOnMainThread(_ => throw new InvalidOperationException(), null);
            LoomUtil.QueueOnMainThread(ran.Add, 2);
        });
        worker.Start();
        worker.Join();

        Loop.Step(0.016f);
        Assert.Equal([1, 2, 3], ran);
        Loop.Step(0.016f);
        Assert.Equal([1, 2, 3, 4], ran);
    }

    [Fact]
    public void ADelayIsKept()
    {
        LoomUtil.QueueOnMainThread(ran.Add, "late", 2.5f);

        // 2.25 and 0.25 are exact in binary, so the sum meets 2.5 without a rounding error.
        Loop.Step(2.25f);
        Assert.Empty(ran);
        Loop.Step(0.25f);
        Assert.Equal(["late"], ran);
    }

    [Fact]
    public void PostsAfterTheShutDownAreDropped()
    {
        Loop.Quit();
        Loop.Step(0.016f);

        LoomUtil.QueueOnMainThread(ran.Add, 1);

        Assert.Null(LoomUtil.Current);
    }

    [Fact]
    public void ANinthBackgroundActionWaitsForAFreeThread()
    {
        using var release = new SemaphoreSlim(0);
        using var ninth = new ManualResetEventSlim();
        // Eight actions block on the semaphore and take up the free places.
        for (var i = 0; i < 8; i++)
            LoomUtil.RunAsync(release.Wait);

        // RunAsync may block its caller while no place is free, so the ninth call gets a thread of
        // its own.
        var caller = new Thread(() => LoomUtil.RunAsync(ninth.Set));
        caller.Start();
        Assert.False(ninth.Wait(100));
        release.Release();
        Assert.True(ninth.Wait(Patience.Time));

        release.Release(7);
        caller.Join();
    }

    [Fact]
    public void AnEmptyQueueAllocatesNothing() => Assert.Equal(0, Allocations.Of(() => Loop.Step(0.016f)));
}
