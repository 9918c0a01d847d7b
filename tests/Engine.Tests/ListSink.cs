namespace Hushery.Engine.Tests;

/// <summary>Keeps every line of the log.</summary>
public sealed class ListSink : ILogSink
{
    public List<LogLine> Lines { get; } = [];

    public void Write(in LogLine line)
    {
        lock (Lines)
            Lines.Add(line);
    }
}
