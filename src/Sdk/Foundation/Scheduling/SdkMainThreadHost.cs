using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// Runs the SDK's work on the main thread: one queued runnable a frame and one timer task a fixed step, so that
/// the SDK never stalls a frame. The game puts it on an object that survives scene changes.
/// </summary>
public class SdkMainThreadHost : Component, ITaskManager
{
    private readonly RunnableQueue runnables = new();
    private readonly TimerQueue timers = new();

    public virtual void AddRunnable(Runnable? runnable) => runnables.Add(runnable);

    /// <summary>Takes the first equal runnable off the queue.</summary>
    public virtual void RemoveRunnable(Runnable runnable) => runnables.Remove(runnable);

    /// <summary>Queues a timer task. Pass a method, not a lambda: tasks are removed by equality.</summary>
    public virtual void AddTimerTask(Runnable? runnable, float delay) => timers.Add(runnable, delay);

    public virtual void RemoveTimerTask(Runnable runnable) => timers.Remove(runnable);

    protected override void OnStart() => UniformLogger.Info("SdkMainThreadHost", "start");

    protected override void OnUpdate() => runnables.RunNext();

    protected sealed override void OnFixedUpdate() => timers.RunNext();
}
