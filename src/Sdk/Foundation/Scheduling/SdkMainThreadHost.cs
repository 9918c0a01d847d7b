using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// Runs the SDK's work on the main thread: one queued runnable a frame and one timer task a fixed step, so that
/// the SDK never stalls a frame. The game puts it on an object that survives scene changes.
/// </summary>
public class SdkMainThreadHost : Component, ITaskManager
{
    private readonly Queue<Runnable?> runnables = new();
    private readonly List<TimerTask> timers = [];

    public virtual void AddRunnable(Runnable? runnable)
    {
        lock (runnables) runnables.Enqueue(runnable);
    }

    /// <summary>Takes the first equal runnable off the queue.</summary>
    public virtual void RemoveRunnable(Runnable runnable)
    {
        lock (runnables)
        {
            var removed = false;
            for (var left = runnables.Count; left > 0; left--)
            {
                var next = runnables.Dequeue();
                if (!removed && runnable.Equals(next)) removed = true;
                else runnables.Enqueue(next);
            }
        }
    }

    /// <summary>Queues a timer task. Pass a method, not a lambda: tasks are removed by equality.</summary>
    public virtual void AddTimerTask(Runnable? runnable, float delay) => timers.Add(new TimerTask(Time.RealTime + delay, runnable));

    public virtual void RemoveTimerTask(Runnable runnable)
    {
        var index = timers.FindIndex(x => runnable.Equals(x.Runnable));
        if (index >= 0) timers.RemoveAt(index);
    }

    protected override void OnStart() => UniformLogger.Info("SdkMainThreadHost", "start");

    protected override void OnUpdate()
    {
        Runnable? next;
        lock (runnables)
        {
            if (!runnables.TryDequeue(out next)) return;
        }
        next?.Invoke();
    }

    protected sealed override void OnFixedUpdate()
    {
        if (timers.Count == 0) return;
        var task = timers[0];
        timers.RemoveAt(0);
        if (task.NextExecutionTime < Time.RealTime) task.Runnable?.Invoke();
        else timers.Add(task);
    }

    private readonly record struct TimerTask(double NextExecutionTime, Runnable? Runnable);
}
