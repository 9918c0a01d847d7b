using System.Globalization;
using System.Text;

namespace Hushery.Engine;

/// <summary>Writes the log to "log.txt", for its owner's eyes only. The run before stays as "log-old.txt".</summary>
public sealed class LogFile : ILogSink, IDisposable
{
    internal const int MostBytes = 5 << 20;

    private static readonly ProcessWide<IReadOnlyList<string>> paths = new(() => []);

    private readonly FileStream file;

    private LogFile(FileStream file) => this.file = file;

    /// <summary>This run's file and the last one's, which may be missing. None while the log goes to no file.</summary>
    public static IReadOnlyList<string> Paths => paths.Value;

    public string Path => file.Name;

    /// <summary>Begins with the lines so far and takes all that follow until it is disposed. Null when it can't be written.</summary>
    public static LogFile? Open(string folder)
    {
        var (path, old) = (System.IO.Path.Combine(folder, "log.txt"), System.IO.Path.Combine(folder, "log-old.txt"));
        try
        {
            if (File.Exists(path))
                File.Move(path, old, overwrite: true);
            var log = new LogFile(Files.CreateNew(path, isPrivate: true));
            Log.AddSink(log, replay: true);
            paths.Value = [path, old];
            return log;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e, $"Opening {path}");
            return null;
        }
    }

    public void Write(in LogLine line)
    {
        if (!line.Kept)
            return;
        var text = line.Stack == null ? line.Text : $"{line.Text}\n{line.Stack}";
        var bytes = Encoding.UTF8.GetBytes(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss.fff} {line.Level}: {text}\n"));
        try
        {
            if (file.Position + bytes.Length > MostBytes)
                DropOlderHalf();
            file.Write(bytes);
        }
        catch (IOException)
        {
            // A full disk costs lines. Telling of each would flood the terminal.
        }
    }

    public void Dispose()
    {
        Log.RemoveSink(this);
        file.Dispose();
    }

    // The newest lines are those that tell why something went wrong.
    private void DropOlderHalf()
    {
        var newer = new byte[MostBytes / 2];
        file.Position -= newer.Length;
        file.ReadExactly(newer);
        file.SetLength(0);
        file.Write("(Earlier lines were dropped.)\n"u8);
        file.Write(newer.AsSpan(Array.IndexOf(newer, (byte)'\n') + 1));
    }
}
