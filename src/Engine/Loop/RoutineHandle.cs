/*
 * Drives an iterator as a routine, one stretch at a time. Resume moves the iterator, Await turns
 * what it yielded into a waiting state, and Poll, reached through Routines.Run twice a frame,
 * resumes it once that state is met. A routine that waits for another is not woken by Poll: it
 * sits in the other's waiters until End resumes it. Nothing here takes a lock, so calls belong on
 * the loop's thread.
 */
using System.Collections;

namespace Hushery.Engine;

/// <summary>A running routine. Another routine can yield it to wait for its end.</summary>
public sealed class RoutineHandle
{
    // A routine that yields itself would use up the stack.
    private const int DeepestNesting = 100;

    private readonly IEnumerator steps;
    private readonly RoutineHandle? outer;
    private readonly int depth;
    private List<RoutineHandle>? waiters;
    private Waiting waiting;
    private IOperation? operation;
    private RoutineHandle? inner;
    private double due;
    private int resumedIn;
    private bool wasStopped, isMoving;

    internal RoutineHandle(Component owner, IEnumerator steps, RoutineHandle? outer = null)
    {
        Owner = owner;
        this.steps = steps;
        this.outer = outer;
        depth = outer == null ? 0 : outer.depth + 1;
    }

    private enum Waiting { NextFrame, GameTime, UnscaledTime, Operation, Routine, EndOfFrame }

    /// <summary>It came to its end, or failed, or was stopped.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    /// <summary>Ends the routine where it stands; its "finally" parts run. What waits for it waits for ever.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        // End resumes whoever is in the list, so it is dropped first; the flag makes later waiters
        // wait too.
        wasStopped = true;
        waiters = null;
        inner?.Stop();
        End();
    }

    /// <summary>Goes on when what it waits for has come.</summary>
    internal void Poll(bool endOfFrame)
    {
        if (IsDone)
            return;
        if (Owner.IsDestroyed)
        {
            Stop();
            return;
        }
        // A routine that has moved in this frame is held until the next: WaitSeconds(0) yielded in
        // frame 7 goes on in frame 8. Waits for the end of the frame skip that check, so one
        // yielded during the updates is met in the same frame.
        var ready = endOfFrame
            ? waiting == Waiting.EndOfFrame
            : resumedIn != Time.FrameNumber && waiting switch
            {
                Waiting.NextFrame => true,
                Waiting.GameTime => Time.GameSeconds >= due,
                Waiting.UnscaledTime => Time.UnscaledSeconds >= due,
                Waiting.Operation => IsDoneWaitingFor(operation!),
                _ => false,
            };
        if (ready)
            Resume();
    }

    private bool IsDoneWaitingFor(IOperation other)
    {
        try
        {
            return other.IsDone;
        }
        catch (Exception e)
        {
            // Stopped, not just ended: its waiters stay where they are, whereas an exception out
            // of MoveNext lets them go on.
            Owner.LogFailure(e, "routine");
            Stop();
            return false;
        }
    }

    internal void Resume()
    {
        // Goes round again, in the same frame, for as long as the routine just yielded is already
        // over.
        do
        {
            resumedIn = Time.FrameNumber;
            operation = null;
            inner = null;
            bool more;
            isMoving = true;
            try
            {
                more = steps.MoveNext();
            }
            catch (Exception e)
            {
                Owner.LogFailure(e, "routine");
                more = false;
            }
            isMoving = false;
            // It may have been stopped from inside.
            if (IsDone)
            {
                Dispose();
                return;
            }
            if (!more)
            {
                End();
                return;
            }
        }
        while (!Await(steps.Current));
    }

    /// <summary>False when what was yielded is over already.</summary>
    private bool Await(object? yielded)
    {
        switch (yielded)
        {
            case WaitSeconds wait:
                waiting = Waiting.GameTime;
                due = Time.GameSeconds + wait.Seconds;
                return true;
            case WaitUnscaledSeconds wait:
                waiting = Waiting.UnscaledTime;
                due = Time.UnscaledSeconds + wait.Seconds;
                return true;
            case WaitEndOfFrame:
                waiting = Waiting.EndOfFrame;
                return true;
            case IOperation other:
                waiting = Waiting.Operation;
                operation = other;
                return true;
            // The outermost routine has depth 0, so the 101st of a chain gets here. The whole
            // chain stops, innermost first, and true makes Resume leave its loop.
            case IEnumerator nested when depth == DeepestNesting:
                (nested as IDisposable)?.Dispose();
                Owner.LogFailure(new InvalidOperationException($"More than {DeepestNesting} routines wait for one another."), "routine");
                for (var at = this; at != null; at = at.outer)
                    at.Stop();
                return true;
            case IEnumerator nested:
                // The nested routine's first stretch runs before inner is assigned, so a Stop of
                // this routine during it can't reach the nested one through that field.
                inner = Routines.Start(Owner, nested, this);
                if (!IsDone)
                    return AwaitEnd(inner);
                // Its first stretch stopped this routine, and with that itself.
                inner.Stop();
                return true;
            case RoutineHandle other:
                return AwaitEnd(other);
            default:
                waiting = Waiting.NextFrame;
                return true;
        }
    }

    private bool AwaitEnd(RoutineHandle other)
    {
        waiting = Waiting.Routine;
        // Joins no list, and Poll never finds this state ready, so only Stop or a destroyed owner
        // ends the wait.
        if (other.wasStopped)
            return true;
        if (other.IsDone)
            return false;
        (other.waiters ??= []).Add(this);
        return true;
    }

    private void End()
    {
        // Set before the waiters run: one that yields this routine again goes straight on, and
        // doesn't add to the list being walked.
        IsDone = true;
        Dispose();
        if (waiters == null)
            return;
        foreach (var waiter in waiters)
            if (!waiter.IsDone && waiter.Owner.Exists())
                waiter.Resume();
    }

    private void Dispose()
    {
        // A routine that stops itself first runs on to where it yields; then its "finally" parts run.
        if (isMoving)
            return;
        try
        {
            (steps as IDisposable)?.Dispose();
        }
        catch (Exception e)
        {
            Owner.LogFailure(e, "routine");
        }
    }
}
