using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

public enum Priority { Info, Warn, Error, Exception }

/// <summary>One destination of log lines.</summary>
public abstract class AbstractLogWriter
{
    public virtual bool IsLoggable() => true;

    public abstract void Write(Priority priority, string tag, string message, Exception? exception);
}

/// <summary>Writes to the runtime's debug log.</summary>
public sealed class DebugWriter : AbstractLogWriter
{
    public override void Write(Priority priority, string tag, string message, Exception? exception)
    {
        var line = "##" + tag + "##" + message;
        if (exception != null) Log.Exception(exception);
        else if (priority == Priority.Info) Log.Info(line);
        else if (priority == Priority.Warn) Log.Warning(line);
        else Log.Error(line);
    }
}

/// <summary>Writes to the SDK's own log, which may also be kept in files.</summary>
public sealed class PlatformWriter : AbstractLogWriter
{
    public override void Write(Priority priority, string tag, string message, Exception? exception)
    {
        if (priority == Priority.Info) LogHelper.Basic(tag, message);
        else if (priority == Priority.Warn) LogHelper.Important(tag, message);
        else LogHelper.Crucial(tag, message + " : " + exception?.StackTrace);
    }
}
