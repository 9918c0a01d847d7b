using System.Collections;
using Framework;
using Hushery.Engine;

/// <summary>Steps nested routines by milliseconds, for whoever calls <see cref="Update"/>.</summary>
[ScriptVisible]
public class CRoutineManager : CSingleton<CRoutineManager>
{
    private readonly List<CRoutine> m_routineList = [];

    /// <summary>Starts a routine; its first step runs in the next update.</summary>
    public CRoutine StartRoutine(IEnumerator routine)
    {
        var started = new CRoutine(routine);
        m_routineList.Add(started);
        return started;
    }

    public void StopRoutine(CRoutine? c)
    {
        if (c != null)
            c.IsStopped = true;
    }

    public void Update() => UpdateLogic((int)MathF.Round(Time.FrameTime * 1000));

    public void UpdateLogic(int nDeltaTimeMS)
    {
        // A routine started meanwhile is stepped in the same pass; one that ends leaves after it.
        for (var i = 0; i < m_routineList.Count; i++)
        {
            var routine = m_routineList[i];
            if (!routine.IsStopped && !routine.Step(nDeltaTimeMS))
                routine.IsStopped = true;
        }

        m_routineList.RemoveAll(routine => routine.IsStopped);
    }
}
