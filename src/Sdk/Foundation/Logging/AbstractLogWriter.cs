namespace Trelvan.SDK.Foundation;

public enum Priority { Info, Warn, Error, Exception }

/// <summary>One destination of log lines.</summary>
public abstract class AbstractLogWriter
{
    public virtual bool IsLoggable() => true;

    public abstract void Write(Priority priority, string tag, string message, Exception? exception);
}
