/*
 * Paints the entrance hall, from wall and tiles to door, stairs and small fittings, and lends its
 * wallpaper to the attic's hidden room. Scene sets the order, back to front, and places the door
 * and radiator by their feet. The stairs and tiles use picture coordinates instead and meet the
 * wall at y = 1000, so that line must move in all of them together.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class Hallway
{
    public static void Scene()
    {
        Box(0, 0, 750, 1000, "2A1440 5A2C68");
        Wallpaper(760);
        Box(0, 740, 750, 260, "3A1C4C 2A1440");
        Box(0, 734, 750, 12, "7A4880");
        Tiles();
        At(160, 1000, Door);
        Stairs();
        At(610, 820, RentSlot);
        At(322, 990, Radiator);
        Pendant(375, 230, "58C8A0 1F7464");
        Shadow(130, 1130, 90, 10);
        Box(60, 1056, 120, 74, "C89468 9A6848", 3);
        Box(84, 1010, 76, 47, "D8A878 B07C54", 3);
        Line("M120 1012 V1128 M62 1090 H178", "FFF0D8/60", 3);
        Halo(620, 380, 220, "8CFFC8/30");
        Motes(480, 240, 260, 340, "C8FFE0");
    }

    public static void Wallpaper(float height)
    {
        // Odd rows start half a step, 34, to the right. The last row may hang a little below the
        // height, so callers cover that edge afterwards.
        for (var row = 0; row * 56 < height; row++)
            for (var x = row % 2 * 34; x < 780; x += 68)
                At(x, row * 56, () => Flat("M0 -16 Q9 -4 0 6 Q-9 -4 0 -16Z M0 9 Q8 -3 16 2 Q10 12 0 9Z M0 9 Q-8 -3 -16 2 Q-10 12 0 9Z", "F0B8E8/11"));
    }

    private static void Tiles()
    {
        Box(0, 1000, 750, 334, "34184E 1A0E2A");
        // Each row's near edge becomes the next row's far edge, 1.14 times further from the
        // vanishing point at (375, 750). Row 0 runs from y = 1000 to 1035; the eighth and last
        // ends near 1463, past the picture's foot. The opacity falls from 36 to 8 on the way.
        for (float row = 0, near = 1, far; near < 2.6f; row++)
        {
            (far, near) = (near, near * 1.14f);
            // Starting one tile later in odd rows makes the chequer.
            for (var i = -8 + row % 2; i < 8; i += 2)
                Flat($"M{375 + i * 60 * far} {750 + 250 * far} h{60 * far} L{375 + (i + 1) * 60 * near} {750 + 250 * near} h{-60 * near}Z", $"D8B8D8/{36 - row * 4}");
        }
    }

    private static void Door()
    {
        const string fanlight = "M-96 -440 a96 96 0 0 1 192 0Z";
        Flat("M-114 0 V-440 a114 114 0 0 1 228 0 V0Z", "8A5890");
        Halo(0, -450, 190, "FFD088/35");
        Flat(fanlight, "FFE4A0 F09878");
        // The bars run from the middle of the arch to its rim, 96 away: 440 + 96 is 536, and 68
        // across with 68 up is about 96.
        Line(fanlight + "M0 -440 V-536 M0 -440 L-68 -508 M0 -440 L68 -508", "34184E", 5);
        Box(-96, -426, 192, 426, "247C6C 14483E");
        BothSides(() =>
        {
            Box(14, -396, 60, 170, "B8F8D8 58A8B8", 4);
            Flat("M44 -350 l20 40 l-20 40 l-20 -40Z", "C8588C");
            Line("M14 -150 h60 v116 h-60Z", "0A2824/55", 4);
        });
        Box(-36, -198, 72, 18, Brass, 3);
        Disc(78, -196, 9, Brass);
    }

    private static void Stairs()
    {
        Flat("M380 1000 L750 538 V1000Z", "6A3870");
        // A step is 40 across and 50 up, and the handrail below has the same slope, 475 over 380.
        // The first baluster ends at (390, 790), just where the rail passes. Change the steps,
        // balusters and rail together.
        for (var i = 0; i < 10; i++)
            At(380 + i * 40, 950 - i * 50, () =>
            {
                Box(0, 0, 80, 51, "6A3870");
                Box(-5, -4, 50, 9, "B06C90", 3);
                Line("M10 -6 V-160 M30 -6 V-185", "C898C0/65", 5);
            });
        Line("M380 802 L760 327", "8A5040", 15);
        Box(366, 790, 26, 214, ">A86850 5A3030", 4);
        Disc(379, 776, 19, "B87858 6A3838");
    }

    private static void RentSlot()
    {
        Raised(3, () => Box(-44, -24, 88, 42, Brass, 5));
        Box(-28, -7, 56, 7, "1A0E2A", 3);
        Line("M-76 40 h152 v124 h-152Z", "1A0E2A/60", 4);
        Line("M-70 166 h140", "FFE090/70", 2);
    }

    private static void Radiator()
    {
        Line("M-36 -20 H36 M-36 -120 H36", "7A5888", 9);
        for (var x = -40; x < 30; x += 18)
            Box(x, -140, 14, 146, ">C8A8D0 7A5888", 7);
    }
}
