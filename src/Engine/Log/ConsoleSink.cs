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
        Print(output, line.Stack == null ? text : text + "\n" + line.Stack);
    }

    /// <summary>Writes a line for whoever reads the console, if anyone does.</summary>
    public static void Print(TextWriter output, string text)
    {
        try
        {
            output.WriteLine(text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The terminal has been closed, or there was none, and the program goes on, if only to its end.
        }
    }
}
