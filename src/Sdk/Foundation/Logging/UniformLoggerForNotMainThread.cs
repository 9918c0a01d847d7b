namespace Trelvan.SDK.Foundation;

/// <summary>The SDK's log for code on worker threads. It always writes.</summary>
public static class UniformLoggerForNotMainThread
{
    // Several threads may come here first, so this one is never made anew.
    public static UniformLoggerStub Stub { get; } = new(new DebugWriter());

    public static void Info(string tag, string message) => Stub.Write(Priority.Info, tag, message);

    public static void Warn(string tag, string message) => Stub.Write(Priority.Warn, tag, message);

    public static void Error(string tag, string message) => Stub.Write(Priority.Error, tag, message);

    public static void Exception(string tag, string message, Exception exception) => Stub.Write(Priority.Exception, tag, message, exception);
}
