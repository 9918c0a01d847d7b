namespace Hushery.Engine;

/// <summary>Where the engine's clocks come from. Tests hand in a <see cref="ManualClock"/>.</summary>
public abstract class Clock
{
    /// <summary>The device's time zone.</summary>
    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Local;

    /// <summary>Seconds that have really passed since the program started, sleep included.</summary>
    public abstract double RealSeconds { get; }

    public abstract long UnixMilliseconds { get; }

    /// <summary>Milliseconds since the machine started, sleep included.</summary>
    public abstract long BootMilliseconds { get; }

    /// <summary>Told at the start of each frame how long it is; only clocks that are stepped by hand listen.</summary>
    internal virtual void Step(double seconds) { }
}
