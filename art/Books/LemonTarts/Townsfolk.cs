/*
 * Defines Jun and Odile once, as shared read-only values. The constructor takes tints and two
 * drawing callbacks, the first for clothes and the second for hair and details of the face, both
 * in coordinates around the face. The initialisers then adjust the shape of the head.
 */
namespace Hushery.Art.Books;

/// <summary>The people of "Forty Lemon Tarts".</summary>
internal static class Townsfolk
{
    public static readonly Person Jun = new("FFE78A F5B85A", "F2CBA4", "D6A078", "23202E", () =>
    {
        Wardrobe.Shoulders("41598E 2E406C");
        Flat("M-10 29 L0 33 L10 29 L4 56 H-4Z", "E8EEF8");
        Wardrobe.Collar("FFFFFF");
        Line("M0 39 v.1 m0 5 v.1 M20 38 v4 q2 3 4 0 v-4 m-2 6 v4", "B4C0D8", 1.3f);
    }, () =>
    {
        Flat("M-18 2 C-28 -20 -16 -37 0 -35 L7 -39 L7 -35 C24 -33 26 -14 18 2 L15 -10 Q8 -12 5 -21 Q0 -9 -11 -8 L-9 -12 L-16 -7Z", "38354C 1C1A28");
        Line("M-15 -21 Q-10 -30 -1 -30", "8A94C8/50", 1.8f);
    })
    { Cheek = 17.5f, Jaw = 7, Chin = 25.5f };

    public static readonly Person Odile = new("FFC4A0 E8846E", "F4D0B8", "D6A288", "6E6878", () =>
    {
        Wardrobe.Shoulders("5A5AA0 3E3E7C");
        BothSides(() => Flat("M-2 46 L9 27 L17 30 Q14 44 -2 56Z", "8888C8"));
        // Kept outside BothSides so that the brooch appears on one side; the same goes for the
        // mole below.
        Disc(14, 39, 2.8f, "FFD84A");
    }, () =>
    {
        BothSides(() =>
        {
            Flat("M0 -21 Q-12 -18 -19 0 C-27 -18 -16 -32 0 -31Z", "F2F0F6 B8B6C8");
            Line("M4 -26 Q15 -23 19 -12", "9A98B0", 0.8f);
            Ring(20.5f, 12.5f, 4.2f, "F0B020", 1.7f);
        });
        Disc(9, 15, 0.8f, "6A4034");
    })
    {
        Cheek = 18.5f, Jaw = 8, Lined = true, Lips = "C82848",
        Behind = () =>
        {
            // The pin spans x -15 to 16 and the bun reaches 11 either way, so painting the bun
            // second leaves both ends sticking out.
            Line("M-15 -41 L16 -32", "B8762A", 1.6f);
            Oval(0, -35, 11, 9, "E8E6F0 A4A2B8");
        },
    };
}
