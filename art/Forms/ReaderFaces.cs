/*
 * Draws three portraits on one plan: InDisc clips the canvas to a circle, paints the sky and runs
 * the portrait's callback, in which Head supplies shirt, neck and face. Portraits are painted from
 * back to front, so hair drawn before Head lies behind the face and what comes after lies over it.
 */
namespace Hushery.Art;

/// <summary>The three faces that stand for readers, each in a disc of 176.</summary>
internal static class ReaderFaces
{
    public static void Bob() => InDisc("FFD98E", "EE8F62", () =>
    {
        Flat("M38 84 C34 10 142 10 138 84 L142 122 Q88 142 34 122 Z", "3A2447");
        Head("F6CDB0", "E0A98A", Rose);
        Flat("M46 80 C42 22 134 22 130 80 Q104 74 94 54 Q78 76 46 80 Z", "3A2447");
        Star(122, 54, 13, Colour(Amber));
    });

    public static void Curls() => InDisc("A5E0D2", "4F9DB0", () =>
    {
        // Drawn before Head, which covers their inner parts: this one reaches x = 63, but the face
        // begins near 48.
        Curl(46, 74, 17);
        Curl(130, 74, 17);
        Head("B87A52", "96593A", Amber);
        foreach (var (x, y) in new[] { (54, 52), (75, 41), (101, 41), (122, 52) })
            Curl(x, y, 21);
        using var rims = Stroke(Colour(Cream), 3.5f);
        Canvas.DrawCircle(71, 90, 13, rims);
        Canvas.DrawCircle(105, 90, 13, rims);
        Shape(rims, "M84 88 Q88 85 92 88");

        static void Curl(float x, float y, float radius) => Dot(x, y, radius, Ink);
    });

    public static void Beanie() => InDisc("D2C0F5", "8C70CC", () =>
    {
        Flat("M44 66 H132 Q148 108 138 146 Q88 130 38 146 Q28 108 44 66 Z", "C9622F");
        Head("FBDDC4", "E8B89A", "2F7F86");
        Flat("M48 66 H100 Q80 84 48 86 Z", "C9622F");
        // The bobble comes before the cap, which hides its lower part from about y = 25 down.
        Dot(88, 19, 11, Cream);
        Flat("M45 64 C44 12 132 12 131 64 Z", Violet);
        Flat("M42 58 Q88 44 134 58 Q139 66 134 74 Q88 60 42 74 Q37 66 42 58 Z", "6A56A6");
    });

    private static void InDisc(string top, string bottom, Action draw)
    {
        Canvas.Save();
        // The square is 174 wide and the radius 87, half of that, so the clip is a full circle
        // with one unit left free around it.
        using var disc = new SKRoundRect(new(1, 1, 175, 175), 87);
        Canvas.ClipRoundRect(disc, antialias: true);
        using var sky = Gradient(new(0, 0), new(0, 176), Colour(top), Colour(bottom));
        Canvas.DrawPaint(sky);
        draw();
        Canvas.Restore();
    }

    private static void Head(string skin, string shadow, string shirt)
    {
        Flat("M24 180 Q28 140 88 138 Q148 140 152 180 Z", shirt);
        Flat("M75 118 H101 V142 Q88 156 75 142 Z", shadow);
        Flat("M48 82 C48 30 128 30 128 82 C128 146 48 146 48 82 Z", skin);
        foreach (var side in new[] { -1, 1 })
        {
            // The eyes fall at x = 71 and 105, where Curls centres the rims of the glasses; move
            // them together.
            Dot(88 + 17 * side, 90, 4.5f, Ink);
            Dot(88 + 26 * side, 105, 7, $"{Rose}/22");
        }
        Line("M78 109 Q88 118 98 109", Ink, 3.5f);
    }

    // The edge of Brush's own disc differs in the last bits.
    private static void Dot(float x, float y, float radius, string tint) => Box(x - radius, y - radius, 2 * radius, 2 * radius, tint, radius);
}
