namespace Hushery.Engine;

/// <summary>The runtime's log. Every member may be used from any thread.</summary>
public static class Log
{
    private const int RememberedLines = 5000;

    // A message may quote a whole reply. A stack begins with its exception's message.
    private const int MostCharacters = 2000, MostStackCharacters = 10_000;

    private static readonly Lock gate = new();
    private static readonly Queue<LogLine> remembered = new();
    internal static readonly List<ILogSink> sinks = [];
    private static Redaction redaction = new();

    static Log()
    {
        Reset();
        ProcessState.Register(Reset);
    }

    /// <summary>Lines below this level reach the sinks marked as not kept.</summary>
    public static LogLevel MinimumLevel { get; set; }

    /// <summary>Lines below this level stay off the console.</summary>
    public static LogLevel ConsoleLevel { get; set; }

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Assertion(string message) => Write(LogLevel.Assertion, message);

    public static void Exception(string message) => Write(LogLevel.Exception, message);

    public static void Exception(Exception e, string? context = null)
    {
        var text = $"{e.GetType().Name}: {e.Message}";
        Write(LogLevel.Exception, context == null ? text : $"{context}: {text}", e.ToString());
    }

    /// <summary>Adds a sink; with <paramref name="replay"/> it first gets the lines so far.</summary>
    public static void AddSink(ILogSink sink, bool replay = false)
    {
        lock (gate)
        {
            if (replay)
                foreach (var line in remembered.ToArray())
                    sink.Write(line);
            sinks.Add(sink);
        }
    }

    public static void RemoveSink(ILogSink sink)
    {
        lock (gate)
            sinks.Remove(sink);
    }

    /// <summary>Names further fields whose values must never be written.</summary>
    public static void Redact(params string[] names)
    {
        lock (gate)
            redaction = redaction.With(names);
    }

    private static void Write(LogLevel level, string message, string? stack = null)
    {
        var line = new LogLine(level, Keep(message, MostCharacters), stack == null ? null : Keep(stack, MostStackCharacters), level >= MinimumLevel);
        lock (gate)
        {
            remembered.Enqueue(line);
            if (remembered.Count > RememberedLines)
                remembered.Dequeue();
            for (var i = 0; i < sinks.Count; i++)
            {
                try
                {
                    sinks[i].Write(line);
                }
                catch (Exception e)
                {
                    ConsoleSink.Print(Console.Error, $"A log sink failed: {e.Message}");
                }
            }
        }
    }

    private static string Keep(string text, int most) =>
        text.Length <= most ? redaction.Apply(text) : $"{redaction.Apply(text[..most])}… ({text.Length} characters)";

    private static void Reset()
    {
        lock (gate)
        {
            MinimumLevel = ConsoleLevel = LogLevel.Info;
            redaction = new Redaction();
            remembered.Clear();
            sinks.Clear();
            sinks.Add(new ConsoleSink());
        }
    }
}
