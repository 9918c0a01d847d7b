using System.Runtime.InteropServices;
using Hushery.Engine;

/// <summary>The last lines of the log, for the console. Only <see cref="Write"/> may be called off the main thread.</summary>
public sealed class LogHistory : ILogSink
{
    public const int Capacity = 5000;

    private readonly Queue<LogLine> arrived = [];
    private readonly List<LogLine> lines = [], shown = [];
    private readonly int[] counts = new int[Enum.GetValues<LogLevel>().Length];

    /// <summary>The lines of the levels that aren't hidden, oldest first.</summary>
    public IReadOnlyList<LogLine> Shown => shown;

    /// <summary>One bit for each level.</summary>
    public int HiddenLevels
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            shown.Clear();
            shown.AddRange(lines.Where(line => Shows(line.Level)));
        }
    }

    /// <summary>Lines that are worse than a warning.</summary>
    public int ErrorCount => CountOf(LogLevel.Error) + CountOf(LogLevel.Assertion) + CountOf(LogLevel.Exception);

    public int CountOf(LogLevel level) => counts[(int)level];

    public bool Shows(LogLevel level) => (HiddenLevels & (1 << (int)level)) == 0;

    public void Show(LogLevel level, bool isShown) => HiddenLevels = isShown ? HiddenLevels & ~(1 << (int)level) : HiddenLevels | (1 << (int)level);

    // Under the log's lock, so it only queues. Nobody takes the lines while the console is closed.
    public void Write(in LogLine line)
    {
        lock (arrived)
        {
            if (arrived.Count == Capacity)
                arrived.Dequeue();
            arrived.Enqueue(line);
        }
    }

    /// <summary>Takes in what has been written since the last call; false when that is nothing.</summary>
    /// <param name="pushedOut">How many of the shown lines had to go for it.</param>
    public bool TakeNew(out int pushedOut)
    {
        pushedOut = 0;
        lock (arrived)
        {
            if (arrived.Count == 0)
                return false;
            while (arrived.TryDequeue(out var line))
                Add(line);
        }

        var excess = Math.Max(lines.Count - Capacity, 0);
        foreach (ref readonly var line in CollectionsMarshal.AsSpan(lines)[..excess])
        {
            counts[(int)line.Level]--;
            if (Shows(line.Level))
                pushedOut++;
        }

        lines.RemoveRange(0, excess);
        shown.RemoveRange(0, pushedOut);
        return true;
    }

    public void Clear()
    {
        lock (arrived)
            arrived.Clear();
        lines.Clear();
        shown.Clear();
        Array.Clear(counts);
    }

    private void Add(in LogLine line)
    {
        lines.Add(line);
        counts[(int)line.Level]++;
        if (Shows(line.Level))
            shown.Add(line);
    }
}
