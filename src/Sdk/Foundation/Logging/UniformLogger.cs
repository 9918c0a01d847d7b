using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>
/// The SDK's trace on the main thread, which the launch switches off: what a developer must hear goes to
/// <see cref="Log"/>. Lines carry names, codes and states; never keys, tokens, signatures,
/// parameter values or bodies.
/// </summary>
public static class UniformLogger
{
    private static readonly ProcessWide<UniformLoggerStub> stub = new(() => new UniformLoggerStub(new PlatformWriter()));

    public static UniformLoggerStub Stub => stub.Value;

    public static void Info(string tag, string message) => Write(Priority.Info, tag, message);

    public static void Warn(string tag, string message) => Write(Priority.Warn, tag, message);

    public static void Error(string tag, string message) => Write(Priority.Error, tag, message);

    public static void Exception(string tag, string message, Exception exception)
    {
        if (!TrelvanSDKRunningTimeConfig.ENABLE_LOG) return;
        Log.Exception(exception);
        Stub.Write(Priority.Exception, tag, message, exception);
    }

    private static void Write(Priority priority, string tag, string message)
    {
        if (TrelvanSDKRunningTimeConfig.ENABLE_LOG) Stub.Write(priority, tag, message);
    }
}
