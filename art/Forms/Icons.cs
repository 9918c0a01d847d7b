/*
 * Keeps a table of path outlines, makes a sheet of white icons from it and lends the same outlines
 * to other pictures in a chosen colour. Make walks the table and gives each sprite a callback to
 * Draw, which looks the outline up by name and strokes it with the pen from Line. Draw paints at
 * the canvas's origin, so a picture that wants a sign elsewhere or at another size moves and
 * scales the canvas first.
 */
namespace Hushery.Art;

/// <summary>White signs that the forms tint. All are drawn in a square of 48 with one stroke.</summary>
internal static class Icons
{
    /// <summary>
    /// A key is both the sprite's name on the sheet and the word that other drawings pass to Draw.
    /// Nothing checks those words at compile time, so renaming "check" or "heart" breaks their
    /// users only when they draw.
    /// </summary>
    private static readonly Dictionary<string, string> outlines = new()
    {
        ["back"] = "M29 10 L15 24 L29 38",
        ["next"] = "M19 10 L33 24 L19 38",
        ["close"] = "M12 12 L36 36 M36 12 L12 36",
        ["plus"] = "M24 11 V37 M11 24 H37",
        ["check"] = "M10 25 L20 35 L38 14",
        ["again"] = "M9 24 A15 15 0 1 0 14 13 L8 19 M8 9 V19 H18",
        ["book"] = "M24 13 Q16 7 5 10 V37 Q16 34 24 40 Q32 34 43 37 V10 Q32 7 24 13 V40",
        ["gift"] = "M7 17 H41 V25 H7 Z M10 25 V41 H38 V25 M24 17 V41 M24 17 C10 17 12 3 20 8 Q23 10 24 17 Q25 10 28 8 C36 3 38 17 24 17",
        ["person"] = "M16 15 A8 8 0 0 1 32 15 A8 8 0 0 1 16 15 M9 41 Q9 29 24 29 Q39 29 39 41 Z",
        ["readers"] = "M4 24 Q24 0 44 24 Q24 48 4 24 Z M19 24 A5 5 0 0 1 29 24 A5 5 0 0 1 19 24",
        ["comment"] = "M15 8 H33 A10 10 0 0 1 43 18 V24 A10 10 0 0 1 33 34 H23 L13 42 V34 A10 10 0 0 1 5 24 V18 A10 10 0 0 1 15 8 Z",
        ["smile"] = "M6 24 A18 18 0 0 1 42 24 A18 18 0 0 1 6 24 M16 28 Q24 37 32 28 M18 18 V20 M30 18 V20",
        ["heart"] = "M24 40 C-6 21 11 -1 24 15 C37 -1 54 21 24 40 Z",
        ["send"] = "M42 6 L5 20 L21 27 L28 43 Z M21 27 L31 17",
        ["flag"] = "M11 42 V8 Q18 4 25 8 T39 8 V27 Q32 31 25 27 T11 27",
        ["lock"] = "M14 21 H34 Q38 21 38 25 V38 Q38 42 34 42 H14 Q10 42 10 38 V25 Q10 21 14 21 Z M16 21 V14 A8 8 0 0 1 32 14 V21 M24 29 V34",
        ["clock"] = "M6 24 A18 18 0 0 1 42 24 A18 18 0 0 1 6 24 M24 14 V24 L31 29",
        ["play"] = "M16 9 L39 24 L16 39 Z",
        ["sound"] = "M6 19 H14 L24 10 V38 L14 29 H6 Z M31 18 Q35 24 31 30 M37 12 Q46 24 37 36",
        ["share"] = "M24 30 V6 M16 13 L24 5 L32 13 M15 21 H10 V42 H38 V21 H33",
        ["copy"] = "M17 17 H41 V41 H17 Z M9 31 H7 V7 H31 V9",
        ["alert"] = "M24 7 L43 40 H5 Z M24 20 V27 M24 33.5 V33.6",
    };

    public static void Make()
    {
        // The full heart shares the outline of "heart" and only adds the filling, so both have the
        // same outer edge.
        Sheet("content/UI/Icons", [
            .. outlines.Keys.Select(name => new Part(name, 48, 48, 0, () => Draw(name, Colour(White)))),
            new("heartFull", 48, 48, 0, () => Draw("heart", Colour(White), SKPaintStyle.StrokeAndFill)),
        ]);
    }

    /// <summary>One of the signs, for pictures that hold it.</summary>
    public static void Draw(string name, SKColor colour, SKPaintStyle style = SKPaintStyle.Stroke)
    {
        using var pen = Line(colour);
        pen.Style = style;
        // A name that is not in the table throws here.
        Shape(pen, outlines[name]);
    }

    /// <summary>The stroke of every icon.</summary>
    public static SKPaint Line(SKColor colour) => Stroke(colour, 4);
}
