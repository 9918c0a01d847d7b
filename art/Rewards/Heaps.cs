namespace Hushery.Art;

/// <summary>Keys and diamonds by the handful, each picture in a square of 96.</summary>
internal static class Heaps
{
    /// <summary>A key, in its square of 64, that also shows on gold.</summary>
    public static void EdgedKey()
    {
        using var edge = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 0, 1.2f, 1.2f, Colour("8A4A30")) };
        Canvas.SaveLayer(edge);
        Currencies.Key();
        Canvas.Restore();
    }

    /// <summary>Keys that hang from one ring.</summary>
    public static void Keys(int count)
    {
        var spread = Math.Min(44, 130f / count);
        for (var i = 0; i < count; i++)
            At(48, 28, () => At(-13, -13, EdgedKey), 0.82f, 45 + (i - (count - 1) / 2f) * spread);
        using var ring = Stroke(Colour(Rose), 4);
        Canvas.DrawCircle(48, 22, 12, ring);
    }

    /// <summary>A pyramid with so many diamonds in its lowest row.</summary>
    public static void Diamonds(int lowest)
    {
        var size = 92 / (1 + (lowest - 1) * 0.8f);
        for (var row = lowest - 1; row >= 0; row--)
            for (var i = 0; i < lowest - row; i++)
                At(2 + (i + row / 2f) * size * 0.8f, 90 - size - row * size * 0.56f, Currencies.Diamond, size / 64);
    }

    /// <summary>An open purse with the heap looking out.</summary>
    public static void Purse(Action heap)
    {
        At(14, -12, heap, 0.7f);
        using var cloth = Gradient(new(30, 40), new(64, 94), Colour("E0587A"), Colour("96284E"));
        Shape(cloth, "M18 42 Q48 52 78 42 L70 56 Q94 94 48 94 Q2 94 26 56 Z");
        Line("M26 56 Q48 64 70 56 M48 60 L42 72 M48 60 L55 71", Amber, 4);
    }
}
