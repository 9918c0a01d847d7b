/*
 * Paints the gallery outside the lamp room: Scene as a 750 by 1334 page and TwoSuns as a 750 by
 * 500 picture split down the middle. Both use Rail, which takes the length of its posts. TwoSuns
 * calls Half twice with different tints, and Half clips its work to its own side. Painting runs
 * from back to front throughout.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>The walk around the lamp.</summary>
internal static class Gallery
{
    public static void Scene()
    {
        Box(0, 0, 750, 780, "0A1C34 1C4262 4A7C90 9CB4B0 F0D4A8");
        Stars(340, 80);
        Halo(520, 780, 360, "FFE0A8/55");
        Cloud(330, 560, 460, "5A8498 C8C0B0/60");
        Cloud(60, 680, 380, "7A9CA4 E8CCA8/60");
        Cloud(420, 370, 260, "3A647C 5A8498/40");
        Box(0, 770, 750, 564, "7AA8A8 22607A 0D3048 0A1C2C");
        Glitter(520, 772, 260, 150, "FFE8C0");
        Ripples(790, 300, "D0F0E8/18");
        foreach (var (x, y, size) in new[] { (250, 830, 0.4f), (300, 838, 0.28f), (210, 842, 0.22f), (680, 815, 0.25f) })
            At(x, y, () => OrrinRock.Tooth("16384C", "2A5C6C"), size);
        Gull(560, 450, 1.5f);
        Gull(460, 500, 0.9f);
        Gull(640, 620, 0.7f);
        Flat("M0 1170 Q375 1130 750 1190 V1334 H0Z", "1C3C50 081622");
        // The posts reach y 930 + 250 = 1180, past the edge of the deck, so the rail is drawn over
        // the deck. The cloth comes next and hangs over the rail.
        At(0, 930, () => Rail(250));
        Flat("M520 922 q60 -8 130 10 l8 170 q-40 16 -70 -4 q-36 14 -72 -8Z", "A8483A 6A2A2C");
        Line("M550 924 l-2 170 M616 928 l6 174 M520 980 l132 12 M518 1050 l138 12", "F2C878/50", 5);
        Halo(0, 400, 330, "FFD880/55");
        Box(0, 170, 84, 560, ">FFF0B8 E8B860");
        Line("M84 170 V730 M0 360 l84 12 M0 550 h84 M30 170 V730", "0A1C2C", 10);
        Flat("M0 60 Q70 100 124 180 L0 172Z M0 724 H104 L112 1334 H0Z", "0F2A3E 0A1C2C");
    }

    public static void TwoSuns()
    {
        Half(0, "3A78A0 8CC8CC FFF0C0", "9CD4C8 2A7C8C 14485C", "FFFBE0");
        Half(375, "3A3470 C85A70 FFB060", "E88A68 6A3C68 2A2448", "FFD488");
        At(0, 385, () => Rail(140));
        // Covers the seam at x 375 and cuts through the rail as well, so it comes last.
        Box(372, 0, 6, 500, "FFF8F0");
    }

    /// <summary>
    /// Both halves centre the sun on x 375, so each shows one side of it and the two meet at the
    /// seam. Pass sun as a single colour, because opacity suffixes such as /80 are appended to it.
    /// </summary>
    private static void Half(float left, string sky, string sea, string sun) => Within($"M{left} 0 h375 v500 h-375Z", () =>
    {
        Box(left, 0, 375, 280, sky);
        Halo(375, 260, 300, sun + "/80");
        Disc(375, 244, 86, sun);
        Cloud(left * 1.3f + 20, 150, 220, $"{sun}/50 {sun}/10");
        Cloud(left + 130, 80, 150, $"{sun}/30 {sun}/5");
        // The sun reaches down to y 330, so the sea from y 280 has to follow it to make a horizon.
        Box(left, 280, 375, 220, sea);
        Glitter(375, 280, 200, 210, sun);
        Ripples(290, 200, sun + "/22");
        // Where Maren is there are no birds.
        if (left == 0)
            Scatter(3, 60, 170, 190, 60, () => Gull(0, 0, Any(0.6f, 1), "1F5068"));
    });

    private static void Rail(float height)
    {
        const string top = "M-10 6 Q150 -8 300 -8 q22 0 32 9 q12 -9 34 -9 Q560 -6 760 14";
        for (var x = 60; x < 750; x += 105)
            Line($"M{x} 6 V{height}", "0A1C2C", 9);
        Line($"M0 {height / 2} Q375 {height / 2 - 24} 750 {height / 2 + 8}", "0A1C2C", 7);
        Line(top, "0A1C2C", 17);
        // Reuses the path of the rail 6 higher and thinner, so the highlight follows the dip near
        // x 332.
        At(0, -6, () => Line(top, "F7DA8C/70", 3));
    }
}
