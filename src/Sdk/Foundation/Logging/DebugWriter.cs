using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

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
