namespace Trelvan.SDK.Foundation;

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
