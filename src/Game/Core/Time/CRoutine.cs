/*
 * Runs a routine step by step on a stack, with the outermost enumerator at the bottom and the one
 * now running on top. Each Step either counts down a wait or moves the top once. A yielded
 * enumerator is pushed and starts in the next step; its parent goes on after it is popped.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>What a routine of <see cref="CRoutineManager"/> may yield to be resumed later.</summary>
[ScriptVisible]
public class CRoutineYieldBase;

[ScriptVisible]
public class CWaitForMillSeconds(int interval) : CRoutineYieldBase
{
    public int m_interval = interval;
}

[ScriptVisible]
public class CWaitForNextFrame : CRoutineYieldBase;

[ScriptVisible]
public class CHoldForSecond(float interval) : CRoutineYieldBase
{
    public float m_interval = interval;
}

/// <summary>One running routine with those nested in it.</summary>
[ScriptVisible]
public class CRoutine
{
    private readonly Stack<IEnumerator> mExcetionStack = [];
    private int nMillSeconds;

    public CRoutine(IEnumerator routine) => mExcetionStack.Push(routine);

    public object? Current => mExcetionStack.TryPeek(out var top) ? top.Current : null;

    internal bool IsStopped { get; set; }

    public void Reset() => throw new NotSupportedException("This Operation Is Not Supported.");

    /// <summary>One step; false when the whole run is over.</summary>
    public bool Step(int nDeltaTimeMS)
    {
        if (nMillSeconds > 0)
        {
            nMillSeconds -= nDeltaTimeMS;
            return true;
        }

        var top = mExcetionStack.Peek();
        if (!top.MoveNext())
        {
            // The outermost one is not popped, so Peek does not meet an empty stack.
            if (mExcetionStack.Count == 1)
                return false;

            mExcetionStack.Pop();
            return true;
        }

        switch (top.Current)
        {
            case IEnumerator nested:
                mExcetionStack.Push(nested);
                break;
            case CWaitForMillSeconds wait:
                // The present step already counts. A wait of 100 with steps of 30 leaves 70, then
                // 40, 10 and -20; the routine resumes in the step after that.
                nMillSeconds = wait.m_interval - nDeltaTimeMS;
                break;
        }

        return true;
    }
}
