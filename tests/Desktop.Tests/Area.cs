namespace Hushery.Desktop.Tests;

/// <summary>A part of the screen, without its right and bottom edge.</summary>
internal readonly record struct Area(int Left, int Top, int Right, int Bottom)
{
    public double Part(Picture picture, Func<int, bool> counts)
    {
        var found = 0;
        for (var y = Top; y < Bottom; y++)
            for (var x = Left; x < Right; x++)
                found += counts(picture[x, y]) ? 1 : 0;
        return (double)found / ((Right - Left) * (Bottom - Top));
    }

    /// <param name="tolerance">How far red, green or blue may lie apart: a list that has scrolled to its place is drawn a trace differently from one that began there.</param>
    public bool Differs(Picture a, Picture b, int tolerance = 0)
    {
        for (var y = Top; y < Bottom; y++)
            for (var x = Left; x < Right; x++)
                if (a[x, y] != b[x, y] && Distance(a[x, y], b[x, y]) > tolerance)
                    return true;
        return false;
    }

    private static int Distance(int a, int b) =>
        Math.Max(Math.Abs((a >> 16) - (b >> 16)), Math.Max(Math.Abs((a >> 8 & 0xFF) - (b >> 8 & 0xFF)), Math.Abs((a & 0xFF) - (b & 0xFF))));
}
