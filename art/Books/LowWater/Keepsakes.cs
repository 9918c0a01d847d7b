/*
 * Paints two 750 by 500 still lifes: Fair, a photograph lying on tiles, and Hand, a palm with
 * writing on it beside a phone and a pen. Fair clips BigWheel to the opening of the photograph,
 * and Hand writes its message through Scrawl. Objects are drawn around their own centres, then
 * placed and tilted as a whole with At.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>What is left of hours that somebody gives away.</summary>
internal static class Keepsakes
{
    public static void Fair()
    {
        Box(0, 0, 750, 500, "17505E 0A1C2C");
        Bricks(0, 0, 750, 500, 150, "5AA8A8");
        Raised(10, () => At(375, 250, () =>
        {
            Box(-305, -218, 610, 436, "FAF0D8 E8D8B4", 6);
            // The opening leaves a border of 22 at the sides and top but 52 below, where the
            // caption fits. BigWheel paints a few units beyond it, so no gap shows at the clipped
            // edge.
            Within("M-283 -196 H283 V166 H-283Z", () => Under("FFECD0", BigWheel));
            Words("Scaur Fair", 0, 202, 25, "4A4A70");
            Line("M-305 -150 L-240 -218 M230 218 L305 130", "FFFFFF/45", 2);
        }, degrees: -3));
    }

    public static void Hand()
    {
        const string skin = "E8B48C", crease = "B87850/55";
        Tabletop("A8703A 6A4428");
        Halo(200, 60, 460, "FFE6A0/45");
        Raised(5, () => At(660, 330, () =>
        {
            Box(-56, -110, 112, 220, "16202C", 16);
            Box(-49, -98, 98, 196, "3A3068", 9);
            // Bubbles alternate between x -42 and -22, which leaves a margin of 7 on the left or
            // on the right of the screen.
            for (var i = 0; i < 5; i++)
                Box(i % 2 * 20 - 42, i * 36 - 86, 64, 26, i % 2 == 0 ? Cream : Rose, 9);
        }, degrees: 12));
        Raised(4, () => At(100, 340, () =>
        {
            Flat("M-7 70 L0 98 L7 70Z", Brass);
            Box(-8, -90, 16, 164, ">4A86E0 1E3488", 5);
            Line("M-7 -30 h14 M10 -80 v42", "F7DA8C", 4);
        }, degrees: 18));
        Raised(14, () => At(370, 310, () =>
        {
            // Fingers are thick strokes whose roots disappear under the palm. They share its tint,
            // so changing one tint alone would show the joints.
            Line("M-82 -50 L-122 -184", skin, 49);
            Line("M-30 -70 L-44 -238", skin, 55);
            Line("M28 -70 L32 -256", skin, 57);
            Line("M84 -60 L106 -228", skin, 56);
            Line("M76 84 Q146 56 190 -28", skin, 62);
            Flat("M-112 -76 Q0 -128 114 -84 L122 30 Q120 110 72 140 V220 H-72 V140 Q-126 80 -112 -76Z", skin);
            Soft(18, () => Oval(0, 10, 80, 84, "F8D4B4"));
            Line("M-118 -130 l26 -8 M-54 -170 l30 -2 M15 -180 h32 M84 -164 l30 4 M-50 -116 l32 -3 M13 -122 h32 M76 -110 l32 4 M146 6 l28 22 M-44 138 q44 12 88 0", crease, 2.4f);
            Line("M112 -20 Q56 30 52 116", "B87850/28", 2.4f);
            Box(-88, 156, 176, 80, "E25C7A C8385A", 14);
            Scrawl("SHE IS", -30, -4);
            Scrawl("NICER", 20, -1);
            // The longest line is written at 37 instead of 48 so that it fits across the palm.
            Scrawl("THAN THIS", 66, -4, 37);
        }, degrees: -6));
    }

    /// <summary>
    /// The text is drawn at the origin inside At, so it tilts about its own place and not about the
    /// middle of the hand.
    /// </summary>
    private static void Scrawl(string text, float y, float degrees, float size = 48) => At(2, y, () => Words(text, 0, 0, size, "1E3488/92"), degrees: degrees);

    private static void BigWheel()
    {
        Box(-290, -200, 580, 370, "3A5484 B87C8C FFC888");
        At(-375, 0, () => Houses(190, 34, 80, 680, "5A4468", "6A4C6C"));
        At(190, 90, () =>
        {
            Around(16, () => Line("M0 0 V-300", "FFF0D8/45", 3));
            Ring(0, 0, 300, "FFF0D8/70", 5);
            Ring(0, 0, 230, "FFF0D8/50", 3);
            // 48 lamps to 16 spokes puts one every 7.5 degrees, three to a spoke.
            Around(48, () =>
            {
                Halo(0, -300, 18, "FFE090/80");
                Disc(0, -300, 4.5f, "FFFBE0");
            });
        });
        Box(-175, -20, 330, 130, "7A2A2C", 26);
        At(-82, -46, () => Islanders.YoungMaren.Draw(Mood.Glad), 2.1f, -8);
        At(66, -42, () =>
        {
            // The face is drawn without eyes so that the strokes below can show them squeezed
            // shut.
            Islanders.YoungDunn.DrawWithoutEyes(Mood.Worried);
            BothSides(() => Line("M12 -2.4 L5.6 .4 L12 2.6", "221A2E", 1.5f));
        }, 2.1f, 4);
        Line("M-180 90 L-150 -210 M160 90 L130 -210", "F4E4C4", 7);
        // The front of the car comes after both people and hides them from the chest down. The
        // fists follow the bar they grip, at x 22 and 110, which is 44 to either side of Dunn at
        // 66.
        Flat("M-194 74 H174 Q170 160 100 170 H-120 Q-190 160 -194 74Z", "E05A44 A82828");
        Line("M-194 74 H174", "F7DA8C", 11);
        Line("M22 70 v8 M110 70 v8", "F4BFA2", 27);
        Star(-10, 124, 28, Colour("F7DA8C"));
    }
}
