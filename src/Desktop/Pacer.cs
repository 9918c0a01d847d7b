using System.Diagnostics;

namespace Hushery.Desktop;

/// <summary>Lets frames begin at an even rate, whatever the display does.</summary>
internal sealed class Pacer
{
    private long next = Stopwatch.GetTimestamp();

    /// <summary>Sleeps until the next frame is due. One that took too long is followed at once, never by a burst.</summary>
    public void FinishFrame(int framesPerSecond)
    {
        next = Math.Max(next + Stopwatch.Frequency / framesPerSecond, Stopwatch.GetTimestamp());
        var left = Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), next);
        // Whole milliseconds, rounded up: the next frame makes up for it.
        if (left > TimeSpan.Zero)
            Thread.Sleep((int)Math.Ceiling(left.TotalMilliseconds));
    }
}
