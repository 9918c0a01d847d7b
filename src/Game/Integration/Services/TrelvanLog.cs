using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Utils.Common;

/// <summary>The log of the game's glue to the SDK, with a level of its own. A higher level writes less.</summary>
public static class TrelvanLog
{
    private static readonly ProcessWide<LEVEL> sLevel = new(() => LEVEL.DEBUG);

    public enum LEVEL { DEBUG = 1, WARNING = 2, ERROR = 3, NONE = 99 }

    public static void SetLevel(LEVEL level) => sLevel.Value = level;

    public static void Debug(string format, params object?[] arguments) => Write(LEVEL.DEBUG, Log.Info, format, arguments);

    public static void Warning(string format, params object?[] arguments) => Write(LEVEL.WARNING, Log.Warning, format, arguments);

    public static void Error(string format, params object?[] arguments) => Write(LEVEL.ERROR, Log.Error, format, arguments);

    public static void Exception(Exception exception)
    {
        if (sLevel.Value <= LEVEL.ERROR)
            Log.Exception(exception);
    }

    // Without arguments it is a message, whose braces mean nothing.
    private static void Write(LEVEL level, Action<string> log, string format, object?[] arguments)
    {
        if (sLevel.Value <= level)
            log(arguments.Length == 0 ? format : string.Format(format, arguments));
    }
}
