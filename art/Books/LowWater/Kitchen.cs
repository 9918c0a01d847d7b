/*
 * Paints the kitchen as a full 750 by 1334 page in Scene, and a 750 by 500 close view of its floor
 * in BrokenMug. Both share Flagstones and Stove. Window and Telephone furnish the page, while
 * Shard draws the pieces of the mug. Within a picture, things further away are painted first.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class Kitchen
{
    public static void Scene()
    {
        Box(0, 0, 750, 1000, "123448 1E5866 1A4858");
        Bricks(0, 0, 750, 760, 110, "5AA8A8");
        Box(0, 760, 750, 240, "143C4E 0F2E40");
        for (var x = 20; x < 750; x += 44)
            Line($"M{x} 770 v230", "0A1C2C/40", 2);
        Box(0, 752, 750, 14, "2A6A74");
        Flagstones(1000, 334, "2A4E5A 10283A");
        Window();
        Shelf(470, 400, 230, "8A6238", "C89A58", "4A8C94", "B8604A");
        Raised(6, () => At(612, 500, Telephone));
        // The pipe of the stove rises 1040 units above its feet, so at y 1040 it ends exactly at
        // the top of the page.
        At(630, 1040, Stove);
        Pendant(375, 300, Brass);
        Shadow(280, 1150, 280, 30);
        At(130, 1100, () => Chair("5A3C28"), 1.75f);
        Flat("M70 930 h32 l-6 220 h-20Z M440 930 h32 l-6 220 h-20Z M70 915 H472 v62 H70Z", "6A4428 3E2A20");
        Box(205, 932, 130, 34, "8A5C34", 3);
        Disc(270, 949, 6, Brass);
        // The glow sits on the upper edge of the drawer, as if light leaked out through the gap.
        // The table top is painted afterwards and covers the upper part of it.
        Halo(270, 932, 60, "A8FFF0/35");
        Line("M210 932 h120", "C8FFF4", 2);
        Flat("M84 872 H458 L500 908 v14 H42 v-14Z", "D8A45E A8703A");
        Box(105, 818, 135, 76, "A8483A 7A3030", 22);
        Line("M145 822 q27 -44 54 0 M140 824 v66 M204 824 v66", "4A2420", 6);
        Flat("M205 838 l26 8 l-5 18 l-26 -8Z", "FFF0D0");
        Flat("M306 872 H428 L446 903 H292Z", "1F5068");
        Flat("M312 866 q30 -10 55 2 q25 -12 55 -2 l16 30 q-40 -8 -70 3 q-30 -11 -69 -3Z", "FFF8E0 E8D8B4");
        Line("M367 868 v30 M318 876 h38 M314 885 h42 M378 876 h38", "6A4428/45", 1.5f);
    }

    public static void BrokenMug()
    {
        Box(0, 0, 750, 110, "1E5866 2A6A74");
        Box(0, 84, 750, 26, "143C4E");
        Flagstones(110, 390, "8A9490 B0A890");
        // Four slanted patches with gaps between them: light through a window divided by one
        // upright and one cross bar, like the one in Window.
        Soft(3, () => Flat("M340 130 H520 L400 290 H170Z M540 130 H720 L650 290 H424Z M156 304 H390 L244 500 H-50Z M414 304 H644 L556 500 H272Z", "FFE6A0/62"));
        Shadow(690, 185, 150, 24);
        // At this height just the lower part of the stove falls inside the picture.
        At(700, 180, Stove, 1.1f);
        Soft(4, () => Flat("M84 292 h50 L-20 430 v-70Z", "0A1C2C/35"));
        Flat("M62 0 h88 v40 q-14 12 -4 26 q10 40 -8 226 q-28 14 -56 0 q-24 -186 -14 -226 q10 -14 -6 -26Z", ">6A4428 A8703A D8A45E");
        Soft(4, () => Flat("M104 130 q26 -18 32 14 q0 44 -20 54 q-22 -26 -12 -68Z", "20100A/90"));
        Flat("M250 380 q-30 -50 80 -56 q60 -34 150 -6 q110 0 70 52 q20 46 -100 44 q-60 26 -120 -4 q-70 2 -80 -30Z", "9A5A24/45");
        Shard(270, 372, -16, "M-66 -88 Q-10 -68 46 -88 L28 -48 L52 -26 L18 6 L22 26 Q-30 34 -60 14Z", "M-66 -88 Q-10 -68 46 -88 L28 -48 L52 -26 L18 6 L22 26");
        Shard(430, 318, 14, "M-52 -44 L-24 -22 L-4 -58 L22 -30 L54 -50 L52 14 Q0 40 -52 14Z", "M-52 -44 L-24 -22 L-4 -58 L22 -30 L54 -50");
        Shard(490, 418, 62, "M-40 -66 Q0 -54 36 -70 L38 16 L6 34 L-2 -2 L-30 -16Z", "M38 16 L6 34 L-2 -2 L-30 -16 L-40 -66");
        Shadow(610, 256, 44, 9);
        At(610, 240, () =>
        {
            Line("M-30 14 C-44 -40 44 -40 30 14", "5A9AE8 2458B0", 15);
            // Pale ovals cap the two ends of the handle at x 30 and -30, where it broke off.
            BothSides(() => Oval(30, 17, 8, 5, "FFF8F0"));
        }, degrees: -14);
        Motes(200, 60, 450, 300, "FFF4D0");
    }

    /// <summary>
    /// The outline is the closed shape of a piece. The edge repeats the part of it that gets a pale
    /// rim, so a change to one has to be made in the other.
    /// </summary>
    private static void Shard(float x, float y, float degrees, string outline, string edge)
    {
        // Drawn outside At, so the shadow falls down and to the left whichever way the piece is
        // turned.
        Shadow(x - 12, y + 16, 62, 15);
        At(x, y, () =>
        {
            Flat(outline, ">1E4AA0 3A7AD8 6AA8F0");
            // One band serves differently shaped pieces, because it runs from -80 to 80 and is
            // clipped to the outline.
            Within(outline, () => Line("M-80 -22 Q0 4 80 -22", "EAF4FF", 9));
            Line(edge, "FFF8F0", 6);
        }, degrees: degrees);
    }

    private static void Flagstones(float y, float height, string tint)
    {
        Floor(y, height, tint);
        // Joints get wider towards the viewer: the offsets are 30, 71, 132.5, 224.75 and about
        // 363. A floor 334 high therefore gets four lines, and one 390 high gets five.
        for (var down = 30f; down < height; down = down * 1.5f + 26)
            Line($"M0 {y + down} H750", "0A0A18/22", 1.8f);
    }

    private static void Window()
    {
        const string arch = "M70 660 V440 a105 105 0 0 1 210 0 V660Z";
        // Half of this stroke of 34 falls inside the arch and is painted over by the view, which
        // leaves a surround 17 wide.
        Line(arch, "0F2E40", 34);
        Within(arch, () =>
        {
            Box(60, 330, 230, 260, "0A2040 2A7484");
            Stars(540, 320);
            Halo(220, 430, 90, "E0FFF4/45");
            Disc(220, 430, 22, "F4F8E0");
            Box(60, 580, 230, 90, "1A5468 0D3048");
            Glitter(220, 580, 80, 44, "E0FFF4");
        });
        // The path ends in Z, so the bars can be added as new pieces. The upright at x 175 meets
        // the top of the arch at y 335.
        Line(arch + "M175 335 V660 M70 500 H280", "7AB0AC", 9);
        Raised(6, () => Box(42, 662, 266, 18, "7AB0AC", 4));
    }

    private static void Telephone()
    {
        Box(-36, 0, 78, 110, "16202C", 14);
        Disc(4, 62, 26, "D8D0B8");
        // Moving to the middle of the dial first makes Around turn the nine holes about that
        // point. They reach 22 out, inside the radius of 26.
        At(4, 62, () => Around(9, () => Disc(0, -18, 4, "16202C")));
        Line("M-44 12 q-18 42 0 84", "0C141E", 17);
        Line("M-46 104 q-6 90 30 70 q18 -14 16 -64", "0C141E", 4);
    }

    private static void Stove()
    {
        Box(92, -1040, 36, 820, ">2C3C48 101A24");
        Box(-110, -220, 230, 196, ">2C3C48 101A24", 10);
        Line("M-90 -26 l-10 24 M100 -26 l10 24", "101A24", 16);
        Box(-120, -230, 250, 16, "3E525E", 5);
        Halo(-20, -100, 150, "FF9A40/45");
        Box(-76, -140, 112, 76, "FFD070 E8602A", 8);
        Line("M-54 -140 v76 M-31 -140 v76 M-8 -140 v76 M15 -140 v76", "101A24", 8);
        Line("M-100 -186 H110", Brass, 6);
        Line("M-62 -284 q26 -52 52 0 M-72 -252 l-28 -30", "B8823A", 7);
        // The body of the kettle hides the lower ends of its handle and spout and rests on the
        // plate at y -230.
        Flat("M-80 -230 q-2 -62 44 -62 q46 0 44 62Z", Brass);
    }
}
