using Hushery.Engine;

/// <summary>The game's levelled log, switched off: nothing is written, and no call fails.</summary>
public static class LOG
{
    public static void Log(object? message, params object?[] args) { }
    public static void Info(object? message, params object?[] args) { }
    public static void Warn(object? message, params object?[] args) { }
    public static void Error(object? message, params object?[] args) { }
}
