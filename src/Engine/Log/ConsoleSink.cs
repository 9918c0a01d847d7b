namespace Hushery.Engine;

/// <summary>Writes kept lines to the console, warnings and worse to the error stream.</summary>
public sealed class ConsoleSink : ILogSink
{
    public void Write(in LogLine line)
    {
        if (!line.Kept || line.Level < Log.ConsoleLevel)
            return;
        var output = line.Level == LogLevel.Info ? Console.Out : Console.Error;
        var text = line.Level == LogLevel.Info ? line.Text : $"{line.Level}: {line.Text}";
        try
        {
            output.WriteLine(line.Stack == null ? text : text + "\n" + line.Stack);
        }
        catch (IOException)
        {
            // The terminal has been closed, and the program goes on, if only to its end.
        }
    }
}
