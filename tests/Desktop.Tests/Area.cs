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

    public bool Differs(Picture a, Picture b)
    {
        for (var y = Top; y < Bottom; y++)
            for (var x = Left; x < Right; x++)
                if (a[x, y] != b[x, y])
                    return true;
        return false;
    }
}
