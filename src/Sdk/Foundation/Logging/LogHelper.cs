using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>The platform's log, which can keep the SDK's lines in files for a later upload.</summary>
public interface ILogHelper
{
    void AddLogAdapter(string logFilePath, bool isValid);

    void Basic(string module, string content);

    void Important(string module, string content);

    void Crucial(string module, string content);
}

public static class LogHelper
{
    private static readonly ProcessWide<ILogHelper?> platform = new(() => new DesktopLogHelper());

    public static ILogHelper? Platform { get => platform.Value; set => platform.Value = value; }

    public static string LogFileDir => Folders.PersistentData + "/sdk-log";

    public static string LogFileTmpDir => Folders.PersistentData + "/sdk-log-tmp";

    /// <summary>Keeps the lines that follow in the log folder when <paramref name="isValid"/> is set.</summary>
    public static void AddLogAdapter(bool isValid) => Platform?.AddLogAdapter(LogFilePath(), isValid);

    public static void Basic(string module, string content) => Platform?.Basic(module, content);

    public static void Important(string module, string content) => Platform?.Important(module, content);

    public static void Crucial(string module, string content) => Platform?.Crucial(module, content);

    public static string LogFilePath() => Platform == null ? "" : LogFileDir;

    // The name stands twice in the path; uploads of earlier versions worked there too.
    public static string LogFileTmpPath() => Platform == null ? "" : LogFileTmpDir + "/sdk-log-tmp";
}
