/*
 * Paints three 750 by 500 views of the causeway through an eyepiece. Flooding has its own sea,
 * while Village and OneMan start from Sands; Shore supplies the far coast to both settings. Dunn
 * and Tam are full figures with their feet at y 0, topped with the heads from Islanders. Telescope
 * has to be the last call of a view, because it blacks out whatever lies outside the opening.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>The way over to Scaur, as the telescope shows it.</summary>
internal static class Causeway
{
    /// <summary>
    /// Two half circles of radius 238 joined by straight edges, from 12 to 738 across and 12 to 488
    /// down. The path runs anticlockwise, against the rectangle in Telescope, so it cuts a hole
    /// there under either common fill rule.
    /// </summary>
    private const string Eyepiece = "M250 12 a238 238 0 0 0 0 476 H500 a238 238 0 0 0 0 -476Z";

    public static void Flooding()
    {
        Box(0, 0, 750, 200, "1C3456 4A6484 E8A878");
        Cloud(330, 100, 380, "1C3456/80 4A6484/40");
        Cloud(20, 130, 260, "2A4464/70 4A6484/30");
        Shore("1C3C54", "16304A", "1C3850");
        Box(0, 190, 750, 310, "4A8494 17485E 0C2A40");
        Glitter(520, 190, 140, 130, "FFC898");
        // Stones grow from 0.3 to 1.21 and the i * i term widens the gaps between them, which
        // brings the path nearer. The swell that follows washes over them.
        for (var i = 0; i < 8; i++)
            At(230 + i * 13 + MathF.Sin(i) * 12, 196 + i * 4 + i * i * 1.1f, () => OrrinRock.Stone("4A7484", "10283A"), 0.3f + i * 0.13f);
        Swell(290, 7, 70, "2F7486/80 14405A");
        At(300, 398, () => OrrinRock.Tooth("1C3C50", "3F7080"), 1, 16);
        At(470, 398, () => OrrinRock.Tooth("1C3C50", "3F7080"), 0.9f, -14);
        // The raised arm and hand go in before the head, and the later swells cover the shoulders,
        // so Tam seems to stand deep in the water. The hand repeats the skin tint of
        // Islanders.Tam.
        Line("M420 392 Q462 360 468 306", "E8B23A", 23);
        Oval(469, 289, 11, 14, "FAD6BC");
        Line("M459 292 l-9 -9 M462 282 l-3 -15 M469 280 v-16 M476 282 l4 -14", "FAD6BC", 6);
        At(380, 312, () => Islanders.Tam.Draw(Mood.Worried), 1.6f);
        Swell(372, 8, 56, "3A8C9C 10344C 0A1C2C");
        Line("M310 380 q30 -16 60 -2 t80 -4 M170 410 q30 -14 60 0 M520 420 q30 -14 70 0", "E0FFF8/70", 4);
        Swell(440, 12, 90, "22647C 0A1C2C");
        Telescope();
    }

    public static void Village()
    {
        Sands();
        for (var i = 0; i < 64; i++)
        {
            // Runs from 0 at the far end to 1 close by, and the power crowds people into the
            // distance: walker 32 of 64 has near at about 0.23, so y 238 and scale 0.35. Going
            // from far to near lets closer walkers overlap those behind.
            var near = MathF.Pow(i / 63f, 2.2f);
            // The i % 4 term spreads people over four files, whose offsets grow from 21 to 150 as
            // they come closer.
            At(235 + near * 60 + MathF.Sin(near * 5) * 90 + (i % 4 - 1.5f) * (14 + near * 86) + Any(-6, 6), 200 + near * 170, () => Walker(
                OneOf("B8483A", "2A7C84", "3A5C90", "C8884A", "7A5A8E", "4A7A50"), OneOf("F4C8D0", "B8D8F4", "FFF8F0"), OneOf("E4E8EA", "4A2E20", "8A5A38", "23202E")), 0.16f + near * 0.85f);
        }
        At(420, 432, Dunn, 1.05f);
        At(545, 462, Tam, 1.05f);
        Telescope();
    }

    public static void OneMan()
    {
        Sands();
        // Footprints fall left and right by i % 2 and grow towards the viewer. The last one lies
        // near (449, 407), just short of Dunn at (465, 432).
        for (var i = 0; i < 22; i++)
            Oval(250 + i * 8.6f + i % 2 * (4 + i * 0.7f), 204 + i * i * 0.46f, 1.5f + i * 0.3f, 0.8f + i * 0.12f, "8A6A48/60");
        Soft(3, () => Flat("M450 432 L690 462 L700 444 L490 424Z", "3A3A48/28"));
        At(465, 432, Dunn, 1.3f);
        Telescope();
    }

    private static void Sands()
    {
        Box(0, 0, 750, 200, "6AA8C4 B8DCD8 FFF0CC");
        Halo(90, 80, 240, "FFFBE0/85");
        Cloud(400, 90, 260, "FFFFFF/70 FFFFFF/15");
        Shore("6A9C94", "F4ECD8", "D8A888");
        Box(0, 190, 750, 310, "EAD8AC D8B884 B89464");
        Scatter(12, 0, 205, 750, 270, () => Oval(0, 0, Any(40, 110), Any(3, 8), "D0F0EC 8CC4C8"));
        Ripples(200, 300, "8A6A48/20", 70);
        for (var i = 0; i < 13; i++)
            At(215 - i * 3 - i * i * 0.3f, 196 + i * 4 + i * i * 1.6f, () => OrrinRock.Stone("9CA8A0", "5A6C6C"), 0.25f + i * 0.11f);
        At(630, 290, () => OrrinRock.Rock("5A6C6C 3C545C", "B8C4B8"), 0.6f);
        Gull(560, 120, 0.9f);
        Gull(610, 90, 0.6f);
    }

    /// <summary>
    /// Needs at least one wall tint, since walls[0] also colours the tower. The hill ends at y 192,
    /// and callers paint water or sand from y 190 afterwards to hide its lower edge.
    /// </summary>
    private static void Shore(string hill, params string[] walls)
    {
        Flat("M0 192 V140 Q120 96 280 138 T560 172 Q680 176 750 192Z", hill);
        Flat("M250 190 V130 l9 -34 l9 34 V190Z", walls[0]);
        Houses(192, 22, 90, 400, walls);
    }

    private static void Dunn()
    {
        Shadow(0, 0, 44, 7);
        Line("M-13 -50 L-16 -6 M13 -50 L18 -26 L15 -8", "2A3C4C", 19);
        Line("M-14 -2 h-12 M14 -4 h12", "1A1418", 10);
        Line("M-30 -98 q-18 18 -14 42 M30 -98 q18 14 16 36", "32485A", 15);
        Line("M-44 -50 v1 M46 -56 v1", "F4BFA2", 12);
        Oval(0, -76, 37, 38, "3C5568");
        // The class name is needed here, because Dunn alone means the method being defined.
        At(0, -136, () => Islanders.Dunn.Draw(Mood.Calm), 0.8f);
    }

    private static void Tam()
    {
        Shadow(0, 0, 34, 6);
        Line("M-8 -52 L-12 -5 M8 -52 L20 -32 L14 -12", "2F5182", 13);
        Line("M-11 -2 h-10 M14 -8 h10", "FFF8F0", 8);
        Line("M-20 -92 q-16 14 -14 34 M20 -92 q20 -10 22 -38", "E8B23A", 12);
        Line("M-34 -54 v1 M42 -135 v1", "FAD6BC", 11);
        Box(-25, -90, 50, 44, "E8B23A", 8);
        At(0, -122, () => Islanders.Tam.Draw(Mood.Glad), 0.66f);
    }

    private static void Telescope()
    {
        Soft(8, () => Line(Eyepiece, "06121E/60", 26));
        // Rectangle and eyepiece form one path, so the fill covers the surround and leaves the
        // opening clear. The brass rim then hides the cut edge.
        Flat("M0 0 H750 V500 H0Z" + Eyepiece, "06121E");
        Line(Eyepiece, Brass, 6);
    }
}
