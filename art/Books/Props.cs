/*
 * Holds the drawings that scenes of several books share, each made of the same basic shapes.
 * Methods with a place draw straight into the 750 unit wide picture, while those without one, such
 * as Cup, Chair and Walker, draw around the origin and are placed by the caller. Many sizes and
 * strengths come from Any and OneOf at the moment of drawing. Where a method adds a strength to a
 * colour it is given, that colour must be a single plain one.
 */
namespace Hushery.Art.Books;

/// <summary>Skies, water and furniture that more than one book uses. Things stand on their origin.</summary>
internal static class Props
{
    /// <summary>
    /// Four colours in one text, so it only suits drawings that use their colour as it is: a "/60"
    /// added behind it would stand at the last colour alone.
    /// </summary>
    public const string Brass = ">9A6A28 F7DA8C D8A548 8A5A20";

    public static void Stars(float height, int count = 130) => Scatter(count, 0, 0, 750, height, () => Disc(0, 0, Any(0.5f, 1.6f), $"FFF8F0/{Any(20, 85)}"));

    /// <summary>
    /// The path is 100 long, so the scale is length / 100 and a longer cloud is also a taller one.
    /// </summary>
    public static void Cloud(float x, float y, float length, string tint) =>
        At(x, y, () => Flat("M0 0 Q4 -5 14 -5 Q18 -13 30 -11 Q38 -21 51 -14 Q62 -17 67 -8 Q86 -9 100 0Z", tint), length / 100);

    /// <summary>Everything below a wavy line: a hill, or a wave.</summary>
    public static void Swell(float y, float rise, float length, string tint, float depth = 200)
    {
        // Each t mirrors the curve before it, so crests and troughs take turns and the wave
        // repeats after 2 * length, the farthest the start is shifted to the left. At length 190
        // there are 3 + 3 repeats and the first curve, 1330 in all, which still reaches x 950
        // after the largest shift.
        var waves = string.Concat(Enumerable.Repeat($" t{length} 0", (int)(750 / length) + 3));
        // A curve rises half as high as its control point, hence -2 * rise. H-999 has to lie left
        // of the start, which holds for lengths below 500.
        Flat($"M{-Any(0, 2 * length)} {y} q{length / 2} {-2 * rise} {length} 0{waves} v{depth} H-999Z", tint);
    }

    /// <summary>The path that a light lays on water.</summary>
    public static void Glitter(float x, float y, float length, float width, string hex)
    {
        // Towards the viewer the strokes grow sparser, wider and fainter: the width factor goes
        // from 0.6 to 1.6 and the strength from 80 down to 10.
        for (var down = 3f; down < length; down += 5 + down / 22)
        {
            var wide = width * Any(0.3f, 1) * (0.6f + down / length);
            Box(x - wide / 2 + Any(-0.3f, 0.3f) * width, y + down, wide, 2 + down / 80, $"{hex}/{80 - 70 * down / length}", 3);
        }
    }

    /// <summary>
    /// Places begin at x -20 and end at 730, and the strokes run to the right, so both edges of the
    /// picture get some.
    /// </summary>
    public static void Ripples(float y, float height, string tint, int count = 40) => Scatter(count, -20, y, 750, height, () => Box(0, 0, Any(16, 70), 2, tint, 1));

    public static void Gull(float x, float y, float scale, string tint = "FFF8F0") =>
        At(x, y, () => Flat("M-20 -3 Q-8 -12 0 -1 Q9 -14 22 -7 Q9 -8 0 4 Q-8 -6 -20 -3Z", tint), scale, Any(-15, 15));

    public static void Motes(float x, float y, float width, float height, string hex) =>
        Scatter(44, x, y, width, height, () => Disc(0, 0, Any(0.7f, 2), $"{hex}/{Any(15, 65)}"));

    public static void Bricks(float x, float y, float width, float height, float size, string hex) => Within($"M{x} {y} h{width} v{height} h{-width}Z", () =>
    {
        // Rows are half as high as a brick is long, and odd rows start half a brick to the left.
        // Size 84 gives rows of 42 with bricks of 81 by 39 and joints of 3. The size must be above
        // 6, or nothing is left of a brick's height; the clip trims those that stick out.
        for (var row = 0; row * size / 2 < height; row++)
            for (var left = x - row % 2 * size / 2; left < x + width; left += size)
                Box(left + 1.5f, y + row * size / 2 + 1.5f, size - 3, size / 2 - 3, $"{hex}/{Any(4, 17)}", size / 16);
    });

    /// <summary>Boards that run away from the eye.</summary>
    public static void Floor(float y, float height, string tint)
    {
        Box(0, y, 750, height, tint);
        // Seventeen joints fan out from x 375. They are 52 apart at the far edge and 52 + 0.26 *
        // height at the near one, about 149 for a height of 374.
        for (var i = -8; i <= 8; i++)
            Line($"M{375 + i * 52} {y} l{i * height * 0.26f} {height}", "0A0A18/22", 1.6f);
        Box(0, y, 750, 36, "0A0A18/30 0A0A18/0");
    }

