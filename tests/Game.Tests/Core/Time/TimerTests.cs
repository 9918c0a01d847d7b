/*
 * Checks the frame-driven timers: when they fire, what their handlers may do during a pass, and
 * what callers can learn through a sequence number. Handlers note their number in the shared fired
 * list, so its content shows both who fired and in which order.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.Core;

public class TimerTests : CoreTest
{
    private readonly List<int> fired = [];

    private static CTimerManager Timers => CTimerManager.Instance;

    private static void Frame(float seconds)
    {
        // The step sets the length of the frame, which Update then adds to the timers, so this
        // order matters.
        Loop.Step(seconds);
        Timers.Update();
    }

    /// <summary>
    /// A loop count of 0 or below repeats without end. The excess of a period is dropped: with
    /// frames of 16 ms a 17 ms timer fires at 32, starts again from 0 and fires in the fourth
    /// frame; carrying 15 ms over would give three fires.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0.016f, 5, 1)]
    [InlineData(1000, 3, 1f, 9, 3)]
    [InlineData(1000, 0, 1f, 9, 9)]
    [InlineData(1000, -1, 1f, 9, 9)]
    [InlineData(1000, 0, 2.5f, 2, 2)] // one fire a frame, however long it is
    [InlineData(17, 0, 0.0169f, 4, 2)] // 16.9 ms count as 16
    public void FiresByPeriodAndLoops(int time, int loop, float frame, int frames, int expected)
    {
        var sequence = Timers.AddTimer(time, loop, fired.Add);

        for (var i = 0; i < frames; i++)
            Frame(frame);

        Assert.Equal(Enumerable.Repeat(sequence, expected), fired);
    }

    [Fact]
    public void HandlersMayFailAddAndRemove()
    {
        var log = new LogLines();
        Log.AddSink(log);
        Timers.AddTimer(0, 1, sequence =>
        {
            fired.Add(sequence);
            throw new InvalidOperationException();
        });
        // This handler has number 2 and the timer it adds gets 3, hence the expected 1 and 3.
        Timers.AddTimer(0, 1, _ => Timers.AddTimer(0, 1, fired.Add));
        Frame(0.016f);
        Assert.Equal([1, 3], fired); // added by a handler, still in the same pass
        Assert.Contains(nameof(InvalidOperationException), log.ToString());

        // Clearing the list in the middle of a pass must also keep the timer behind this one from
        // firing.
        Timers.AddTimer(0, 0, _ => Timers.RemoveAllTimer());
        Timers.AddTimer(0, 0, fired.Add);
        Frame(0.016f);
        Frame(0.016f);
        Assert.Equal([1, 3], fired);
    }

    [Fact]
    public void CallersHoldOnlyNumbers()
    {
        var sequence = Timers.AddTimer(2500, 0, fired.Add);
        Frame(0.501f);

        // The time run is in milliseconds, the time left in whole seconds: 2500 - 501 = 1999 ms
        // gives 1.
        Assert.Equal((501, 1), (Timers.GetTimerCurrent(sequence), Timers.GetLeftTime(sequence)));
        Timers.ResetTimerTotalTime(sequence, 2500);
        Assert.Equal(501, Timers.GetTimerCurrent(sequence));
        Assert.Equal((-1, -1), (Timers.GetTimerCurrent(99), Timers.GetLeftTime(99)));

        // The caller's number is set to 0, so it cannot be used for the removed timer again.
        Timers.RemoveTimerSafely(ref sequence);
        Frame(3);
        Assert.Equal(0, sequence);
        Assert.Empty(fired);
    }

    [Fact]
    public void WaitingTimersAllocateNothing()
    {
        // The period is too long to come due, which leaves the cost of waiting alone to be
        // measured.
        for (var i = 0; i < 100; i++)
            Timers.AddTimer(int.MaxValue, 0, fired.Add);

        Assert.Equal(0, Allocations.Of(Timers.Update));
    }
}
