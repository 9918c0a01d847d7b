namespace Trelvan.SDK.Foundation;

/// <summary>The writers of one logger.</summary>
public sealed class UniformLoggerStub(AbstractLogWriter writer)
{
    private readonly List<AbstractLogWriter> logWriters = [writer];

    public void Append(AbstractLogWriter writer)
    {
        if (!logWriters.Contains(writer)) logWriters.Add(writer);
    }

    internal void Write(Priority priority, string tag, string message, Exception? exception = null)
    {
        foreach (var writer in logWriters)
            if (writer.IsLoggable()) writer.Write(priority, tag, message, exception);
    }
}
