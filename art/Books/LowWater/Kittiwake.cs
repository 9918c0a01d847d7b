/*
 * Paints two 750 by 500 pictures: Wreck, with the boat stranded on rocks, and Wheelhouse, with the
 * things inside it. Boat serves the first; Chart, Coat and Watch serve the second. They are drawn
 * around their own origins and placed with At, so their inner measures stay fixed when a picture
 * moves them. Later shapes cover earlier ones.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>Tam's boat.</summary>
internal static class Kittiwake
{
    public static void Wreck()
    {
        Box(0, 0, 750, 240, "5A94B0 A8CCCC F4E8C8");
        Halo(110, 110, 240, "FFF8D8/85");
        Cloud(420, 110, 340, "FFFFFF/65 FFFFFF/10");
        Cloud(-40, 190, 300, "FFFFFF/55 FFFFFF/10");
        Box(0, 230, 750, 270, "6AB0B0 22707E 124458");
        Glitter(110, 230, 160, 110, "FFF8D8");
        Ripples(240, 260, "E0FFF8/28");
        foreach (var (x, y, size) in new[] { (60, 290, 0.5f), (130, 300, 0.35f), (690, 285, 0.6f), (620, 300, 0.9f), (520, 385, 1.9f), (190, 380, 1.1f) })
            At(x, y, () => OrrinRock.Tooth("24485A 16384C", "4A7C88"), size);
        At(370, 335, Boat, 1.12f, -15);
        // This rock follows the boat and hides the bottom of the hull, so the boat looks stuck on
        // it. Swell and floating planks then come in front.
        At(380, 432, () => OrrinRock.Rock("24485A 0F2A3E", "5A9498"), 2.4f);
        At(640, 470, () => OrrinRock.Tooth("1C3C50 0F2A3E", "3F7080"), 1.2f);
        Swell(462, 6, 60, "3A949C/80 124458", 60);
        At(130, 448, () => Box(-44, -5, 88, 11, "D8483A", 2), degrees: 10);
        At(230, 474, () => Box(-26, -4, 52, 9, "B8342E", 2), degrees: -14);
    }

    public static void Wheelhouse()
    {
        Box(0, 0, 750, 500, "5A3C2A 3A2820");
        // Planks run down to y 300, and the table from y 250 covers their ends.
        for (var x = 0; x < 750; x += 50)
            Line($"M{x} 0 V300", "1A0A08/30", 2);
        // One path serves as clip and frame. The frame is stroked last, so it hides the cut edge
        // of the view and the ends of the cracks.
        const string window = "M235 24 H560 V180 H235Z";
        Within(window, () =>
        {
            Box(230, 20, 340, 170, "8CC0D0 F4E8C8");
            Flat("M230 110 L570 146 V190 H230Z", "6AB0B0 22707E");
            At(470, 160, () => OrrinRock.Tooth("24485A", "4A7C88"), 0.8f);
            Line("M300 24 l30 54 l-16 30 M330 78 l52 10 l30 -26 M330 78 l-70 8", "FFFFFF/80", 1.6f);
        });
        Line(window, "E8DCC0", 12);
        Box(0, 250, 750, 250, "B07C44 7A4E2C");
        Box(0, 246, 750, 9, "D8A45E");
        Raised(6, () => At(370, 375, Chart, degrees: -4));
        Raised(8, () => At(108, 34, Coat));
        Raised(5, () => At(655, 130, Watch));
        Shadow(655, 400, 70, 12);
        Box(620, 250, 62, 148, ">58A890 2A7460 174A44", 10);
        Box(626, 220, 50, 38, ">F4F4F0 8A9498", 9);
        Box(620, 360, 62, 9, "E8DCC0");
        At(612, 452, () => Cup("F4ECD8"), 1.45f);
        At(696, 440, () => Cup("E8B23A"), 1.45f);
        Halo(400, 160, 380, "FFF0C0/22");
    }

    private static void Boat()
    {
        // Used for the fill and as a clip, which lets the plank lines and the pale bottom band
        // overshoot the hull without showing outside it.
        const string hull = "M-170 -44 Q20 -30 180 -78 Q168 20 110 50 H-140 Q-166 10 -170 -44Z";
        Line("M20 -50 V-190 l34 14 M20 -160 L172 -78", "3A2C28", 4);
        Box(-108, -132, 104, 100, ">FFF8F0 C8D4D4", 5);
        Box(-118, -141, 124, 13, "1F5068", 5);
        Flat("M-94 -116 h32 v36 h-32Z M-52 -116 h34 v36 h-34Z", "2A6478");
        Disc(-40, -149, 7, "3AA868");
        // The hull comes after mast and cabin and hides their lower ends.
        Flat(hull, "F05A44 A82828");
        Within(hull, () =>
        {
            Line("M-170 -12 Q20 2 180 -44 M-170 14 Q20 28 180 -16", "6A1418/45", 2);
            Flat("M-170 36 Q20 46 180 12 V60 H-170Z", "F4ECD8");
        });
        Line("M-172 -44 Q20 -30 182 -78", "FFF8F0", 9);
        const string hole = "M-92 -10 l30 -12 l10 10 l36 -14 l-4 14 l40 0 l-22 16 l26 14 l-40 4 l-6 18 l-24 -14 l-38 8 l12 -20Z";
        Flat(hole, "140E18");
        // The ribs are clipped to the hole, so they appear to lie inside the hull.
        Within(hole, () => Line("M-62 -30 q-4 40 6 70 M-24 -30 q-4 40 6 70", "9A6A3C", 6));
        Line(hole, "F0C898", 2);
        // At x 98 the upper edge of the hull climbs by about 11 degrees, and the tilt of the name
        // matches it. Reshaping the hull means adjusting this angle.
        At(98, -24, () => Words("KITTIWAKE", 0, 0, 17, "FFF8F0"), degrees: -11);
    }

    private static void Chart()
    {
        // The numbers depend on each other: 14 columns of 24 make the width of 336, and 112 / 14 =
        // 8 rows make the height of 192. With 106 squares crossed, the last six of the bottom row
        // stay open.
        const int columns = 14, squares = 112, crossed = 106, size = 24;
        Box(-186, -112, 372, 222, "F7EFD8", 3);
        Box(-168, -96, 336, 192, "BFE0DC");
        Flat("M-168 -96 H-40 q-10 30 -50 36 q-6 44 -46 50 q-4 40 -32 44Z M60 20 q24 -22 40 0 q-8 28 -40 0Z", "E4CC90");
        // The remainder gives the column and whole-number division the row: square 106 is column
        // 8, row 7, at (24, 72). The lambda compares i itself, so At has to run it before the loop
        // moves on.
        for (var i = 0; i < squares; i++)
            At(-168 + i % columns * size, -96 + i / columns * size, () =>
            {
                Line($"M0 0 h{size} v{size} h{-size}Z", "2A5668/50", 0.8f);
                if (i < crossed)
                    Line($"M{Any(4, 8)} {Any(4, 8)} L18 {Any(16, 20)} M{Any(16, 20)} 6 L{Any(4, 8)} 18", "C0342E/85", 1.7f);
            });
        Line("M70 104 l110 -44", "E8B23A", 7);
    }

    private static void Coat()
    {
        BothSides(() => Flat("M30 30 Q74 40 82 90 L94 250 l-34 4 L44 110Z", "24406A 172A4A"));
        Flat("M-20 8 H20 L54 44 L74 330 Q0 346 -74 330 L-54 44Z", ">3A5C90 24406A 1C3256");
        BothSides(() =>
        {
            Flat("M0 96 L14 6 L42 30 L30 46 L40 58Z", "4A70A8");
            Line("M30 236 l28 6", "101E38", 4);
            // Buttons at y 120, 162 and 204, doubled by BothSides into two rows of three.
            for (var y = 120; y < 220; y += 42)
                Disc(17, y, 6, Brass);
        });
        Line("M0 96 V336", "101E38", 2);
        Disc(0, 2, 8, Brass);
    }

    private static void Watch()
    {
        Box(-14, -92, 28, 160, "24303C", 10);
        Line("M0 -100 v22 q0 8 10 2", "F0C468", 5);
        Disc(0, 0, 45, "F4F4F0 8A9498");
        Disc(0, 0, 38, "FFFCF0");
        Around(12, () => Line("M0 -34 v5", "24303C", 2));
        // The hands are drawn upright and then turned. They agree on four minutes past twelve: 4 *
        // 6 = 24 degrees for the long hand and 4 * 0.5 = 2 for the short one, so change both
        // angles together.
        At(0, 0, () => Line("M0 3 V-20", "24303C", 4.4f), degrees: 2);
        At(0, 0, () => Line("M0 3 V-30", "C0342E", 2.8f), degrees: 24);
    }
}
