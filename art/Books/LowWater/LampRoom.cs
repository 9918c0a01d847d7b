/*
 * Paints the lighthouse's lamp room from the back forwards: sky and sea, window bars, ceiling and
 * floor, then the lens on its pedestal, the gears in their frame and the glowing key. Later shapes
 * cover earlier ones, so the order of the calls is part of the picture. Scene moves the origin to
 * the middle of the lens before it calls Lens, while Gear moves it for itself, which lets WellRoom
 * use a gear too.
 */
using static Hushery.Art.Books.Props;

namespace Hushery.Art.Books;

/// <summary>
/// The key lies in the gap between the two large gears: the teeth of one end at x 372 (290 + 78 +
/// 4), those of the other begin at 382 (448 - 62 - 4).
/// </summary>
internal static class LampRoom
{
    // Where the story has the reader tap.
    private const float KeyX = 375, KeyY = 787;

    public static void Scene()
    {
        Box(0, 0, 750, 660, "081828 0F3450 226A78");
        Stars(560);
        Cloud(-40, 590, 260, "2A7480/70");
        Box(0, 640, 750, 300, "14485C 0A2438");
        Ripples(650, 200, "A8E8DC/16");
        Halo(670, 668, 22, "60FF98/80");
        Disc(670, 668, 2.6f, "C8FFD8");
        At(375, 0, () => BothSides(() =>
        {
            Line("M130 100 V880 M320 60 V920 M0 330 Q200 330 380 290", "0A1C2C", 13);
            Flat("M0 400 L380 270 V570 L0 450Z", ">FFF0C0/60 FFF0C0/4");
        }));
        Flat("M0 0 H750 V90 Q375 190 0 90Z", "06121E 0F2A3E");
        Floor(960, 374, "1C4452 0A1C2C");
        Flat("M0 900 Q375 820 750 900 V1040 Q375 940 0 1040Z", "1E5866 123448");
        Line("M0 900 Q375 820 750 900", Brass, 7);
        Halo(375, 425, 420, "FFD880/55");
        At(375, 425, Lens);
        Shadow(375, 1120, 240, 32);
        Flat("M255 890 H495 Q470 1010 545 1090 v26 Q375 1150 205 1116 v-26 Q280 1010 255 890Z", ">0F2E40 2A6A74 143C4E 0A1C2C");
        Line("M375 985 h82 v-4 h44", Brass, 13);
        Disc(375, 985, 22, Brass);
        Box(200, 690, 350, 200, "0A1824", 8);
        Gear(290, 790, 78, 16);
        Gear(448, 768, 62, 13);
        Gear(410, 852, 32, 8);
        Gear(515, 846, 32, 8);
        // The frame goes over the gears to hide where they end: the teeth of the last reach x 551,
        // under the post from 540 to 558.
        Box(192, 690, 18, 200, Brass);
        Box(540, 690, 18, 200, Brass);
        Box(170, 668, 410, 30, Brass, 8);
        Box(178, 882, 394, 22, Brass, 8);
        Halo(KeyX, KeyY, 64, "FFFFFF/70");
        At(KeyX, KeyY, () => Line(Ellipse(0, -22, 9, 9) + "M0 -13 V8 l5 18 l9 -3 m-11 -6 l8 -2", "2A3440", 5), degrees: 20);
        Star(KeyX, KeyY, 22, Colour(White));
    }

    public static void Gear(float x, float y, float radius, int teeth) => At(x, y, () =>
    {
        // Teeth keep one size whatever the radius, so their count has to grow with it: 16 at
        // radius 78 and 13 at 62 both put the tips some 32 units apart.
        Around(teeth, () => Box(-6, -radius - 4, 12, 18, "B8843A", 2));
        Ring(0, 0, radius * 0.8f, "E8C070 94642A", radius * 0.22f);
        Around(5, () => Line($"M0 0 V{-radius * 0.75f}", "A87432", radius * 0.13f));
        Disc(0, 0, radius * 0.22f, "F7DA8C B8843A");
        Disc(0, 0, radius * 0.08f, "4A3018");
    });

    private static void Lens()
    {
        const string glass = "M-140 244 Q-196 120 -190 0 Q-186 -170 -64 -250 H64 Q186 -170 190 0 Q196 120 140 244Z";
        Flat(glass, ">2A8A8C 9CDCC0 FFF0B8 9CDCC0 2A8A8C");
        Within(glass, () =>
        {
            // Bands 22 high at every 26 leave gaps of 4, and the factor 1.14 bows them more the
            // farther they lie from the middle. They run out to x 200, past the glass at 190, so
            // they need the clip.
            for (var y = -250; y < 250; y += 26)
                Flat($"M-200 {y} Q0 {y * 1.14f} 200 {y} v22 Q0 {y * 1.14f + 22} -200 {y + 22}Z", "FFFFFF/40 0F5060/38");
            // From the largest to the smallest, or the inner discs would be covered.
            for (var radius = 132; radius > 20; radius -= 22)
                Disc(0, 0, radius, "FFFBE0 E8C060 8A9450");
            Halo(0, 0, 110, "FFFFFF");
        });
        Line(glass + Ellipse(0, 0, 134, 134), Brass, 9);
        BothSides(() => Line("M30 -250 Q70 -190 76 -112 M76 112 Q76 190 62 244 M134 0 H190", "B8843A", 6));
        Flat("M-76 -246 Q0 -320 76 -246Z", Brass);
    }
}
