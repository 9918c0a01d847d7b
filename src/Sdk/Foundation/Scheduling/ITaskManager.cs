using System.Collections;
using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Work for the main thread. Two runnables are equal when they call the same method on the same object.</summary>
public delegate void Runnable();

/// <summary>What the SDK's schedulers need of the main thread.</summary>
public interface ITaskManager
{
    /// <summary>Queues work for a later frame. Any thread; never runs it inside the call.</summary>
    void AddRunnable(Runnable? runnable);

    RoutineHandle StartRoutine(IEnumerator routine);
}
