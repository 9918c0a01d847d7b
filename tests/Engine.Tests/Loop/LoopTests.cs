/*
 * Checks the order of work in a frame and the life of routines, delayed calls and messages. Each
 * test starts work on one owner component, moves time on with Loop.Step, and compares what was
 * written into lines or by the Recorder. Routines are plain iterators; Note is the usual one,
 * which waits for something and then writes a word.
 */
using System.Collections;

namespace Hushery.Engine.Tests;

public class LoopTests : IDisposable
{
    private readonly Recorder owner;
    private readonly List<string> lines = [];

    public LoopTests()
    {
        ProcessState.ClearAll();
        owner = new SceneObject("o").AddComponent<Recorder>();
        // Lets the owner start, so that its first calls are out of the way before Take empties the
        // record. This millisecond counts towards the first fixed step.
        Loop.Step(0.001f);
        Recorder.Take();
    }

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void AFrameRunsInOrder()
    {
        owner.During = what => lines.Add(what);
        owner.StartRoutine(Note(null, "routine"));
        owner.StartRoutine(Note(WaitEndOfFrame.Instance, "end"));
        // Due after exactly the length of the next frame, so it still runs within it.
        owner.CallLater(() => lines.Add("delayed"), 0.02f);
        MainThread.Post(() => lines.Add("posted"));
        Loop.Step(0.02f);
        Assert.Equal("posted, fixed, update, routine, delayed, late, end", string.Join(", ", lines));
    }

    [Fact]
    public void FixedStepsAreCountedInWholeTicks()
    {
        // With the millisecond from the constructor this makes 0.02, one whole fixed step with
        // nothing left over.
        Loop.Step(0.019f);
        Recorder.Take();
        Time.Scale = 0;
        Loop.Step(0.1f);
        // 0.1 seconds hold five steps of 0.02, and a scale of 0 does not stop them. Splitting
        // gives one piece more than there are steps.
        Assert.Equal(5, Recorder.Take().Split("fixed").Length - 1);
        Assert.Equal(0, Time.FrameTime);
        Assert.Equal(0.1f, Time.UnscaledFrameTime);
    }

    [Fact]
    public void RoutinesWaitForWhatTheyYield()
    {
        var inner = owner.StartRoutine(Note(new WaitSeconds(0.5f), "inner"));
        // Waiting for a handle goes on in the same frame in which that routine ends.
        owner.StartRoutine(Note(inner, "waiter"));
        owner.StartRoutine(Note(Note(new WaitSeconds(1), "nested"), "outer"));
        var stopped = owner.StartRoutine(Note(null, "never"));
        // A stopped routine never counts as finished, so who waits for it does not go on.
        owner.StartRoutine(Note(stopped, "never either"));
        stopped.Stop();
        Loop.Step(0.25f);
        Assert.Empty(lines);
        Loop.Step(0.25f);
        Assert.Equal(["inner", "waiter"], lines);
        // Routines run on while their object is inactive: after 1 second in all, the nested one
        // ends and then the one around it.
        owner.SceneObject.ActiveSelf = false;
        Loop.Step(0.5f);
        Assert.Equal(["inner", "waiter", "nested", "outer"], lines);
    }

    [Fact]
    public void RoutinesEndWithTheirComponent()
    {
        IEnumerator Guarded()
        {
            try
            {
                while (true)
                    yield return null;
            }
            finally
            {
                lines.Add("cleaned up");
            }
        }

        owner.StartRoutine(Guarded());
        // Repeats every 0.1 seconds, so it would be heard three times if destroying the owner did
        // not end it.
        owner.CallLater(() => lines.Add("late call"), 0.1f, 0.1f);
        Loop.Step(0.1f);
        // Also ends the routine at its yield, which runs its finally block.
        owner.Destroy();
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal(["late call", "cleaned up"], lines);
    }

    [Fact]
    public void ARoutineThatStopsItselfRunsOnToItsYieldAndIsCleanedUpOnce()
    {
        IEnumerator Leaving()
        {
            try
            {
                // The iterator is still running here and cannot be cleaned up until it gives back
                // control at the yield. What stands after the yield must not run.
                owner.StopAllRoutines();
                lines.Add("last words");
                yield return null;
                lines.Add("never");
            }
            finally
            {
                lines.Add("cleaned up");
            }
        }

        owner.StartRoutine(Leaving());
        Loop.Step(0.1f);
        Assert.Equal(["last words", "cleaned up"], lines);
    }

    [Fact]
    public void ARoutineThatAnInnerOneStopsTakesThatAlong()
    {
        RoutineHandle? outer = null;

        IEnumerator Inner()
        {
            outer!.Stop();
            yield return null;
            lines.Add("inner went on");
        }

        IEnumerator Outer()
        {
            // Waits a frame so that StartRoutine has returned and outer is set before Inner uses
            // it.
            yield return null;
            yield return Inner();
            lines.Add("outer went on");
        }

        outer = owner.StartRoutine(Outer());
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Empty(lines);
    }

    [Fact]
    public void ARoutineThatYieldsItselfForEverIsStoppedAndTheOthersGoOn()
    {
        // Each yield opens another routine inside the last, so the frame would never end by
        // itself. The loop has to give it up and still run the other one.
        owner.StartRoutine(Endless());
        owner.StartRoutine(Note(null, "another"));
        Loop.Step(0.1f);
        Assert.Equal(["another"], lines);

        static IEnumerator Endless()
        {
            while (true)
                yield return Endless();
        }
    }

    [Fact]
    public void AMessageFromAnotherThreadReachesTheNamedObject()
    {
        var ear = new SceneObject("Ear").AddComponent<Listener>();
        var sender = new Thread(() => SceneMessages.Send("Ear", "OnText", "hello"));
        sender.Start();
        // The sender is done before the check, so an empty Heard means that the message waits for
        // the frame and not that it is late.
        sender.Join();
        Assert.Null(ear.Heard);
        Loop.Step(0.01f);
        Assert.Equal("hello", ear.Heard);
    }

    /// <summary>
    /// A wait of null lasts until the next frame.
    /// </summary>
    private IEnumerator Note(object? wait, string line)
    {
        yield return wait;
        lines.Add(line);
    }

    /// <summary>
    /// Within this class the name hides the pointer Listener of the same namespace.
    /// </summary>
    public sealed class Listener : Component
    {
        public string? Heard { get; private set; }

        /// <summary>
        /// Private, and found by the name given to Send.
        /// </summary>
        private void OnText(string text) => Heard = text;
    }
}
