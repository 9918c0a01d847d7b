/*
 * Paints one hall twice, each picture 500 units high: by night with the piano close up, and by day
 * full of guests. Both start with Room, which takes the colours of sky, wall and floor, and both
 * place the same Upright at different sizes. Guest serves the audience and also the portrait on
 * the piano. Figures and furniture have their origin on the floor, so At takes the spot where they
 * stand.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class FerryHall
{
    public static void Piano()
    {
        Room("1F2A60 4E68B0", "3A3C74 6A5484", "7A5468 3A3058");
        // Chairs grow and drop as they come nearer: the first is at y = 312 and scale 0.42, the
        // last at 352 and 0.545.
        for (var i = 0; i < 6; i++)
            At(470 + i * 52, 312 + i * i * 1.6f, () => Chair("2A2448"), 0.42f + i * 0.025f);
        Halo(270, 190, 380, "FFD088/55");
        Shadow(270, 470, 250, 20);
        // The lid lies at 470 - 252 * 1.32, about 137, so the lamp and the picture frame, drawn
        // later, both have their base at 140. Moving or scaling the piano means moving them too.
        At(265, 470, Upright, 1.32f);
        Halo(130, 82, 130, "FFE8A0/75");
        Flat("M114 140 h32 l-12 -10 v-36 h-8 v36Z", Brass);
        Flat("M106 52 h48 l16 46 h-80Z", "FFF4C8 FFC870");
        At(370, 114, () =>
        {
            Box(-20, -26, 40, 52, Brass, 3);
            Box(-15, -21, 30, 42, "FFD8C0");
            // The guest is lowered by 62 and clipped, so that only the head and chest show in the
            // frame.
            Within("M-15 -21 h30 v42 h-30Z", () => At(0, 62, Guest, 0.9f));
        });
        Quay.Tune(500, 170, "FFE8A0");
    }

    public static void NightShift()
    {
        Room("9CB4E8 FFD0A8", "B87C84 F0B498", "E0A870 A86C50");
        Soft(5, () =>
        {
            // These x values repeat the window spacing in Room. The light spreads away from the
            // middle: the patch under 105 runs from 65-145 at the top to -55-85 at the bottom.
            for (var x = 105; x < 750; x += 180)
                Flat($"M{x - 40} 300 h80 l{(x - 375) / 3 + 30} 200 h-140Z", "FFF4C8/50 FFF4C8/5");
        });
        Bunting();
        At(375, 300, Upright, 0.42f);
        At(375, 0, () =>
        {
            // Thirty-nine: the far row on the right has one more.
            FarRow(11);
            Mirrored(() => FarRow(10));
            // Nine on each side, with the far rows of 11 and 10, make the 39. The nearest come
            // last, larger and lower, to overlap those behind.
            BothSides(() =>
            {
                for (var i = 0; i < 9; i++)
                    At(168 + i * 22, 326 + i * 9 + i * i * 1.4f, Guest, 0.72f + i * 0.075f);
            });
        });
        At(440, 410, Jun, 0.8f);
        Motes(100, 100, 550, 300, "FFFBE0");
    }

    private static void Room(string sky, string wall, string floor)
    {
        Box(0, 0, 750, 280, wall);
        for (var x = 105; x < 750; x += 180)
        {
            var window = $"M{x - 46} 205 V86 a46 46 0 0 1 92 0 V205Z";
            Flat(window, sky);
            Line(window + $"M{x} 40 V205 M{x - 46} 96 h92 M{x - 46} 150 h92", "FFF0DC/70", 4);
        }
        Box(0, 226, 750, 54, "3A2848/30");
        Floor(280, 220, floor);
    }

    private static void Bunting()
    {
        // The sine hangs two swags of 375 each, 34 deep, and the cosine tilts the flags along the
        // slope. The remainder starts the tilt afresh at +14 degrees for the second swag.
        for (var x = 0; x < 750; x += 30)
            At(x, 14 + 34 * MathF.Abs(MathF.Sin(x * MathF.PI / 375)), () => Flat("M0 0 h27 l-13 26Z", OneOf("FFD84A", "F8785E", "5A74BC", "FFF8F0")), degrees: 14 * MathF.Cos(x % 375 * MathF.PI / 375));
    }

    private static void FarRow(int count)
    {
        for (var i = 0; i < count; i++)
            At(88 + i * 27, 290, Guest, 0.6f);
    }

    private static void Guest()
    {
        // The colour is picked once and kept, because the hat below has to match the clothes.
        var clothes = OneOf("3A4A8C", "8A4A7C", "2F7468", "C8485A", "4A4058", "6A8CD0");
        Oval(0, 0, 24, 4, "3A2018/25");
        Line("M-17 0 V-62 H17 V0", "6A4038", 3.5f);
        Line("M-7 -28 V-3 h-4 M7 -28 V-3 h4", "3A3048", 7);
        Flat("M-17 -24 Q-20 -64 0 -65 Q20 -64 17 -24Z", clothes);
        Flat("M-6 -64 L0 -50 L6 -64Z", "FFF8F0");
        Disc(9, -53, 2.6f, "FFD84A");
        var skin = OneOf("F4D0B8", "E2AC82", "A8704C", "F2C4A4");
        Oval(0, -33, 7, 3.6f, skin);
        Oval(0, -77, 12.5f, 11, OneOf("FFFFFF", "D8D4E4"));
        Oval(0, -73, 9.5f, 10, skin);
        Line("M-3.6 -74 v.4 M3.6 -74 v.4", "221A2E", 1.7f);
        Line("M-2.6 -68.6 q2.6 1.8 5.2 0", "8E3B3B", 1);
        if (Any(0, 1) < 0.4f)
            Flat("M-16 -80 l7 -3 q0 -10 9 -10 t9 10 l7 3Z", clothes);
    }

    private static void Jun()
    {
        Shadow(0, 0, 40, 7);
        Line("M-9 -86 L-11 -6 M9 -86 L12 -6", "2A3060", 16);
        Line("M-10 -2 h-11 M11 -2 h11", "1A1428", 9);
        BothSides(() =>
        {
            Line("M20 -140 q9 28 8 54", "34487A", 11);
            Disc(28, -78, 6, "F2CBA4");
        });
        Box(-21, -140, 42, 62, "2E406C", 6);
        // A copy with a stronger blush; Townsfolk.Jun itself stays as it is.
        var pink = Townsfolk.Jun with { Blush = "F0506A/55" };
        At(0, -170, () => pink.Draw(Mood.Worried), 0.64f);
    }

    private static void Upright()
    {
        const int sunkenF = 17;
        Box(-150, -244, 300, 236, ">8A4C34 6A3828 4A2828", 4);
        Box(-158, -252, 316, 13, "A86440", 4);
        Line("M-132 -224 h70 v66 h-70Z M62 -224 h70 v66 h-70Z M-128 -84 h256 v60 h-256Z", "2A1418/45", 3);
        BothSides(() =>
        {
            Flat("M0 -216 L48 -220 L52 -150 H0Z", "FFF8E0 F0DCB8");
            for (var y = -206; y < -156; y += 12)
                Line($"M7 {y} h36 M{Any(10, 22)} {y - 2} v2 M{Any(28, 40)} {y} v2", "4A3040/65", 1.5f);
            Flat("M140 -104 h20 l-5 96 h8 v8 h-28 v-8 h9Z", "7A4430");
            Box(8, -14, 18, 8, Brass, 4);
        });
        Box(-166, -146, 332, 48, "3A1E20", 5);
        // The pressed key lies 6 lower and in a darker colour. Counting from a C at 0, key 17 is
        // the fourth of its octave, since 17 % 7 = 3, and so an F.
        for (var key = 0; key < 28; key++)
            Box(-154 + key * 11, key == sunkenF ? -134 : -140, 10.2f, 32, key == sunkenF ? "D8B060" : "FFFCF0 E8DCC8", 1.5f);
        // Black keys sit over the seams between white ones, of which 28 keys have 27. Remainders 2
        // and 6 are E to F and B to C, where there is none.
        for (var key = 0; key < 27; key++)
            if (key % 7 is not (2 or 6))
                Box(-147 + key * 11, -141, 7, 19, "1A1428", 1);
    }
}
