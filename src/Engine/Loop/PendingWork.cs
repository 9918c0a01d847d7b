namespace Hushery.Engine;

/// <summary>
/// Counts what runs beside the frames and ends without them: downloads, bundles being opened, pictures being decoded.
/// Whoever steps the loop faster than real time waits for it, or time would run away from the work.
/// </summary>
public static class PendingWork
{
    private static readonly HashSet<Mark> marks = [];

    static PendingWork() => ProcessState.Register(() =>
    {
        lock (marks)
            marks.Clear();
    });

    public static int Count
    {
        get
        {
            lock (marks)
                return marks.Count;
        }
    }

    /// <summary>Call it before the work is handed to its thread; dispose the result there, once the outcome is in place.</summary>
    public static IDisposable Begin()
    {
        var mark = new Mark();
        lock (marks)
            marks.Add(mark);
        return mark;
    }

    private sealed class Mark : IDisposable
    {
        public void Dispose()
        {
            lock (marks)
                marks.Remove(this);
        }
    }
}
