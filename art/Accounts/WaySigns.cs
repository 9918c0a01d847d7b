/*
 * Saves one picture for each outline in the dictionary, plus a rounded tag drawn apart from it.
 * Make and callers such as MoveHelp.Browser go through the same Draw, so a new outline needs no
 * other change to be saved.
 */
namespace Hushery.Art;

/// <summary>Plain signs for the ways into an account, in the stroke of the icons. None is a company's mark.</summary>
internal static class WaySigns
{
    private static readonly Dictionary<string, string> outlines = new()
    {
        ["phone"] = "M17 5 H31 Q36 5 36 10 V38 Q36 43 31 43 H17 Q12 43 12 38 V10 Q12 5 17 5 Z M22 36 H26",
        ["globe"] = "M6 24 A18 18 0 0 1 42 24 A18 18 0 0 1 6 24 H42 M24 6 Q9 24 24 42 Q39 24 24 6",
        ["friends"] = "M11 16 A7 7 0 0 1 25 16 A7 7 0 0 1 11 16 M5 40 Q5 29 18 29 Q31 29 31 40 Z M31 9 A7 7 0 0 1 31 23 M37 30 Q43 33 43 40",
        ["badge"] = "M24 5 Q31 10 40 10 V23 Q40 36 24 43 Q8 36 8 23 V10 Q17 10 24 5 Z M17 23 L22 29 L31 18",
    };

    public static void Make() => Sheet("content/UI/Account/Signs",
    [
        .. outlines.Keys.Select(name => new Part(name, 48, 48, 0, () => Draw(name, Colour(White)))),
        new("tag", 50, 48, 23, () => Round(50, 48, 24)),
    ]);

    /// <summary>
    /// The name must be a key of outlines, or the lookup throws; "tag" is not one.
    /// </summary>
    public static void Draw(string name, SKColor colour)
    {
        using var pen = Icons.Line(colour);
        Shape(pen, outlines[name]);
    }
}
