/*
 * Keeps a list of calls with their due times, which Run works through against the game clock.
 * Cancelling only marks entries as over, so a call may cancel or add others while Run is looping;
 * Run removes the marked ones at its end.
 */
namespace Hushery.Engine;

/// <summary>Calls that components asked for after some seconds of game time.</summary>
internal static class DelayedCalls
{
    private static readonly List<Entry> entries = [];

    static DelayedCalls() => ProcessState.Register(entries.Clear);

    public static void Add(Component owner, Action call, float seconds, float every) =>
        entries.Add(new Entry(owner, call, every) { Due = Time.GameSeconds + seconds });

    /// <summary>
    /// Delegates compare by target and method, so a fresh delegate for the same method on the same
    /// object matches.
    /// </summary>
    public static void Cancel(Component owner, Action call)
    {
        foreach (var entry in entries)
            if (entry.Owner == owner && entry.Call == call)
                entry.IsOver = true;
    }

    public static void RemoveAll(Component owner)
    {
        foreach (var entry in entries)
            if (entry.Owner == owner)
                entry.IsOver = true;
    }

    public static void Run()
    {
        // Calls added during this run wait for the next one, even with a delay of zero.
        var count = entries.Count;
        for (var i = 0; i < count; i++)
        {
            var entry = entries[i];
            if (entry.IsOver || Time.GameSeconds < entry.Due)
                continue;
            if (entry.Owner.IsDestroyed)
            {
                entry.IsOver = true;
                continue;
            }
            // Counting from the due time avoids drift. Due at 1.0 and repeating every 0.5, a call
            // run at 1.2 is next due at 1.5. Both fields are set before the call so that a
            // cancellation made inside it lasts.
            entry.Due += entry.Every;
            entry.IsOver = entry.Every <= 0;
            try
            {
                entry.Call();
            }
            catch (Exception e)
            {
                // A repeating call that throws is not tried again.
                entry.IsOver = true;
                entry.Owner.LogFailure(e, entry.Call.Method.Name);
            }
        }
        var kept = 0;
        for (var i = 0; i < entries.Count; i++)
            if (!entries[i].IsOver)
                entries[kept++] = entries[i];
        entries.RemoveRange(kept, entries.Count - kept);
    }

    private sealed class Entry(Component owner, Action call, float every)
    {
        public Component Owner { get; } = owner;
        public Action Call { get; } = call;
        public float Every { get; } = every;
        public double Due { get; set; }
        public bool IsOver { get; set; }
    }
}
