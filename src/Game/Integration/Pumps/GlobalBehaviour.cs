using System.Collections;
using Hushery.Engine;
using Trelvan.SDK.Foundation;
using TrelvanUtils;

/// <summary>
/// Runs what other threads hand to the game, one entry of each queue in a frame. Also quits with the Escape key and
/// reloads the game.
/// </summary>
public class GlobalBehaviour : Component, ITaskManager
{
    private static GlobalBehaviour? instance;

    private readonly RunnableQueue queue = new();
    private readonly RunnableQueue runnables = new();
    private readonly TimerQueue timerTasks = new();

    static GlobalBehaviour() => ProcessState.Register(() => instance = null);

    /// <summary>The first that started; null before.</summary>
    public static GlobalBehaviour? ShareInstance() => instance;

    /// <summary>Queues an action for a later frame. Any thread.</summary>
    public void RunInMainThread(Action? action) => queue.Add(action == null ? null : action.Invoke);

    public virtual void AddRunnable(Runnable? runnable)
    {
        Log.Info("GlobalBehaviour AddRunnable");
        runnables.Add(runnable);
    }

    public virtual void RemoveRunnable(Runnable runnable)
    {
        Log.Info("GlobalBehaviour RemoveRunnable");
        runnables.Remove(runnable);
    }

    public virtual void AddTimerTask(Runnable? runnable, float delay)
    {
        Log.Info("GlobalBehaviour AddTimerTask");
        timerTasks.Add(runnable, delay);
    }

    public virtual void RemoveTimerTask(Runnable runnable) => timerTasks.Remove(runnable);

    public void ReloadGameScene()
    {
        DataCenter.OnDestory();
        StartRoutine(Reload());
    }

    protected override void OnStart()
    {
        Log.Info("GlobalBehaviour start");
        if (instance != null)
            return;

        FacebookUtil.Init();
        instance = this;
    }

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.Escape))
            Device.Quit();
        queue.RunNext();
        runnables.RunNext();
    }

    protected override void OnFixedUpdate() => timerTasks.RunNext();

    protected override void OnDestroy() => Log.Info("GlobalBehaviour destroyed");

    private static IEnumerator Reload()
    {
        Log.Info("==================================重新进入游戏==================================");
        Scenes.Load(Scenes.Current?.Number ?? 0);
        yield return WaitEndOfFrame.Instance;
    }
}
