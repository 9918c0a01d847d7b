/*
 * Draws a lemon, a leaf, a slice, a tart and a fruiting branch for larger pictures to place. Each
 * method paints around its own origin from back to front, so the caller decides position, scale
 * and turn. Branch is built from Leaf and Lemon, while the others stand alone.
 */
namespace Hushery.Art.Books;

internal static class Fruit
{
    public static void Lemon(string tint = "FFF07A FFD22E E8A018")
    {
        Flat("M-42 0 Q-41 -5 -35 -8 C-24 -34 24 -34 35 -8 Q43 -5 44 0 Q43 5 35 8 C24 34 -24 34 -35 8 Q-41 5 -42 0Z", tint);
        Line("M-20 -13 Q-10 -21 4 -20", "FFFFFF/60", 3.5f);
        Line("M14 10 h.1 M21 4 h.1 M6 16 h.1 M22 12 h.1", "B87410/45", 1.8f);
    }

    public static void Leaf(string tint)
    {
        Flat("M0 0 C14 -26 56 -26 84 0 C56 22 16 24 0 0Z", tint);
        Line("M2 0 Q40 -4 74 0", "E8FFD0/30", 1.5f);
    }

    /// <summary>A cut through a lemon, 100 in radius.</summary>
    public static void Slice()
    {
        Disc(0, 0, 100, "FFE04A FFC63A");
        Disc(0, 0, 93, "FFFBE0");
        // Ten wedges stand 36 degrees apart. At 75 out a wedge reaches 22 to either side, about 16
        // degrees, so roughly 2 degrees of pale pith show beside it.
        Around(10, () =>
        {
            Flat("M0 -8 L-22 -75 Q-24 -83 -15 -85 Q0 -88 15 -85 Q24 -83 22 -75Z", "FFD840 FFEE90");
            Line("M-7 -72 l2 14 M6 -64 l-2 16", "FFFBE0/70", 1.6f);
        });
    }

    public static void Tart()
    {
        Flat("M-34 -18 H34 L27 2 Q0 7 -27 2Z", ">F0C078 D8964A 3A2018");
        Line("M-22 -10 l2 12 M-10 -8 l1 12 M3 -8 v12 M15 -9 l-1 12", "7A4420/45", 2);
        Oval(0, -18, 36, 10, ">F8D498 E8B068 2A1814");
        Oval(-2, -19, 28, 6.5f, "FFF07A FFD22E");
    }

    public static void Branch()
    {
        Line("M0 0 Q110 30 240 20 M90 19 l14 46 M180 23 l6 30", "3A3A48", 5);
        // Even leaves turn upwards (-55 to -15) and odd ones downwards (25 to 65), so the two
        // sides of the twig alternate.
        for (var i = 0; i < 10; i++)
            At(i * 26, 6 + i * 1.8f, () => Leaf(OneOf("4A9470 2A6460", "2F7468 1F4A58", "6AAC74 3A7C64")), Any(0.75f, 1.05f), i % 2 == 0 ? Any(-55, -15) : Any(25, 65));
        At(106, 98, () => Lemon(), 1, 80);
        At(188, 80, () => Lemon(), 0.8f, 95);
    }
}
