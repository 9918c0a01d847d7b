/*
 * Paints two pictures of the ninth flat: the tall attic scene, 1334 units high, and the hidden
 * room behind a broken wall, 500 high. FlatNine passes both to the book as drawing actions. Each
 * is built from back to front, so a shape may hide the rough edges of those before it, and moving
 * a call changes what covers what. The private props are drawn from their own origin and placed
 * with At.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class Attic
{
    public static void Scene()
    {
        Box(0, 0, 750, 980, "24103A 54286A");
        for (var x = 0; x < 750; x += 46)
            Line($"M{x} 0 V980", "1A0E2A/30", 2);
        Box(440, 200, 220, 780, "5A2850 8A4468");
        Bricks(440, 200, 220, 780, 55, "FFC8D0");
        // The glow goes down first, then the lit gap, then the brick that nearly fills it. That
        // brick starts 5 further right and 4 lower, so a bright edge shows on the left and top.
        Halo(550, 790, 90, "8CFFC8/55");
        Box(521, 776, 58, 30, "C8FFE0", 3);
        Box(526, 780, 54, 26, "9A5474", 2);
        Floor(980, 354, "5A3460 1A0E2A");
        // The origin moves to the middle, 375, because BothSides mirrors about x = 0.
        At(375, 0, () => BothSides(() =>
        {
            Flat("M0 0 H380 V620 L0 90Z", "1A0E2A 2A1440");
            Line("M0 90 L390 634 M340 570 V990", "6A3C50", 34);
            Line("M90 0 L390 410 M220 0 L390 230", "3A2040", 22);
        }));
        Box(170, 350, 410, 30, "7A4858 4A2840");
        const string skylight = "M40 400 L150 246 L84 160 L-20 310Z";
        Flat(skylight, "4A68A8 A8D8E0");
        // The added bar joins the midpoints of the two short sides: (40, 400) and (-20, 310) give
        // (10, 355), and (150, 246) and (84, 160) give (117, 203). Move the bar along with the
        // outline.
        Line(skylight + "M10 355 L117 203", "7A4858", 9);
        Soft(8, () => Flat("M40 400 L150 246 L620 1100 H230Z", "C8F0F0/24 C8F0F0/3"));
        Line("M300 380 V470", "1A0E2A", 3);
        Halo(300, 488, 170, "FFD088/60");
        Disc(300, 488, 16, "FFF8D8");
        Box(293, 462, 14, 14, Brass, 2);
        Shadow(170, 1080, 170, 16);
        // Each case stands on the one below: 1080 less a height of 104 is 976, and 976 less 76 is
        // 900. A new height must be carried into the next foot.
        Suitcase(160, 1080, 250, 104, "2A7468 17483E");
        Suitcase(150, 976, 200, 76, "B06848 7A4038");
        Suitcase(170, 900, 140, 58, "A8508C 6A2C70");
        Shadow(620, 1130, 130, 14);
        Suitcase(620, 1130, 210, 130, "7A4C88 44245C");
        Halo(385, 720, 230, "8CFFC8/50");
        At(385, 740, Wardrobe.Bowler, 2.7f, -14);
        Motes(200, 500, 360, 480, "C8FFE0");
        Cobweb(188, 380, 0.8f);
    }

    public static void WalledUpRoom()
    {
        Box(0, 0, 750, 370, "3A1C4C 6A3C74");
        // The paper comes before the floor and the sloping corners, which cut it off cleanly.
        Hallway.Wallpaper(360);
        Floor(360, 140, "6A4868 34203F");
        Flat("M0 0 H210 L0 190Z M750 0 H540 L750 190Z", "24103A");
        Halo(375, 120, 300, "A8FFD8/45");
        Disc(375, 120, 72, "6AA8B8 D4FFE8");
        Disc(402, 94, 16, "FFFFF0");
        Line(Ellipse(375, 120, 74, 74), "3A2040", 13);
        Line("M375 48 v144 M303 120 h144", "3A2040", 6);
        Soft(6, () => Flat("M305 140 H445 L560 480 H200Z", "C8FFE0/24 C8FFE0/6"));
        Box(590, 240, 130, 126, "4A2C50");
        Flat("M616 366 V308 a39 39 0 0 1 78 0 V366Z", "1A0E2A");
        Box(576, 230, 158, 13, "9A7898", 3);
        Box(626, 216, 58, 14, "8AB8B0 4A7C78", 3);
        Shadow(140, 440, 110, 12);
        At(140, 440, Armchair);
        Shadow(400, 456, 160, 14);
        At(288, 440, () => Chair("8A5C58"), 1.05f);
        At(512, 440, () => Chair("8A5C58"), 1.05f);
        Line("M400 390 V440 l-36 16 M400 440 l36 16", "5A3440", 12);
        Flat("M306 322 L296 398 q17 14 35 4 q17 14 35 4 q17 12 34 2 q17 10 34 -2 q18 10 35 -4 q18 10 35 -4 L494 322Z", "D8DCD8 9C94B0");
        Oval(400, 322, 94, 19, "F0F8EC");
        At(344, 326, () => Cup("C86898"), 0.85f);
        At(456, 326, () => Cup("C86898"), 0.85f);
        Line("M380 304 l-16 -20 M420 286 q20 6 2 24", "3A9480", 6);
        Oval(400, 298, 25, 22, "58B8A0 2A7468");
        Disc(400, 273, 5, "F7DA8C");
        // Cobweb takes no angle, so the outer At turns it, and the web sits at 0, 0 to turn about
        // its own corner.
        At(140, 64, () => Cobweb(0, 0, 0.9f), degrees: -28);
        Cobweb(690, 150, 0.6f);
        Motes(240, 130, 280, 320, "E0FFF0");
        // The wall is drawn last, as it stands in front of the room. The hole is widest near y =
        // 230 and narrows above and below, while odd rows reach 18 further in: row 0 starts at
        // about 329, row 5 at about 335 and row 6 at about 353.
        At(375, 0, () => BothSides(() =>
        {
            for (var y = 0; y < 500; y += 42)
                Box(355 - Math.Abs(y - 230) / 9f - y / 42 % 2 * 18, y, 90, 40, "3A1838 24102A", 3);
        }));
    }

    private static void Cobweb(float x, float y, float scale) => At(x, y, () =>
    {
        Line("M0 0 L110 0 M0 0 L92 50 M0 0 L48 90 M0 0 L-10 100", "FFFFFF/32", 1);
        // Four rings, at 0.3, 0.52, 0.74 and 0.96 of full size. The pen is divided by the size so
        // that scaling does not thin the inner threads.
        for (var size = 0.3f; size < 1; size += 0.22f)
            At(0, 0, () => Line("M110 0 Q84 20 92 50 Q58 56 48 90 Q18 78 -10 100", "FFFFFF/32", 1 / size), size);
    }, scale);

    private static void Armchair()
    {
        Line("M-56 -20 l-4 18 M56 -20 l4 18", "3A2030", 10);
        Flat("M-62 -70 L-70 -170 Q-60 -206 0 -208 Q60 -206 70 -170 L62 -70Z", "4A9C88 24605A");
        Line("M-30 -160 h.1 M0 -168 h.1 M30 -160 h.1 M-16 -130 h.1 M16 -130 h.1", "17423C", 6);
        Flat("M-28 -206 H28 L0 -174Z", "E8ECE0");
        Box(-66, -60, 132, 44, "24605A", 8);
        Box(-54, -84, 108, 32, "6AB8A0 3A8474", 13);
        BothSides(() => Box(50, -112, 34, 94, "58A890 1F544E", 16));
    }

    /// <summary>
    /// x is the middle of the case and foot its bottom edge, so heights run upwards as negative y.
    /// </summary>
    private static void Suitcase(float x, float foot, float width, float height, string leather) => At(x, foot, () =>
    {
        Box(-width / 2, -height, width, height, leather, 10);
        Line($"M{-width / 2} {-height * 0.68f} h{width}", "1A0E2A/45", 3);
        Line($"M-18 {-height * 0.68f} v13 h36 v-13", "1A0E2A/70", 5);
        BothSides(() =>
        {
            Box(width * 0.28f, -height, 13, height, "1A0E2A/35");
            Box(width * 0.28f - 2, -height * 0.76f, 17, 15, Brass, 2);
        });
    });
}
