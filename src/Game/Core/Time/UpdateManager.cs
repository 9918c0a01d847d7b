/*
 * Calls frame handlers, timers and delayed calls from Update, in that order. Removing a timer or
 * delayed call only marks it; each pass drops the marked entries before it checks the rest, so a
 * removal shifts no index while handlers run. Both kinds of entry count their own time through
 * Waiting. mLocker guards the two lists of calls with a parameter, while frame handlers and timers
 * are used without it and belong to the thread that calls Update.
 */
using Hushery.Engine;

public delegate void UpdateHandler(float deltaTime);
public delegate void VoidEventHandler();

/// <summary>
/// Frame callbacks, repeating timers in seconds and delayed calls, for whoever calls <see cref="Update"/>.
/// Delayed calls with a parameter may come from any thread.
/// </summary>
[ScriptVisible]
public sealed class UpdateManager : IDisposable
{
    private static UpdateManager? mInstance;

    private readonly Lock mLocker = new();
    private readonly List<TimerArgs> mTimerHandlers = [];
    private readonly List<TimerArgs> mTimerDeleteHandlers = [];
    private readonly List<DelayCallArgs> mDelayCallHandlers = [];
    private readonly List<DelayCallArgs> mDelayDeleteHandlers = [];
    private UpdateHandler? mUpdateHandler;

    static UpdateManager() => ProcessState.Register(() => mInstance = null);

    private UpdateManager() { }

    public static UpdateManager GetInstance() => mInstance ??= new UpdateManager();

    public static void DisposeInstance()
    {
        mInstance?.Dispose();
        mInstance = null;
    }

    public void AddUpdateHandler(UpdateHandler handler) => mUpdateHandler += handler;
    public void RemoveUpdateHandler(UpdateHandler handler) => mUpdateHandler -= handler;

    /// <param name="repeatCount">How often to call; -1 means without end.</param>
    public void AddTimerHandler(VoidEventHandler handler, float delay, int repeatCount) =>
        mTimerHandlers.Add(new TimerArgs(handler, delay) { repeatCount = repeatCount });

    /// <summary>
    /// Delegates are equal when target and method are, so a method passed again by name is found. A
    /// timer marked by another timer's handler can still fire later in the same pass.
    /// </summary>
    public void RemoveTimerHandler(VoidEventHandler handler) =>
        mTimerDeleteHandlers.AddRange(mTimerHandlers.FindAll(timer => timer.handler == handler));

    public void DelayCall(VoidEventHandler handler, float delay) => AddTimerHandler(handler, delay, 1);
    public void RemoveDelayCall(VoidEventHandler handler) => RemoveTimerHandler(handler);

    public void DelayCall(EventHandler handler, float delay, object? parameter)
    {
        lock (mLocker)
            mDelayCallHandlers.Add(new DelayCallArgs(handler, delay, parameter));
    }

    /// <summary>
    /// A zero delay is due at its first check. Queued by a delayed call it waits for the next
    /// update; queued by a frame or timer handler it runs within the current one.
    /// </summary>
    public void DelayCallNextFrame(EventHandler handler, object? parameter) => DelayCall(handler, 0, parameter);

    public void RemoveDelayCall(EventHandler handler)
    {
        lock (mLocker)
            mDelayDeleteHandlers.AddRange(mDelayCallHandlers.FindAll(call => call.handler == handler));
    }

    public void Update(float deltaTime)
    {
        mUpdateHandler?.Invoke(deltaTime);

        Drop(mTimerDeleteHandlers, mTimerHandlers);
        // Those added meanwhile wait for the next update; a handler may also drop them all.
        for (int i = 0, count = mTimerHandlers.Count; i < count && i < mTimerHandlers.Count; i++)
        {
            var timer = mTimerHandlers[i];
            if (!timer.IsDue(deltaTime))
                continue;

            // A handler that throws is dropped, whatever count it has left. Otherwise a count of 3
            // goes to 2, 1 and 0 and ends after the third call. A count of 0 still gets one call,
            // as the check follows it.
            if (!Try(timer.handler) || (timer.repeatCount != -1 && --timer.repeatCount <= 0))
                mTimerDeleteHandlers.Add(timer);
        }

        // Held while the handlers run, so other threads that add or remove calls wait for the end
        // of the pass. A handler on this thread can do both, since its owner may enter a Lock
        // again.
        lock (mLocker)
        {
            Drop(mDelayDeleteHandlers, mDelayCallHandlers);
            for (int i = 0, count = mDelayCallHandlers.Count; i < count && i < mDelayCallHandlers.Count; i++)
            {
                var call = mDelayCallHandlers[i];
                if (!call.IsDue(deltaTime))
                    continue;

                Try(call.Invoke);
                // Marked after success and failure alike, so it runs once.
                mDelayDeleteHandlers.Add(call);
            }
        }
    }

    public void Dispose()
    {
        mUpdateHandler = null;
        mTimerHandlers.Clear();
        mTimerDeleteHandlers.Clear();
        lock (mLocker)
        {
            mDelayCallHandlers.Clear();
            mDelayDeleteHandlers.Clear();
        }
    }

    private static void Drop<T>(List<T> marked, List<T> from)
    {
        // Entries compare by reference, and one that was marked twice does no harm: the second
        // Remove finds nothing.
        foreach (var entry in marked)
            from.Remove(entry);
        marked.Clear();
    }

    private static bool Try(VoidEventHandler handler)
    {
        try
        {
            handler();
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, nameof(UpdateManager));
            return false;
        }
    }

    private abstract class Waiting(float delay)
    {
        private float currentTime;

        // What is over counts for the next period; one call an update at most.
        public bool IsDue(float deltaTime)
        {
            currentTime += deltaTime;
            if (currentTime < delay)
                return false;

            // With a delay of 1 and steps of 0.4, the third step reaches 1.2, is due and leaves
            // 0.2.
            currentTime -= delay;
            return true;
        }
    }

    private sealed class TimerArgs(VoidEventHandler handler, float delay) : Waiting(delay)
    {
        public readonly VoidEventHandler handler = handler;
        public int repeatCount;
    }

    private sealed class DelayCallArgs(EventHandler handler, float delay, object? parameter) : Waiting(delay)
    {
        public readonly EventHandler handler = handler;

        public void Invoke() => handler(parameter);
    }
}