    /// <summary>Planks seen from above.</summary>
    public static void Tabletop(string tint)
    {
        Box(0, 0, 750, 500, tint);
        Scatter(60, -100, 0, 800, 500, () => Line($"M0 0 q70 {Any(-6, 6)} {Any(120, 260)} 0", "1A0A08/10", 1.4f));
        Line("M0 96 H750 M0 232 H750 M0 380 H750", "1A0A08/30", 2.5f);
    }

    /// <summary>A row of gabled houses.</summary>
    public static void Houses(float foot, float size, float from, float to, params string[] walls)
    {
        // The width is picked in the body before the loop adds it to x. Houses thus stand wall to
        // wall, and the last may reach past the end.
        for (float x = from, width; x < to; x += width)
        {
            width = size * Any(0.8f, 1.15f);
            float top = foot - size * Any(0.9f, 1.7f), roof = size * Any(0.35f, 0.6f);
            var wall = OneOf(walls);
            // The chimney goes first, so that the gable covers its foot and leaves about a quarter
            // of the roof's height to be seen.
            Box(x + width * 0.68f, top - roof * 0.9f, width * 0.13f, roof, wall);
            Flat($"M{x} {foot} V{top} l{width / 2} {-roof} l{width / 2 + 0.5f} {roof} V{foot}Z", wall);
            Line($"M{x} {top} l{width / 2} {-roof} l{width / 2} {roof}", "14102A/35", size / 22);
            // The dark pane is listed twice to make lit windows the rarer ones. Rows stop 0.3 of
            // the size above the foot.
            for (var y = top + size * 0.1f; y < foot - size * 0.3f; y += size * 0.38f)
                for (var i = 0; i < 2; i++)
                    Box(x + width * (0.22f + i * 0.4f), y, size * 0.15f, size * 0.22f, OneOf("FFD98A", "14102A/28", "14102A/28"), size / 40);
        }
    }

    public static void Pendant(float x, float y, string shade, string light = "FFD98A")
    {
        // The cone of light widens from 92 to 392 units and fades out on its way down. The shade
        // comes last to hide the upper half of the bulb.
        Flat($"M{x - 46} {y} h92 l150 420 h-392Z", $"{light}/26 {light}/0");
        Halo(x, y + 6, 190, light + "/55");
        Line($"M{x} -400 V{y - 40}", "14102A", 3);
        Disc(x, y + 2, 15, "FFF8E0");
        Flat($"M{x - 56} {y} q6 -34 44 -40 v-12 h24 v12 q38 6 44 40Z", shade);
    }

    public static void Shelf(float x, float y, float width, string wood, params string[] jars)
    {
        // Jars are 33 wide and 42 apart. The limit of 40 before the end keeps the last one at
        // least 7 inside the board.
        for (var left = x + 10; left < x + width - 40; left += 42)
        {
            var tall = Any(34, 62);
            Box(left, y - tall, 33, tall, OneOf(jars), 7);
            Box(left + 4, y - tall - 6, 25, 8, wood, 2);
            Box(left + 6, y - tall * 0.6f, 21, 14, "FFF8F0/65", 2);
        }
        Raised(5, () => Flat($"M{x} {y} h{width} v10 h-20 l-8 22 v-22 H{x + 28} v22 l-8 -22 h-20Z", wood));
    }

    public static void Cup(string tint)
    {
        Line("M15 -22 q15 0 10 9 q-3 5 -13 5", tint, 3.4f);
        Flat("M-19 -27 H19 Q18 -3 7 -2 H-7 Q-18 -3 -19 -27Z", tint);
        Oval(0, -27, 19, 3.4f, "2A1A20/45");
        Oval(0, -1, 28, 3.6f, tint);
    }

    public static void Chair(string tint) => Line("M-30 0 V-165 H30 V0 M-30 -140 H30 M-10 -140 V-78 M10 -140 V-78 M-35 -76 H35 M-35 -71 H35 M-30 -30 H30", tint, 8);

    /// <summary>Somebody far off, 100 high.</summary>
    public static void Walker(string coat, string legs, string hair, float girth = 14)
    {
        Oval(0, 0, girth + 8, 3, "0A0A18/22");
        Line("M-5 -32 L-8 -3 h-3 M5 -32 L9 -16 L7 -4 h4", legs, 8);
        Flat($"M{-girth} -28 Q{-girth - 3} -76 0 -77 Q{girth + 3} -76 {girth} -28Z", coat);
        // The arms hang from the coat's edge and so follow the girth. OrrinRock puts a lamp at the
        // end of the right one.
        Line($"M{3 - girth} -67 q-9 12 -7 25 M{girth - 3} -67 q9 10 9 22", coat, 7);
        Flat($"M2 -76 Q{girth + 3} -74 {girth} -28 H2Z", "0A0A18/14");
        Disc(0, -87, 11, hair);
        Oval(0, -83.5f, 9, 8.5f, OneOf("F2C4A4", "E2AC82", "F7D4BA"));
        Line("M-3.4 -84 v.4 M3.4 -84 v.4", "221A2E", 1.8f);
    }
}
