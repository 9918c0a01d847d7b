/*
 * Covers the ways to run code later: named repeats and waits, timers in seconds, nested routines
 * in milliseconds and a background worker. Most tests count into the shared calls field, and
 * additions of 100 mark either a handler that must not run or a separate one-time call. Time moves
 * just by the explicit steps.
 */
using System.Collections;
using Hushery.Engine;

namespace Hushery.Game.Tests.Core;

public class RoutineTests : CoreTest
{
    private int calls;

    [Fact]
    public void ANameIsFreeAgainWhenItsRunIsOver()
    {
        var tool = StartRoutineTool.Instance;

        tool.RepeatDo(() => calls++, 0, 1, "x"); // over before the call returns
        tool.RepeatDo(() => calls++, 3, 1, "x");
        // The name is still taken, so this repeat is ignored and its 100 never shows up.
        tool.RepeatDo(() => calls += 100, 3, 1, "x");
        Assert.Equal(1, calls);
        Loop.Step(1);
        Loop.Step(1);
        Assert.Equal(3, calls);
        // After its third call the repeat still waits out its second and holds the name, so this
        // request is dropped as well. The step below sets the name free.
        tool.WaitToDo(() => calls += 100, 0, "x");
        Loop.Step(1);
        Assert.Equal(3, calls);

        tool.WaitToDo(() => calls++, 0.5f, "x");
        tool.StopRunningRoutine("x");
        Loop.Step(1);
        Assert.Equal(3, calls);
    }

    /// <summary>
    /// With 1, the handover happens inside the first RepeatDo, before it has returned; with 2, it
    /// happens during a frame.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ARepeatMayHandItsNameOn(int atCall)
    {
        var (tool, first) = (StartRoutineTool.Instance, 0);
        tool.RepeatDo(() =>
        {
            if (++first < atCall)
                return;
            tool.StopRunningRoutine("x");
            tool.RepeatDo(() => calls++, -1, 1, "x");
        }, -1, 1, "x");
        for (var i = 0; i < atCall; i++)
            Loop.Step(1);

        // This stop has to reach the second run. If the ending first run had cleared the name,
        // calls would go on to 3.
        tool.StopRunningRoutine("x");
        Loop.Step(1);
        Assert.Equal((atCall, 2), (first, calls));
    }

    [Fact]
    public void TimersInSecondsCarryTheExcessOver()
    {
        var manager = UpdateManager.GetInstance();
        manager.AddTimerHandler(() => calls++, 1, -1);
        manager.DelayCall(arg => calls += (int)arg!, 1.4f, 100);

        // The steps add up to 0.7, 1.4, 2.1, 2.8 and 3.5 s. The one-second timer passes a whole
        // second in steps 2, 3 and 5, which needs the excess kept, and the single call adds 100 at
        // 1.4.
        int[] expected = [0, 101, 102, 102, 103];
        Assert.Equal(expected, expected.Select(_ =>
        {
            manager.Update(0.7f);
            return calls;
        }));
    }

    [Fact]
    public void ANestedRoutineWaitsInMilliseconds()
    {
        CRoutineManager.Instance.StartRoutine(Outer());

        // The nested one starts a step later, then waits until 100 ms are over.
        for (var i = 0; i < 8; i++)
            CRoutineManager.Instance.UpdateLogic(16);
        // Six waiting steps make 96 ms, which is too short; the seventh makes 112 and ends the
        // wait.
        Assert.Equal(1, calls);
        CRoutineManager.Instance.UpdateLogic(16);
        Assert.Equal(2, calls);

        IEnumerator Outer()
        {
            yield return Inner();
        }

        IEnumerator Inner()
        {
            calls++;
            yield return new CWaitForMillSeconds(100);
            calls++;
        }
    }

    [Fact]
    public void BackgroundItemsRunOnceEachPastAFailingOne()
    {
        var worker = Framework.CSingleton<BackgroundWorker>.Instance;
        using var done = new CountdownEvent(20);
        for (var i = 0; i < 20; i++)
        {
            worker.AddBackgroudOperation(() => throw new InvalidOperationException());
            worker.AddBackgroudOperation(() => done.Signal());
        }

        // The count reaches zero just if the worker survives the failing item queued before each
        // signal.
        Assert.True(done.Wait(Patience.Time));
        BackgroundWorker.DestroyInstance();
    }
}
