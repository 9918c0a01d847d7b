/*
 * Collects the durations of frames and sums them up as their count, median and 95th percentile
 * when asked for text.
 */
using System.Globalization;

namespace Hushery.Desktop;

/// <summary>What the frames of one run took.</summary>
internal sealed class FrameTimes
{
    private readonly List<TimeSpan> times = [];

    public void Add(TimeSpan time) => times.Add(time);

    public override string ToString()
    {
        if (times.Count == 0)
            return "No frame was drawn.";
        var sorted = times.Order().ToArray();
        return string.Create(CultureInfo.InvariantCulture,
            $"{sorted.Length} frames: median {At(0.5).TotalMilliseconds:0.00} ms, 95th percentile {At(0.95).TotalMilliseconds:0.00} ms");

        // Nearest rank, without interpolation: of 10 frames, 0.5 takes index 4 and 0.95 index 9.
        TimeSpan At(double part) => sorted[(int)Math.Ceiling(part * sorted.Length) - 1];
    }
}
