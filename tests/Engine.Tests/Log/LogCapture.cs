namespace Hushery.Engine.Tests;

/// <summary>Collects log lines while a test runs.</summary>
public sealed class LogCapture : ILogSink, IDisposable
{
    private readonly List<LogLine> lines = [];

    public LogCapture(bool replay = false) => Log.AddSink(this, replay);

    public IReadOnlyList<LogLine> Lines
    {
        get
        {
            lock (lines)
                return [.. lines];
        }
    }

    /// <summary>The kept lines of a level or worse.</summary>
    public IReadOnlyList<string> Texts(LogLevel from = LogLevel.Warning) =>
        [.. Lines.Where(l => l.Kept && l.Level >= from).Select(l => l.Text)];

    public void Write(in LogLine line)
    {
        lock (lines)
            lines.Add(line);
    }

    public void Dispose() => Log.RemoveSink(this);
}
