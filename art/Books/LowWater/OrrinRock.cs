/*
 * Paints the book's poster and holds the tower, rocks and stones it is built from. Poster goes
 * from the sky with its clock-faced disc over hills and water to the lighthouse, and ends with the
 * figure on the stepping stones. The smaller methods draw around an origin at their foot or
 * waterline, so a caller places and sizes them through At. Some of them add a strength to a colour
 * they are given, and such a colour has to be a single plain one.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>The lighthouse and its rocks.</summary>
internal static class OrrinRock
{
    public static void Poster()
    {
        Box(0, 0, 750, 690, "081828 0D2C46 15566A 3F9A96 F2D294");
        Stars(480, 170);
        Halo(400, 470, 400, "7FD8C8/35");
        At(400, 460, () =>
        {
            Halo(0, 0, 330, "FFE4A8/50");
            Disc(0, 0, 205, "FFF0C8 F4CF86 E8B068");
            Ring(0, 0, 219, "F7DA8C/55", 2);
            Ring(0, 0, 164, "B8823A/45", 1.5f);
            Around(60, () => Line("M0 -196 v8", "A87432/60", 1.6f));
            Around(12, () => Line("M0 -196 v22", "8A5A28/80", 5));
        });
        Cloud(-50, 560, 330, "2A7480 2A7480/30");
        Cloud(500, 600, 330, "3A8A8E 3A8A8E/30");
        Cloud(560, 290, 260, "1A4E66 1A4E66/20");
        Swell(672, 8, 190, "2A7078");
        At(0, 676, () => Houses(0, 15, 20, 150, "1C5462", "205C68"));
        Box(0, 680, 750, 654, "58A8A0 17566A 0D3048 0A1C2C 0A1C2C");
        Glitter(400, 690, 330, 230, "FFE0A0");
        Ripples(690, 300, "A8E8DC/20");
        // The beam starts between y 346 and 358, around the middle of the lantern: 660 - 324 *
        // 0.95 is 352. It is painted before the tower, which then covers its blunt end, and it has
        // to move whenever the tower does.
        Flat("M400 346 L-20 200 V370 L400 358Z", ">FFF4D0/8 FFF4D0/85");
        At(400, 660, () => Tower("FFE9A8"), 0.95f);
        At(400, 712, () => Rock("16384C 0A1C2C", "3F8088"), 2.1f);
        At(625, 722, () => Rock("16384C 0C2436", "3F8088"), 0.55f);
        At(110, 712, () => Rock("16384C 0C2436", "3F8088"), 0.4f);
        // The stones come nearer as i grows: the square term widens the steps between them, the
        // sine makes the row wind, and the scale rises from 0.45 to 1.35. The first lies at y 722,
        // the last at 924.5.
        for (var i = 0; i < 10; i++)
            At(345 - i * 17 + MathF.Sin(i * 0.9f) * 22, 722 + i * 9 + i * i * 1.5f, () => Stone("2A6470", "0A1C2C"), 0.45f + i * 0.1f);
        Halo(338, 738, 60, "FFC860/85");
        At(318, 762, () => Walker("E8B23A", "0A1C2C", "33222F"), 0.58f);
        // The lamp hangs from the walker's right hand, which Walker's arm leaves at 20, -45: 318 +
        // 20 * 0.58 is 329.6 and 762 - 45 * 0.58 is 735.9.
        Box(329, 735, 8, 11, "FFF8E0", 2);
        Gull(545, 400, 0.9f, "16384C");
        Gull(510, 365, 0.6f, "16384C");
    }

    /// <summary>
    /// Stands on its origin and reaches up to y -394. The lamp colour is also used with "/90"
    /// behind it and as the middle of a gradient, so it must be one colour without a strength. The
    /// cottage comes first because the wall has to cover its near end.
    /// </summary>
    public static void Tower(string lamp)
    {
        const string wall = "M-52 0 Q-34 -120 -30 -280 H30 Q34 -120 52 0Z";
        Flat("M30 4 V-48 L78 -76 L122 -48 V4Z", ">4A7C88 2A5668");
        Line("M34 -48 L78 -77 L126 -45", "0F2A3E", 9);
        Box(74, -40, 17, 21, lamp, 2);
        Flat(wall, ">E4F0E8 8CB8B8 3C6C80");
        // The slanting stripes run out to x 60 on both sides, past the wall, and the clip trims
        // them to its curve.
        Within(wall, () => Flat("M-60 -226 l120 -10 v48 l-120 10Z M-60 -124 l120 -10 v50 l-120 10Z", ">3A8A94 1F5068 0F2A3E"));
        Box(-6, -264, 12, 20, "0F2A3E", 6);
        Box(-6, -166, 12, 22, lamp, 6);
        Box(-12, -42, 24, 60, "0F2A3E", 12);
        Halo(0, -324, 120, lamp + "/90");
        Box(-23, -348, 46, 54, $"FFFFFF {lamp} F2B65A");
        Line("M-23 -348 v54 M23 -348 v54 M-8 -348 v54 M8 -348 v54 M-43 -312 h86 M-43 -312 v20 M43 -312 v20 M-33 -312 v20 M33 -312 v20 M0 -378 v-16", "0F2A3E", 2.6f);
        Flat("M-47 -295 h94 v7 l-17 13 h-60 l-17 -13Z M-30 -346 Q-24 -374 0 -381 Q24 -374 30 -346Z", "0F2A3E");
    }

    /// <summary>
    /// The tint may hold several colours, but the edge gets "/60" added and must be a single plain
    /// one.
    /// </summary>
    public static void Rock(string tint, string edge)
    {
        Oval(0, 0, 108, 3.5f, "E0FFF8/35");
        Flat("M-100 0 L-82 -12 L-66 -14 L-50 -28 L-22 -31 L10 -27 L58 -29 L72 -16 L86 -12 L100 0Z", tint);
        Flat("M-82 -12 L-66 -14 L-50 -28 L-22 -31 L-42 -22 L-56 -7 L-66 -9Z M-8 -20 L14 -24 L2 -14 L-14 -8Z M48 -20 L58 -29 L60 -14Z", edge + "/60");
    }

    public static void Tooth(string tint, string edge)
    {
        Oval(0, 0, 62, 5, "FFFFFF/60");
        Flat("M-50 0 L-36 -34 L-24 -40 L-8 -92 L8 -80 L20 -42 L30 -50 L52 0Z", tint);
        Flat("M-50 0 L-36 -34 L-24 -40 L-8 -92 L-6 -46 L-20 -24 L-24 0Z M20 -42 L30 -50 L26 -16Z", edge);
    }

    public static void Stone(string top, string side)
    {
        // The side goes first: the top shares its corners at x -34 and 34 and covers its upper
        // edge.
        Flat("M-34 -4 Q-36 8 -22 9 H22 Q36 8 34 -4Z", side);
        Flat("M-34 -4 Q-28 -12 -4 -11 Q30 -13 34 -4 Q26 4 0 3 Q-28 4 -34 -4Z", top);
    }
}
