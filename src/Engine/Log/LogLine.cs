namespace Hushery.Engine;

public enum LogLevel { Info, Warning, Error, Assertion, Exception }

/// <summary>One line of the log. A line below the minimum level is still shown to sinks, with <see cref="Kept"/> false.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, string? Stack, bool Kept);
