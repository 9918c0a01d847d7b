using System.Diagnostics;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>The game's levelled log, switched off: nothing is written, and no call fails.</summary>
[ScriptVisible]
public static class LOG
{
    public static void Log(SceneObject? context, object? message, params object?[] args) { }

    public static void Log(object? message, params object?[] args) { }

    public static void Info(object? message, params object?[] args) { }

    public static void LogChannel(SceneObject? context, string? channel, object? message, params object?[] args) { }

    public static void LogChannel(string? channel, object? message, params object?[] args) { }

    public static void Warn(SceneObject? context, object? message, params object?[] args) { }

    public static void Warn(object? message, params object?[] args) { }

    public static void WarnChannel(SceneObject? context, string? channel, object? message, params object?[] args) { }

    public static void WarnChannel(string? channel, object? message, params object?[] args) { }

    public static void Error(SceneObject? context, object? message, params object?[] args) { }

    public static void Error(object? message, params object?[] args) { }

    public static void ErrorChannel(SceneObject? context, string? channel, object? message, params object?[] args) { }

    public static void ErrorChannel(string? channel, object? message, params object?[] args) { }

    public static void EngineLog(object? message) { }

    public static void EngineWarn(object? message) { }

    public static void EngineLogError(object? message) { }

    /// <summary>Reports a condition that does not hold. The caller goes on.</summary>
    public static void Assert(bool condition) => Assert(condition, ", stacktrace is :{0}", condition ? null : new StackTrace());

    /// <summary>Reports a condition that does not hold. The caller goes on, even when the format doesn't fit.</summary>
    public static void Assert(bool condition, string? format, params object?[]? args)
    {
        if (condition)
            return;

        if (string.IsNullOrEmpty(format))
            (format, args) = (" no assert detail, stacktrace is :{0}", [new StackTrace()]);
        try
        {
            Error("Assert failed! " + (args is { Length: > 0 } ? string.Format(format, args) : format));
        }
        catch (Exception)
        {
            // An argument's own text may fail too.
        }
    }

    public static void ShowTrelvanException(TrelvanError? error) => ShowTrelvanException("操作失败", error);

    public static void ShowTrelvanException(string? message, TrelvanError? error) => Error(message + "(Error: " + error?.GetCode() + ")");
}
