/*
 * Paints the vault with the tide clock and the well, once as a tall scene and once as a wide
 * picture, and the brass handle seen close up. Scene and TideClock build their own walls, steps
 * and water, then both place the same ClockAndWell at different scales, so a change there shows in
 * both. Handle borrows its gear from LampRoom. Chain and Weed hang down from their origin, unlike
 * the things that stand on theirs.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class WellRoom
{
    public static void Scene()
    {
        const string vault = "M60 1000 V430 C60 30 690 30 690 430 V1000Z";
        Box(0, 0, 750, 1000, "081622 0F2A3A");
        Bricks(0, 0, 750, 1000, 130, "2A6A74");
        // The outline comes before the filling, which covers its inner half, so that some 23 of
        // the 46 units remain as a rim. The same path serves as the clip for what lies inside.
        Line(vault, "1C4452", 46);
        Flat(vault, "0C2434 17505E");
        Within(vault, () =>
        {
            Bricks(0, 0, 750, 1000, 84, "5AA8A8");
            Halo(110, 470, 230, "FFD880/38");
            // Steps rise by 40 but are 41 high, so no seam shows between them, and the lip sticks
            // out by 4. The last one ends at y 1001, under the water that is painted from 980 on.
            for (var i = 0; i < 11; i++)
            {
                Box(0, 560 + i * 40, 90 + i * 17, 41, "143848 0C2434");
                Box(0, 560 + i * 40, 94 + i * 17, 7, "4A8488", 3);
            }
        });
        Box(0, 980, 750, 354, "17485A 0A1C2C");
        Ripples(1000, 300, "7FE8D0/16");
        Halo(430, 470, 330, "FFD880/30");
        At(430, 985, ClockAndWell, 1.55f);
        Motes(200, 700, 460, 400, "A8FFE8");
    }

    public static void TideClock()
    {
        Box(0, 0, 750, 400, "0C2434 17505E");
        Bricks(0, 0, 750, 400, 76, "5AA8A8");
        Box(0, 390, 750, 110, "17485A 0A1C2C");
        Ripples(400, 100, "7FE8D0/18", 18);
        for (var i = 0; i < 9; i++)
        {
            Box(0, 130 + i * 30, 40 + i * 21, 31, "143848 0C2434");
            Box(0, 130 + i * 30, 44 + i * 21, 6, "4A8488", 3);
        }
        Halo(430, 110, 300, "FFD880/50");
        Flat("M750 420 L200 170 L420 -80 L750 390Z", ">FFF0C0/0 FFF0C0/8 FFF0C0/34");
        // At 0.86 the clock, 442 units high, reaches from 392 up to y 12 and just fits. The foot
        // of the well, 128 units below the origin, falls on the lower edge of the picture.
        At(430, 392, ClockAndWell, 0.86f);
        Line("M262 0 V392", "0A1C2C/80", 14);
        At(262, 336, () =>
        {
            Ring(0, 0, 32, "9A5238", 7);
            Around(5, () => Line("M0 0 V-30", "9A5238", 5));
        });
        Motes(240, 200, 320, 260, "A8FFE8");
    }

    public static void Handle()
    {
        Box(0, 0, 750, 500, "1A5460 0A2030");
        Bricks(-30, -20, 800, 520, 190, "7AC0B0");
        Halo(360, 220, 360, "FFE4A0/45");
        At(690, -10, () => Chain(22), 1.7f);
        Scatter(90, 0, 330, 750, 170, () => Ring(0, 0, Any(2, 5), "B8D0C0/35", 2));
        Raised(10, () =>
        {
            Disc(330, 190, 104, Brass);
            At(330, 190, () => Around(8, () => Disc(0, -88, 6, "7A4E1C")));
            Box(165, 340, 400, 104, Brass, 10);
        });
        // The teeth end at 66 from the middle and the studs begin at 82, so both show on the plate
        // of radius 104.
        LampRoom.Gear(330, 190, 62, 14);
        Line("M177 352 h376 v80 h-376Z", "7A4E1C/70", 2);
        Words("WHAT IS BORROWED", 365, 386, 31, "4A2C10");
        Words("IS OWED", 365, 421, 31, "4A2C10");
        Raised(14, () =>
        {
            // The arm ends at y 116, half the height of the grip that follows (88 + 28), and the
            // hub covers its start.
            Line("M330 190 C400 190 410 116 480 116", "FFF0B8 D8A548 9A6A28", 32);
            Box(470, 88, 150, 56, "FFF8D8 F0C468 9A6A28", 26);
            Disc(330, 190, 30, "FFF8D8 C8923C");
        });
        Line("M500 102 h90", "FFFFFF/80", 5);
        // Weeds hang in two strips down either side and, after the loop, in a short fringe along
        // the top. The strips start at x -20, 50, 630 and 710 and are 80 wide, which keeps the
        // middle open for the handle and the words.
        foreach (var x in new[] { -20, 50, 630, 710 })
            Scatter(9, x, -60, 80, 330, () => Weed(Any(110, 230)));
        Scatter(36, 0, -60, 750, 30, () => Weed(Any(60, 100)));
        Halo(586, 98, 70, "FFFFFF/70");
        Star(586, 98, 34, Colour(White));
        Star(268, 124, 16, Colour(White));
    }

    /// <summary>
    /// The path is 100 long, so length / 100 is the scale, and a longer strand is also a wider one.
    /// </summary>
    private static void Weed(float length) =>
        At(0, 0, () => Flat("M-5 0 Q-16 22 -5 44 Q4 66 -2 100 Q16 70 7 46 Q-1 24 9 0Z", OneOf("17503C 2F7A48", "0F3A34 1F6044", "2A5A30 5A8A3A")), length / 100, Any(-6, 6));

    /// <summary>
    /// Rings and rods take turns and both count as links, hence the step of 2: 19 gives ten rings
    /// and ten rods and ends 273 below the origin. A rod runs from 7 to 21 below the middle of its
    /// ring, so it overlaps both neighbours by 3.
    /// </summary>
    private static void Chain(int links)
    {
        for (var i = 0; i < links; i += 2)
        {
            Line(Ellipse(0, i * 14, 6, 10), "C89A48", 3);
            Line($"M0 {i * 14 + 7} v14", "F0CE80", 4);
        }
    }

    /// <summary>
    /// The origin is the middle of the clock's foot. The well comes after the case because it
    /// stands in front of it.
    /// </summary>
    private static void ClockAndWell()
    {
        Flat("M-82 0 V-30 L-62 -44 V-240 L-92 -262 V-350 a92 92 0 0 1 184 0 V-262 L62 -240 V-44 L82 -30 V0Z", ">7A5030 4A2E22 2A1C1C");
        Line("M-92 -262 H92 M-62 -44 H62 M-92 -350 a92 92 0 0 1 184 0", Brass, 6);
        Box(-40, -228, 80, 228, "081622 14505A", 30);
        Line("M92 -312 h14 l10 -24", "FFE9A8", 6);
        Star(117, -338, 12, Colour(White));
        At(0, -346, () =>
        {
            // A scrap of paper behind the dial: one corner lies 58 from the middle, under the disc
            // of 78, and the other two stick out.
            Flat("M50 30 l44 22 l-22 30Z", "F4E8D0");
            Disc(0, 0, 78, Brass);
            Disc(0, 0, 69, "FFF8DC E8D49C");
            // Six waves of 25 make 150 units, wider than the dial of 138, and the clip rounds them
            // off.
            Within(Ellipse(0, 0, 69, 69), () => Flat("M-75 22 q12 -12 25 0 t25 0 t25 0 t25 0 t25 0 t25 0 v60 h-150Z", "58B0A8 2A7480"));
            Around(24, () => Line("M0 -65 v6", "3A2A20", 1.8f));
            Words("HIGH", 0, -41, 13, "3A2A20");
            Words("LOW", 0, 53, 13, "FFF8DC");
            At(0, 0, () => Flat("M-4 16 L-3 -34 L-9 -36 L0 -62 L9 -36 L3 -34 L4 16Z", "16202C"), degrees: 52);
            Disc(0, 0, 7, Brass);
        });
        const string wall = "M-150 40 v52 a150 36 0 0 0 300 0 v-52Z";
        Flat(wall, ">2A6470 143848 0C2434");
        Within(wall, () => Bricks(-150, 40, 300, 90, 50, "A8E8DC"));
        Oval(0, 40, 152, 38, "3A7880 5A9C9C");
        Oval(0, 40, 124, 27, "06202C 2AB0A0");
        Line(Ellipse(0, 50, 28, 5) + Ellipse(0, 50, 62, 11), "C8FFF0/55", 1.5f);
        Halo(0, 30, 170, "58F0D0/35");
        // Last, so that it hangs in front of case and well. It ends at y 57 (-216 + 273), within
        // the water, which reaches from 13 to 67.
        At(0, -216, () => Chain(19));
    }
}
