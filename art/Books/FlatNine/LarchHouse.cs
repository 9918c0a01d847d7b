/*
 * Paints the house from outside for the book's poster and its doorbell plate for a picture. Poster
 * layers sky, roofs, trees, house, ground and fence, then sets the ghost and his speech bubble in
 * front. Doorbells lays out the residents' names by their index. Both lead to the ninth flat: a
 * round green window above eight warm ones, and a green glow below eight bells.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class LarchHouse
{
    /// <summary>
    /// Book.Poster cuts this one drawing three ways. The tightest is the cover, which shows about
    /// 656 units from y = 190 to 846, so the house, the ghost and the bubble are kept within that
    /// band.
    /// </summary>
    public static void Poster()
    {
        Box(0, 0, 750, 830, "1A0E2A 34184E 6A2C70 B8588C");
        Stars(600, 170);
        Halo(375, 380, 380, "78F0B8/38");
        Cloud(-50, 480, 300, "8A4890/70 8A4890/10");
        Cloud(520, 560, 300, "A85898/70 A85898/10");
        Houses(820, 84, -20, 780, "4A2260", "54286A");
        foreach (var (x, size) in new[] { (96, 1.25f), (20, 0.95f), (668, 1.05f), (740, 1.3f) })
            At(x, 825, Larch, size);
        At(355, 815, House);
        // The ground starts at 812 and hides the feet of the trees at 825 and of the house at 815,
        // so it must follow them.
        Box(0, 812, 750, 522, "34184E 1A0E2A 1A0E2A");
        Flat("M331 812 h48 l70 190 h-188Z", "FFC870/40 FFC870/0");
        // Pickets within 50 of the door's middle are left out to open the path: those from 310 to
        // 390 are skipped, and 294 and 406 stand at its sides.
        for (var x = 6; x < 750; x += 16)
            if (Math.Abs(x - 355) > 50)
                Line($"M{x} 830 v-42 M{x - 8} 798 h16", "1A0E2A", 3.4f);
        Halo(560, 330, 170, "8CFFC8/50");
        At(560, 304, Ghost, 1.3f);
        Star(660, 262, 11, Colour("C8FFE0"));
        Star(478, 262, 8, Colour("C8FFE0"));
        At(150, 290, () =>
        {
            Flat("M-34 -32 H34 a32 32 0 0 1 0 64 L50 54 L10 32 H-34 a32 32 0 0 1 0 -64Z", "D4FFE8 8CE8BC");
            for (var x = -28; x <= 28; x += 28)
                Disc(x, 0, 8, "5A2C74");
        }, degrees: -6);
    }

    public static void Doorbells()
    {
        string[] names = ["Okafor", "Lind", "Baptiste", "Dev", "Moreau", "Patel", "Quill", "(new)"];
        Box(0, 0, 750, 500, "6A3468 3A1C4C");
        Bricks(0, -10, 750, 510, 124, "FFB8D0");
        Halo(140, 0, 520, "FFD088/45");
        Raised(10, () => Box(125, 26, 500, 390, Brass, 20));
        Line("M139 40 h472 v362 h-472Z", "6A4418/55", 2);
        Words("LARCH HOUSE", 375, 84, 34, "4A2C10");
        // Names fill the left column downwards, then the right. Index 6, "Quill", goes to x = 154
        // + 228 = 382 and y = 104 + 2 * 73 = 250, and shows 7. A ninth name would start a third
        // column at 610, over the plate's edge.
        for (var i = 0; i < names.Length; i++)
            At(154 + i / 4 * 228, 104 + i % 4 * 73, () =>
            {
                Box(0, 6, 152, 50, "FFF8E4 E8D8B4", 6);
                Words($"{i + 1}", 22, 43, 32, "6A2C70");
                Words(names[i], 94, 38, 19, "3A2848");
                Disc(186, 31, 26, "6A4418 FFF0B8");
                Raised(2, () => Disc(186, 31, 17, "FFFFFF D8CCC0"));
            });
        // Where a ninth would be, something glows through the bricks.
        Halo(375, 458, 110, "8CFFC8/55");
        Ring(375, 458, 20, "C8FFE0/50", 2.5f);
        Motes(300, 420, 150, 80, "C8FFE0");
        Ivy(40);
        Ivy(712);
    }

    private static void Ghost()
    {
        const string cloth = "74C4AC";
        Flat("M-36 56 C-44 88 -90 66 -146 73 C-96 84 -80 122 -16 114 Q40 106 38 56Z", $">8CF0C8/15 {cloth}/85 {cloth} {cloth}");
        Line("M28 46 Q56 56 62 26", cloth, 14);
        Oval(63, 13, 6, 7.5f, "D4F8E4");
        Line("M58 15 l-5 -5 M60 9 l-2 -8 M64 8 v-9 M67 10 l3 -8", "D4F8E4", 3.2f);
        // The with expression makes a changed copy, so the portrait of Pruitt keeps his own suit.
        // This suit fades to nothing at the end, where the tail drawn earlier takes over in the
        // same cloth.
        var pruitt = Residents.Pruitt with { Clothes = () => Wardrobe.Suit($"{cloth} {cloth} {cloth} {cloth}/0", "D4F8E4", "3A5A6A") };
        pruitt.Draw(Mood.Glad);
        Line("M-30 50 Q-30 76 -6 72", "58A894", 12);
        Box(-4, 54, 14, 23, "24103A", 3);
        Box(-2, 56, 10, 18, "E8FFF0", 2);
        Disc(-3, 72, 6, "D4F8E4");
    }

    private static void Ivy(float x)
    {
        // The t command mirrors the bend before it, so the stem sways one way and then the other
        // over the full 500.
        Line($"M{x} 0 q30 120 0 250 t0 250", "14382E", 5);
        Raised(3, () => Scatter(34, x - 50, 0, 100, 500, () => At(0, 0,
            () => Flat("M0 26 L-12 8 L-24 2 L-14 -6 L-14 -18 L0 -11 L14 -18 L14 -6 L24 2 L12 8Z", OneOf("3A8C68 1F5A4C", "2A6C58 17423C", "58A878 2A6C58")), Any(0.7f, 1.2f), Any(-50, 50))));
    }

    private static void Larch()
    {
        Line("M0 0 V-300", "24103A", 7);
        // Tiers go from the top down, growing from 0.5 to 1.62, so that each overlaps the one
        // above.
        for (var tier = 0; tier < 8; tier++)
            At(0, -310 + tier * 30, () => Flat("M0 0 Q10 34 44 48 Q20 52 0 42 Q-20 52 -44 48 Q-10 34 0 0Z", "24103A"), 0.5f + tier * 0.16f);
    }

    private static void House()
    {
        Flat("M-112 -400 V-500 h8 v-18 h11 v18 h8 v-18 h11 v18 h8 V-400Z", "3A1C4C");
        Flat("M-140 0 V-360 L0 -510 L140 -360 V0Z", ">A05488 7A3C78 54286A");
        Bricks(-140, -360, 280, 360, 28, "FFC8E0");
        Line("M-158 -346 L0 -516 L158 -346", "24103A", 17);
        // Even numbers go left and odd ones right, with a new floor every two: window 5 sits at x
        // = 78, y = -338 + 2 * 82 = -174.
        for (var i = 0; i < 8; i++)
            At(i % 2 == 0 ? -78 : 78, -338 + i / 2 * 82, () =>
            {
                Halo(0, 28, 70, "FFC060/30");
                Box(-28, 0, 56, 56, OneOf("FFE4A0 F8B058", "FFD488 F09858"), 3);
                BothSides(() => Flat("M28 0 H8 Q14 30 28 40Z", "C8486A/60"));
                Line("M0 0 v56 M-28 24 h56", "3A1C4C", 3);
                Line("M-33 58 h66 M-31 -3 h62", "E8B8D0", 5);
            });
        Flat("M-26 0 V-72 a26 26 0 0 1 52 0 V0Z", "1F7464 14483E");
        Flat("M-20 -72 a20 20 0 0 1 40 0Z", "FFE4A0");
        Disc(15, -34, 3, "F7DA8C");
        Halo(0, -416, 120, "8CFFC8/85");
        Disc(0, -416, 36, "F0FFF4 78F0B8");
        Line(Ellipse(0, -416, 36, 36) + "M0 -452 v72 M-36 -416 h72", "24103A", 5);
    }
}
