/*
 * Keeps the passed time as one count of ticks and derives all three readings from it, so they move
 * together. As Time.Clock it is stepped by each BeginFrame, also while the game is paused.
 */
namespace Hushery.Engine;

/// <summary>A clock that moves only with the frames, or when told.</summary>
public sealed class ManualClock(DateTimeOffset? start = null) : Clock
{
    private readonly long startUnix = (start ?? new DateTimeOffset(2026, 1, 1, 12, 0, 0, TimeSpan.Zero)).ToUnixTimeMilliseconds();
    private long passedTicks;

    public override double RealSeconds => (double)Interlocked.Read(ref passedTicks) / TimeSpan.TicksPerSecond;
    public override long UnixMilliseconds => startUnix + Interlocked.Read(ref passedTicks) / TimeSpan.TicksPerMillisecond;
    public override long BootMilliseconds => 60_000 + Interlocked.Read(ref passedTicks) / TimeSpan.TicksPerMillisecond;

    /// <summary>
    /// Rounds to whole ticks of 100 nanoseconds, so 0.02 seconds adds 200,000. The atomic add lets
    /// other threads read or advance meanwhile.
    /// </summary>
    public void Advance(double seconds) => Interlocked.Add(ref passedTicks, (long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    internal override void Step(double seconds) => Advance(seconds);
}
