using System.Collections;
using Hushery.Engine;

/// <summary>
/// Runs delayed and repeated actions and routines. A run with a name can be stopped by it; while it lasts,
/// no other run of that name starts.
/// </summary>
[ScriptVisible]
public class StartRoutineTool : SingletonMono<StartRoutineTool>
{
    private readonly Dictionary<string, Run> DispatcherDic = [];

    public void WaitToDo(Action delegateEvent, float time, string? methodName) => Begin(run => Wait(delegateEvent, time, run), methodName);

    public void WaitToDo<T>(Action<T> delegateEvent, float time, T parm1, string? methodName) =>
        WaitToDo(() => delegateEvent(parm1), time, methodName);

    /// <summary>Calls at once and then after every interval; a negative number of times means without end.</summary>
    public void RepeatDo(Action delegateEvent, int times, float interval, string? methodName) =>
        Begin(run => Repeat(delegateEvent, times, interval, run), methodName);

    public void RepeatDo<T>(Action<T> delegateEvent, int times, float interval, T parm1, string? methodName) =>
        RepeatDo(() => delegateEvent(parm1), times, interval, methodName);

    /// <summary>The name stays taken until the run is stopped, even after its end.</summary>
    public void RunRoutine(IEnumerator routine, string? methodName) => Begin(_ => routine, methodName);

    /// <summary>A routine that runs another one to its end and then frees the name.</summary>
    public IEnumerator DoRoutine(IEnumerator routine, string? methodName)
    {
        yield return StartRoutine(routine);
        OnDelegateEventFinish(methodName);
    }

    public void OnDelegateEventFinish(string? methodName)
    {
        if (!string.IsNullOrEmpty(methodName))
            DispatcherDic.Remove(methodName);
    }

    public void StopRunningRoutine(string methodName)
    {
        if (DispatcherDic.Remove(methodName, out var run))
            run.Handle?.Stop();
    }

    public void ClearAllRoutine()
    {
        StopAllRoutines();
        DispatcherDic.Clear();
    }

    private void Begin(Func<Run, IEnumerator> routine, string? methodName)
    {
        var run = new Run(methodName ?? "");
        if (run.Name.Length > 0 && !DispatcherDic.TryAdd(run.Name, run))
            return;

        // The first step runs inside this call: by now the run may have ended, or been stopped, and freed its name.
        run.Handle = StartRoutine(routine(run));
        if (run.Name.Length > 0 && !HoldsItsName(run))
            run.Handle.Stop();
    }

    private bool HoldsItsName(Run run) => DispatcherDic.GetValueOrDefault(run.Name) == run;

    // A run that stopped itself ends late, when its name may belong to the next one.
    private void FreeName(Run run)
    {
        if (HoldsItsName(run))
            OnDelegateEventFinish(run.Name);
    }

    private IEnumerator Wait(Action action, float time, Run run)
    {
        try
        {
            yield return new WaitSeconds(time);
            action();
        }
        finally
        {
            FreeName(run);
        }
    }

    private IEnumerator Repeat(Action action, int times, float interval, Run run)
    {
        try
        {
            for (var i = 0; times < 0 || i < times; i++)
            {
                action();
                yield return new WaitSeconds(interval);
            }
        }
        finally
        {
            FreeName(run);
        }
    }

    private sealed class Run(string name)
    {
        public string Name { get; } = name;
        public RoutineHandle? Handle { get; set; }
    }
}
