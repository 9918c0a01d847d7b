/*
 * Draws three currency icons and writes the same parts to two sheets, so both stay alike. The
 * drawing methods are public, letting other atlases reuse them, as BookDetail does with Key.
 */
namespace Hushery.Art;

/// <summary>Key, diamond and clover, each in a square of 64, for every picture that shows them.</summary>
internal static class Currencies
{
    public static void Make()
    {
        Part[] parts = [new("key", 64, 64, 0, Key), new("diamond", 64, 64, 0, Diamond), new("clover", 64, 64, 0, Clover)];
        Sheet("content/UI/Currencies", parts);
        Sheet("sample/bundle/UI/Icons/Currencies", parts);
    }

    public static void Key()
    {
        using var gold = Gradient(new(10, 6), new(54, 60), Colour("FFDF9A"), Colour(Amber), Colour("DE9438"));
        (gold.Style, gold.StrokeWidth, gold.StrokeCap) = (SKPaintStyle.Stroke, 8, SKStrokeCap.Round);
        Canvas.DrawCircle(21, 21, 12, gold);
        Shape(gold, "M30 30 L55 55 M42 42 L35 49 M51 51 L45 57");
        Line("M10 17 A12 12 0 0 1 17 10", $"{Cream}/85", 2.5f);
    }

    public static void Diamond()
    {
        // The full silhouette comes first; the facets then cover parts of it, and what they leave
        // bare forms the darkest sides.
        Flat("M17 9 H47 L61 26 L32 59 L3 26 Z", "3F93D6");
        Flat("M17 9 H47 L61 26 H3 Z", "62B9EE");
        Flat("M19 26 H45 L32 59 Z", "7FCBF5");
        Flat("M32 9 L45 26 H19 Z", "C9EDFF");
        Flat("M17 9 L19 26 H3 Z", "A5DCFA");
        Star(47, 13, 8, Colour(White));
    }

    public static void Clover()
    {
        Line("M32 30 Q33 50 40 60", "3E9460", 4);
        // The gradient runs from the leaf's base to its tip and turns with each leaf. The angles
        // 45, 135, 225 and 315 set the leaves on the diagonals, over the stem's top.
        using var leaf = Gradient(new(0, 0), new(0, -28), Colour("3E9C62"), Colour("86DB9C"));
        for (var i = 0; i < 4; i++)
            At(32, 29, () => Shape(leaf, "M0 -1 C-27 -19 -11 -38 0 -24 C11 -38 27 -19 0 -1"), degrees: 45 + 90 * i);
    }
}
