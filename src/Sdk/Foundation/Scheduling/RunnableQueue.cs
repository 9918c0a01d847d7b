using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Work that any thread may add. It runs one entry at a time, outside the lock; a failure ends that entry only.</summary>
public sealed class RunnableQueue
{
    private readonly Queue<Runnable?> runnables = new();

    public void Add(Runnable? runnable)
    {
        lock (runnables) runnables.Enqueue(runnable);
    }

    /// <summary>Takes the first equal runnable off the queue.</summary>
    public void Remove(Runnable runnable)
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

    public void RunNext()
    {
        Runnable? next;
        lock (runnables)
        {
            if (!runnables.TryDequeue(out next)) return;
        }
        Run(next);
    }

    internal static void Run(Runnable? runnable)
    {
        try
        {
            runnable?.Invoke();
        }
        catch (Exception e)
        {
            Log.Exception(e, "Queued work failed");
        }
    }
}
