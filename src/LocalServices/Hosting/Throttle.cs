using System.Diagnostics;

namespace Hushery.LocalServices;

/// <summary>A slow line, which all replies that use it share. It runs on real time.</summary>
internal sealed class Throttle(int bytesPerSecond)
{
    private const int PiecesPerSecond = 50;

    private readonly Stopwatch clock = Stopwatch.StartNew();
    private TimeSpan busyUntil;

    /// <summary>Small enough for a progress bar to move steadily.</summary>
    public int Piece { get; } = Math.Max(1, bytesPerSecond / PiecesPerSecond);

    /// <summary>Ends when the line has had time for these bytes.</summary>
    public Task Pass(int bytes, CancellationToken aborted)
    {
        lock (clock)
        {
            var now = clock.Elapsed;
            busyUntil = (busyUntil > now ? busyUntil : now) + TimeSpan.FromSeconds((double)bytes / bytesPerSecond);
            return Task.Delay(busyUntil - now, aborted);
        }
    }
}
