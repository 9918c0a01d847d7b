using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Writes to the runtime's log and, once asked to, also to "sdk.txt" in the log folder.</summary>
internal sealed class DesktopLogHelper : ILogHelper, ILogSink
{
    private const long MaximumSize = 1 << 20;

    [ThreadStatic] private static bool isOwnLine;
    private string? folder;
    private bool isListening;

    public void AddLogAdapter(string logFilePath, bool isValid)
    {
        folder = isValid ? logFilePath : null;
        if (folder == null || isListening) return;
        Files.CreateFolder(folder);
        isListening = true;
        Log.AddSink(this);
    }

    public void Basic(string module, string content) => Write(Log.Info, module, content);

    public void Important(string module, string content) => Write(Log.Warning, module, content);

    public void Crucial(string module, string content) => Write(Log.Error, module, content);

    // The file gets the line back from the runtime's log, where values that must stay secret have been taken out.
    void ILogSink.Write(in LogLine line)
    {
        if (!isOwnLine || folder is not { } target) return;
        var file = Path.Join(target, "sdk.txt");
        if (Files.Size(file) >= MaximumSize) File.Move(file, Path.Join(target, "sdk-old.txt"), overwrite: true);
        File.AppendAllText(file, $"{DateTime.UtcNow:yyyy-MM-dd HH:mm:ss.fff} {line.Level} {line.Text}\n");
    }

    private static void Write(Action<string> log, string module, string content)
    {
        isOwnLine = true;
        try
        {
            log($"[{module}] {content}");
        }
        finally
        {
            isOwnLine = false;
        }
    }
}
