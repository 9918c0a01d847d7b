/*
 * Paints one quay twice on a 750 by 1334 page: Poster at sunrise with a rider on the move, Scene
 * with the ferry hall and a parked bicycle. Shapes go down from back to front, so the order of
 * calls decides what hides what. Hall, StreetLamp and Bicycle are drawn with y 0 at the ground,
 * and the two pictures place and scale them with At. Tune is the piece that other pictures can use
 * too.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

internal static class Quay
{
    public static void Poster()
    {
        Box(0, 0, 750, 690, "2E3C7C 4E68B0 9C94C4 FFB89C FFE0A8");
        Stars(260, 60);
        Halo(375, 540, 430, "FFF0A8/75");
        // The sun is a lemon slice. Its radius of 100 grows to 215, so it reaches from y 320 to
        // 750, and the sea painted later from y 680 covers its lower edge.
        At(375, 535, Fruit.Slice, 2.15f, 9);
        Cloud(-60, 520, 270, "FFD8C8/80 FFC0A8/20");
        Cloud(560, 470, 260, "FFD8C8/70 FFC0A8/20");
        Houses(690, 62, -30, 130, "9A84B4", "B48CB0", "8478B0");
        Houses(690, 62, 600, 780, "9A84B4", "B48CB0", "8478B0");
        Box(0, 680, 750, 654, "FFC8A0 8478B8 3E4C8C 232A52 232A52");
        Glitter(375, 780, 260, 240, "FFE680");
        Ripples(790, 260, "FFD8C8/22");
        Box(0, 716, 750, 62, "3A4278 2A3060");
        Bricks(0, 724, 750, 54, 54, "C8C0F0");
        Box(0, 712, 750, 10, "5A5C9C");
        At(110, 714, StreetLamp, 0.8f);
        At(368, 712, () => Bicycle(ridden: true), 1.2f);
        Tune(600, 560, "FFF8F0");
        At(-20, 215, Fruit.Branch, 1.05f, 4);
        // At moves the mirror axis to the middle of the page. The branch root at -400 then lands
        // at 375 + 400 = 775, just past the right edge, and the branch grows inwards like its twin
        // on the left.
        At(375, 0, () => Mirrored(() => At(-400, 200, Fruit.Branch, 0.95f, 12)));
    }

    public static void Scene()
    {
        Box(0, 0, 750, 820, "232A52 3A4E94 7884BC E8A8A8 FFD8A0");
        Stars(380, 70);
        Halo(90, 800, 340, "FFE8A0/70");
        Cloud(-40, 600, 340, "FFC8B8/55 FFC8B8/10");
        Cloud(380, 380, 360, "9C9CD0/45 9C9CD0/5");
        Houses(812, 36, -10, 330, "8C80B4", "7C78B0");
        Box(0, 808, 750, 170, "E8B0A0 5A68A8");
        Glitter(90, 810, 150, 100, "FFF0B8");
        Gull(160, 480, 1.2f);
        Gull(240, 430, 0.8f);
        Box(0, 960, 750, 374, "30386C 232A52");
        Scatter(150, 0, 976, 750, 350, () => Oval(0, 0, Any(14, 26), Any(3, 6), "B8C0F8/9"));
        Line("M0 905 q45 36 90 0 q45 36 90 0 q45 36 90 0", "2A3060", 3);
        Line("M90 900 v62 M180 900 v62", "2A3060", 13);
        // The hall has to come after the paving, because light from its door spills 300 units down
        // over it, and before the kerb, which covers the foot of the walls at y 970.
        At(518, 970, Hall);
        Box(0, 962, 750, 10, "6A70A8");
        At(130, 1050, StreetLamp, 1.35f);
        Soft(34, () => Oval(280, 1085, 210, 80, "D8B8B0/50"));
        Shadow(300, 1130, 150, 12);
        At(300, 1130, () => Bicycle(ridden: false), 0.95f);
    }

    /// <summary>A few notes that drift up and to the right.</summary>
    public static void Tune(float x, float y, string tint)
    {
        // Notes climb in pairs: the i % 2 term cancels every second step, so the heights are 0, 0,
        // -52 and -52 while x moves on by 36. Sizes shrink from 1 to 0.7.
        for (var i = 0; i < 4; i++)
            At(x + i * 36, y - i * 26 + i % 2 * 26, () =>
            {
                Oval(0, 0, 8, 6, tint);
                Line("M7 0 V-28 q4 8 12 10", tint, 3);
            }, 1 - i * 0.1f, Any(-14, 14));
    }

    private static void Hall()
    {
        // The turret goes first. Its foot at y -450 meets the slope of the gable, and the thick
        // roof line drawn later hides the joint.
        Box(-34, -560, 68, 110, "4A5694");
        Flat("M-48 -556 L0 -620 L48 -556Z", "2A3060");
        Disc(0, -520, 22, "FFF0C0");
        Line("M0 -536 v16 l-7 11", "2A3060", 3);
        Flat("M-235 0 V-330 L0 -470 L235 -330 V0Z", ">7C78B0 4A5694 3A4680");
        Bricks(-235, -330, 470, 330, 44, "D8D0F8");
        Line("M-252 -322 L0 -474 L252 -322", "2A3060", 18);
        Box(-130, -338, 260, 50, "2A3060", 6);
        Words("FERRY HALL", 0, -301, 34, "FFE0A8");
        BothSides(() =>
        {
            Halo(155, -160, 130, "FFD880/40");
            Flat("M118 -80 V-200 a37 37 0 0 1 74 0 V-80Z", "FFE8A0 F8B070");
            Line("M155 -237 V-80 M118 -190 h74 M118 -135 h74 M112 -78 h86", "2A3060", 5);
        });
        Flat("M-72 0 V-180 a72 72 0 0 1 144 0 V0Z", "232A52");
        Halo(4, -90, 150, "FFD880/50");
        // The door stands ajar: a lit strip 22 wide, whose light then widens to 210 across the
        // ground while its tint runs from /60 down to /0.
        Flat("M0 0 V-244 L22 -232 V0Z", "FFF4C0 FFD070");
        Flat("M0 0 H22 L90 300 H-120Z", "FFE090/60 FFE090/0");
    }

    private static void StreetLamp()
    {
        Halo(0, -292, 120, "FFE090/70");
        Flat("M-13 0 L-9 -50 L-4 -60 V-268 H4 V-60 L9 -50 L13 0Z M-26 -316 L0 -338 L26 -316Z", "232A52");
        Flat("M-20 -316 H20 L12 -270 H-12Z", "FFFBE0 FFD070");
        Line("M-20 -316 L-12 -270 H12 L20 -316 M-18 -250 h36", "232A52", 3.5f);
    }

    /// <summary>
    /// Draws the bicycle with its parcels and, when ridden is true, the rider. Wheels of radius 45
    /// with a stroke of 6 are centred at y -48, so the tyres touch y 0.
    /// </summary>
    private static void Bicycle(bool ridden)
    {
        const string dark = "232A52";
        BothSides(() => At(76, -48, () =>
        {
            Ring(0, 0, 45, dark, 6);
            Around(14, () => Line("M0 0 V-44", dark + "/60", 1));
        }));
        // The far leg is painted before the frame and the near leg after it, which puts the rider
        // astride.
        if (ridden)
            Line("M-34 -134 L-2 -100 L-24 -64 h13", "1A2044", 14);
        Line("M-76 -48 L-34 -112 L-12 -46Z M-12 -46 L54 -112 M-34 -112 l-3 -10 M76 -48 L48 -140", "E8604E", 6);
        Line("M-52 -124 h28 M48 -140 l-4 -10 h-18 M54 -124 h62 L76 -48", dark, 5);
        // Five parcels, 20 high and 21 apart, rise from the rack at y -127 to -231. The lambda
        // reads i itself, so the two colours alternate only if At runs it before the loop moves
        // on.
        for (var i = 0; i < 5; i++)
            At(88 + Any(-5, 5), -127 - i * 21, () =>
            {
                Box(-33, -20, 66, 20, i % 2 == 0 ? "F89478 E8785E" : "7C98D8 5A74BC", 2);
                Line("M-33 -14 h66 M0 -19 V-1", "FFF8F0", 1.8f);
            }, degrees: Any(-3, 3));
        // From here on there is nothing but the rider. The flying scarf comes before the coat and
        // its wrap round the neck after it.
        if (!ridden)
            return;
        Line("M-36 -134 L12 -112 L2 -48 h14", "2E3C7C", 16);
        Flat("M-8 -206 Q-44 -226 -92 -204 l12 6 l-8 12 Q-46 -206 -10 -196Z", "F89478");
        Flat("M-54 -128 Q-50 -180 -20 -204 L6 -194 Q-2 -160 -16 -124Z", "C8385A");
        Line("M-8 -186 L10 -160 L32 -152", "E25C7A", 12);
        // The hand sits over the end of the sleeve and the handlebar grip, so the three have to
        // move together.
        Disc(35, -151, 6, "E2AC82");
        Line("M-18 -204 L4 -197", "F89478", 9);
        Disc(2, -221, 17, "E2AC82");
        Flat("M20 -228 C14 -250 -22 -248 -20 -220 l-8 12 Q-8 -202 -3 -222 Q8 -222 20 -228Z", "33222F");
        Line("M11 -221 v1", "33222F", 3);
        Line("M9 -212 q3 3 6 1", "8E3B3B", 1.1f);
        Disc(4, -214, 3.6f, "E8605A/35");
        Disc(19, -218, 2.8f, "E2AC82");
    }
}
