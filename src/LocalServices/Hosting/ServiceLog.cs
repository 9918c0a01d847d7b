using Microsoft.Extensions.Logging;

namespace Hushery.LocalServices;

/// <summary>
/// Hands on the web server's warnings and errors only: its information lines hold whole queries, tokens included.
/// </summary>
internal sealed class ServiceLog(Action<string> write) : ILoggerFactory, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public void AddProvider(ILoggerProvider provider)
    {
    }

    public void Dispose()
    {
    }

    public bool IsEnabled(LogLevel level) => level >= LogLevel.Warning;

    public IDisposable? BeginScope<TState>(TState state)
        where TState : notnull => null;

    public void Log<TState>(
        LogLevel level, EventId id, TState state, Exception? failure, Func<TState, Exception?, string> format)
    {
        // The host reports its own failures; what is left under this name are bodies that end early on purpose.
        if (IsEnabled(level) && id.Name != "ApplicationError")
            write($"Local services: {format(state, failure)} {failure?.GetType().Name}".TrimEnd());
    }
}
