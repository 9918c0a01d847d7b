using System.Diagnostics;

namespace Hushery.Desktop;

/// <summary>Lets frames begin at an even rate, whatever the display does.</summary>
internal sealed class Pacer
{
    private const double LongestSleep = 4;

    private long next = Stopwatch.GetTimestamp();

    /// <summary>Fixes when the next frame is due. One that took too long is followed at once, never by a burst.</summary>
    public void FinishFrame(int framesPerSecond) =>
        next = Math.Max(next + Stopwatch.Frequency / framesPerSecond, Stopwatch.GetTimestamp());

    /// <summary>Sleeps for a few milliseconds at most. False when the next frame is due.</summary>
    public bool Sleep()
    {
        var left = Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), next);
        if (left <= TimeSpan.Zero)
            return false;
        // Whole milliseconds, rounded up: the next frame makes up for it.
        Thread.Sleep((int)Math.Ceiling(Math.Min(left.TotalMilliseconds, LongestSleep)));
        return true;
    }
}
