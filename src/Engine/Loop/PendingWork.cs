using System.Runtime.CompilerServices;

namespace Hushery.Engine;

/// <summary>
/// Work that runs beside the frames and ends without them, such as a request or a picture being decoded. Its outcome is for the main
/// thread, unless the process state was cleared meanwhile. Whoever steps the loop faster than real time waits for all of it, or time would
/// run away from the work.
/// </summary>
public sealed class PendingWork : IDisposable
{
    private static readonly HashSet<PendingWork> all = [];

    private readonly string what;

    private PendingWork(string what) => this.what = what;

    public static int Count
    {
        get
        {
            lock (all)
                return all.Count;
        }
    }

    /// <summary>A line for each piece of work.</summary>
    public static string List
    {
        get
        {
            lock (all)
                return string.Join('\n', all.Select(work => work.what));
        }
    }

    public bool IsPending
    {
        get
        {
            lock (all)
                return all.Contains(this);
        }
    }

    /// <summary>Call it before the work is handed to its thread.</summary>
    /// <param name="what">Names it to who waits in vain; without it, the caller's file.</param>
    public static PendingWork Begin([CallerFilePath] string what = "")
    {
        var work = new PendingWork(what);
        lock (all)
            all.Add(work);
        return work;
    }

    /// <summary>Ends the work; any thread may. The first outcome counts, and runs in a later frame.</summary>
    /// <returns>False when the outcome is dropped. Whoever holds something for it has to let go.</returns>
    public bool End(Action? outcome = null)
    {
        lock (all)
        {
            if (!all.Remove(this))
                return false;
            if (outcome != null)
                MainThread.Post(outcome);
            return true;
        }
    }

    public void Dispose() => End();

    internal static void DropAll()
    {
        lock (all)
            all.Clear();
    }
}
