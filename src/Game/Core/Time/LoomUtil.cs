using Hushery.Engine;

/// <summary>
/// Runs callbacks on the main thread in a later frame, and a limited number of actions beside it.
/// Posts may come from any thread.
/// </summary>
public class LoomUtil : Component
{
    private const int maxThreads = 8;

    private static readonly SemaphoreSlim freeThreads = new(maxThreads);
    private static LoomUtil? _current;
    private static bool initialized;

    private readonly Lock gate = new();
    private List<NoDelayedQueueItem> _actions = [], _currentActions = [];
    private readonly List<DelayedQueueItem> _delayed = [], _currentDelayed = [];

    static LoomUtil() => ProcessState.Register(() =>
    {
        _current = null;
        initialized = false;
    });

    /// <summary>The serving instance; null once it has been switched off.</summary>
    public static LoomUtil? Current
    {
        get
        {
            Initialize();
            return _current;
        }
    }

    public static void Initialize()
    {
        if (initialized || Loop.HasQuit)
            return;

        initialized = true;
        var holder = new SceneObject(nameof(LoomUtil));
        _current = holder.AddComponent<LoomUtil>();
        holder.Keep();
    }

    public static void QueueOnMainThread(Action<object?> taction, object? tparam) => QueueOnMainThread(taction, tparam, 0);

    /// <summary>Any delay but 0, even a negative one, runs the callback after the frame's undelayed ones.</summary>
    public static void QueueOnMainThread(Action<object?> taction, object? tparam, float time)
    {
        // The serving object is made on the main thread only.
        if (!initialized && !MainThread.IsCurrent)
        {
            MainThread.Post(() => QueueOnMainThread(taction, tparam, time));
            return;
        }

        // Nobody runs what is posted after the shut-down.
        if (Current is not { } loom)
            return;

        lock (loom.gate)
        {
            if (time == 0)
                loom._actions.Add(new NoDelayedQueueItem(taction, tparam));
            else
                loom._delayed.Add(new DelayedQueueItem(Time.GameTime + time, taction, tparam));
        }
    }

    /// <summary>Starts an action on the thread pool. While eight are running the caller waits.</summary>
    public static void RunAsync(Action a)
    {
        Initialize();
        freeThreads.Wait();
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                a();
            }
            catch (Exception e)
            {
                Log.Exception(e, nameof(LoomUtil));
            }
            finally
            {
                freeThreads.Release();
            }
        });
    }

    protected override void OnWake()
    {
        _current = this;
        initialized = true;
    }

    protected override void OnDisable()
    {
        if (_current == this)
            _current = null;
    }

    protected override void OnUpdate()
    {
        lock (gate)
            (_actions, _currentActions) = (_currentActions, _actions);
        foreach (var item in _currentActions)
            Run(item.action, item.param);
        _currentActions.Clear();

        TakeDue();
        foreach (var item in _currentDelayed)
            Run(item.action, item.param);
        _currentDelayed.Clear();
    }

    private void TakeDue()
    {
        lock (gate)
        {
            var kept = 0;
            for (var i = 0; i < _delayed.Count; i++)
            {
                if (_delayed[i].time <= Time.GameTime)
                    _currentDelayed.Add(_delayed[i]);
                else
                    _delayed[kept++] = _delayed[i];
            }

            _delayed.RemoveRange(kept, _delayed.Count - kept);
        }
    }

    // Logins, purchases and downloads report through here: one that fails must not take the others along.
    private static void Run(Action<object?> action, object? param)
    {
        try
        {
            action(param);
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(LoomUtil));
        }
    }

    private readonly record struct NoDelayedQueueItem(Action<object?> action, object? param);

    private readonly record struct DelayedQueueItem(float time, Action<object?> action, object? param);
}
