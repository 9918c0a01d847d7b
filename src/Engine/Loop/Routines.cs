/*
 * Holds the handles that Loop.Step polls twice a frame, after the updates and after drawing.
 * Stopping only marks a handle as done; Run alone takes finished ones out, so indexes stay valid
 * while routines start and stop others.
 */
using System.Collections;

namespace Hushery.Engine;

/// <summary>All running routines, in the order they were started.</summary>
internal static class Routines
{
    private static readonly List<RoutineHandle> running = [];

    static Routines() => ProcessState.Register(running.Clear);

    /// <summary>Runs the first stretch inside the call.</summary>
    public static RoutineHandle Start(Component owner, IEnumerator steps, RoutineHandle? outer = null)
    {
        var routine = new RoutineHandle(owner, steps, outer);
        // Listed before its first stretch, so that StopAll finds it even from inside that stretch.
        running.Add(routine);
        routine.Resume();
        return routine;
    }

    public static void Run(bool endOfFrame)
    {
        // Routines started during this pass land behind the count and are first polled by the next
        // one.
        var count = running.Count;
        for (var i = 0; i < count; i++)
            running[i].Poll(endOfFrame);
        var kept = 0;
        for (var i = 0; i < running.Count; i++)
            if (!running[i].IsDone)
                running[kept++] = running[i];
        running.RemoveRange(kept, running.Count - kept);
    }

    public static void StopAll(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner)
                running[i].Stop();
    }
}
