namespace Hushery.Engine;

/// <summary>Carries work from other threads to the main thread, at the beginning of a later frame.</summary>
public static class MainThread
{
    private static readonly Lock gate = new();
    // What is posted while the queue runs waits for the next frame.
    private static List<Action> waiting = [], running = [];
    private static Thread? thread;

    static MainThread() => ProcessState.Register(() =>
    {
        // First, or what is under way would still post.
        PendingWork.DropAll();
        lock (gate)
            waiting.Clear();
        thread = null;
    });

    /// <summary>True on the bound thread, and everywhere until one is bound.</summary>
    public static bool IsCurrent => thread == null || thread == Thread.CurrentThread;

    /// <summary>Makes the calling thread the main thread.</summary>
    public static void Bind() => thread = Thread.CurrentThread;

    /// <summary>Queues an action for the next frame. Any thread.</summary>
    public static void Post(Action action)
    {
        lock (gate)
            waiting.Add(action);
    }

    /// <summary>Runs what was posted before this call, in order. The loop calls it once a frame.</summary>
    public static void RunPosted()
    {
        lock (gate)
        {
            if (waiting.Count == 0)
                return;
            (waiting, running) = (running, waiting);
        }
        for (var i = 0; i < running.Count; i++)
        {
            try
            {
                running[i]();
            }
            catch (Exception e)
            {
                Log.Exception(e, "Posted to the main thread");
            }
        }
        running.Clear();
    }
}
