/*
 * Paints the bakery at night as a tall scene and a bowl of lemons on a table as a picture 500
 * units high. Scene works from the walls forward, with Window and Oven as its own helpers, and
 * ends at the counter in front. Lemons piles its fruit before the bowl, whose front then hides the
 * lower part of the pile. Fruit supplies the lemons and tarts for both.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class Bakery
{
    public static void Scene()
    {
        Box(0, 0, 750, 1000, "3A3C74 8A6488 C88478");
        Bricks(0, 560, 750, 440, 60, "FFF0D8");
        Floor(1000, 334, "6A4C68 232A52");
        Window();
        Words("NO SPECIAL", 545, 372, 40, "FFE8C0/55");
        Words("ORDERS", 545, 418, 40, "FFE8C0/55");
        Shelf(400, 540, 300, "6A4038", "FFD84A", "F89478", "7C98D8");
        Box(350, 610, 380, 410, "A85A50 6A3C48", 14);
        Bricks(350, 620, 380, 400, 48, "FFD8B8");
        Box(338, 600, 404, 20, "4A3048", 5);
        Oven(448, "FFE070 F0702A");
        Oven(632, "5A3848 8A4840");
        // The glow falls on the left oven alone, the one given fire colours.
        Halo(448, 770, 230, "FFA040/50");
        Pendant(375, 230, "FFE060 E8A828");
        // The pole leans 16 over 310, about 3 degrees, which is why the blade is turned by -3.
        Line("M330 1000 L314 690", "D8A468", 9);
        At(311, 650, () => Box(-28, -50, 56, 96, "F0C488 D8A468", 24), degrees: -3);
        Shadow(300, 1190, 340, 26);
        Box(-10, 965, 560, 220, "4E62A4 2E3C7C");
        for (var x = 20; x < 520; x += 176)
            Line($"M{x} 1005 h146 v150 h-146Z", "1A2044/40", 4);
        // The top reaches down to 974, over the front that begins at 965, so no gap shows between
        // them.
        Flat("M0 900 H520 L570 956 v18 H0Z", "F8DCB0 D8A468");
        Soft(7, () => Oval(130, 926, 100, 12, "FFFFFF/70"));
        Flat("M60 850 q10 -54 62 -50 q54 -4 62 50Z", "FFF4DC F0D4A8");
        Flat("M44 846 H200 Q196 916 146 924 H98 Q48 916 44 846Z", ">9CB4E8 5A74BC");
        Line("M50 864 H194", "FFF8F0", 5);
        Flat("M262 908 H490 L516 950 H246Z", "7C7C9C");
        // Two rows of four, the back one first so that the front overlaps it. Tart 5 goes to x =
        // 296 + 56 + 4 = 356 and y = 942.
        for (var i = 0; i < 8; i++)
            At(296 + i % 4 * 56 + i / 4 * 4, 920 + i / 4 * 22, Fruit.Tart, 0.7f);
        At(214, 934, () => Fruit.Lemon(), 0.62f, -10);
        Motes(200, 260, 360, 500, "FFF4DC");
    }

    public static void Lemons()
    {
        Box(0, 0, 750, 290, "4E62A4 8C9CD0");
        Bricks(0, 0, 750, 290, 110, "FFFFFF");
        Halo(330, 150, 380, "FFE8B0/60");
        Box(0, 290, 750, 210, "F0C898 C88C58");
        // The grain may start at -60, left of the picture, so that strokes also run in across that
        // edge.
        Scatter(24, -60, 300, 750, 200, () => Line($"M0 0 h{Any(80, 220)}", "7A4420/14", 1.6f));
        Soft(12, () => Oval(190, 440, 170, 24, "FFFFFF/60"));
        Shadow(330, 408, 250, 22, "4A2418/50");

        // Twenty-seven in the bowl and four beside it.
        for (var row = 5; row >= 0; row--)
            for (var i = 0; i < 7 - row; i++)
                Raised(3, () => At(330 + (i - (6 - row) / 2f) * 66, 268 - row * 40 + Any(-4, 4), () => Fruit.Lemon(), 0.95f, Any(-32, 32)));
        At(356, 50, () => Fruit.Leaf("6AAC74 2F7468"), 0.8f, -18);
        const string bowl = "M76 280 Q330 306 584 280 Q560 392 420 404 v10 H240 v-10 Q100 392 76 280Z";
        Flat(bowl, ">FFFCF4 F4E8DC B8B0C8");
        // The stripes run wider than the bowl and are clipped to its outline.
        Within(bowl, () => Line("M70 304 Q330 334 590 304 M70 324 Q330 356 590 324", "4E68B0", 8));
        foreach (var (x, y) in new[] { (64, 396), (128, 444), (250, 458), (470, 448) })
        {
            Shadow(x, y + 24, 42, 8, "4A2418/50");
            At(x, y, () => Fruit.Lemon(), 1.05f, Any(-20, 20));
        }
        Shadow(646, 412, 62, 10, "4A2418/50");
        At(646, 382, () => Fruit.Lemon("FFFCD0 F4EC98 D8CC78"), 1.25f, -8);
        Star(628, 360, 14, Colour(White));
        Raised(3, () => At(650, 446, () =>
        {
            Box(-46, -22, 92, 44, "FFFCF4", 3);
            Words("WAX", 0, 10, 28, "C8385A");
        }, degrees: -7));
    }

    private static void Oven(float x, string fire)
    {
        var mouth = $"M{x - 66} 830 V750 a66 66 0 0 1 132 0 V830Z";
        // The frame is stroked 20 wide and the fire then covers its inner half, so 10 remains
        // outside the mouth.
        Line(mouth, "3A2840", 20);
        Flat(mouth, fire);
        Line($"M{x - 66} 800 h132", "3A2840", 5);
        Oval(x - 26, 787, 24, 12, "8A4420");
        Oval(x + 28, 787, 24, 12, "8A4420");
    }

    private static void Window()
    {
        const string frame = "M50 720 V440 a110 110 0 0 1 220 0 V720Z";
        // The sky and houses are larger than the opening, so they are clipped to it before the
        // frame is stroked over the edge.
        Within(frame, () =>
        {
            Box(40, 320, 240, 410, "1A2450 4E68B0");
            Stars(600, 260);
            Star(205, 420, 12, Colour(Cream));
            Houses(730, 66, 30, 280, "2A3468", "232A52");
        });
        Line(frame + "M160 330 V720 M50 460 H270 M50 590 H270", "F0D0B8", 9);
        Raised(5, () => Box(30, 720, 260, 16, "F0D0B8", 4));
    }
}
