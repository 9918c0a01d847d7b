/*
 * Holds the book's four people as shared, ready-made values. Each carries colours and two drawing
 * actions, one for the clothes and one for hair and what is worn on the head, in coordinates
 * around the middle of the face. FlatNine saves them as roles, and LarchHouse.Ghost borrows Pruitt
 * in other clothes, so a change here can show in more than one picture.
 */
namespace Hushery.Art.Books;

/// <summary>The people of "Flat Nine".</summary>
internal static class Residents
{
    public static readonly Person Okafor = new("C890C8 7E4A90", "96603E", "74452A", "24161A", () =>
    {
        Wardrobe.Shoulders("1F8A76 14645A");
        BothSides(() => Line("M3 36 h.1 M7.5 34.4 h.1 M11 31.4 h.1", "FFE9C0", 3.6f));
    }, () =>
    {
        Flat("M-21 -3 C-34 -26 -20 -42 0 -40 C22 -44 34 -24 21 -3 Q14 -16 0 -18 Q-14 -16 -21 -3Z", "F7B23A E8782A");
        Line("M-23 -13 Q-6 -30 20 -34 M-24 -24 Q-12 -35 4 -38 M23 -13 Q14 -22 3 -24", "A82E50", 2.2f);
        Flat("M8 -36 Q6 -48 17 -44 Q17 -40 14 -37 Q27 -42 26 -31Z", "F7C85A");
        BothSides(() =>
        {
            // The half bridge ends where the lens begins, 8.8 - 6.6 = 2.2, and the side arm starts
            // at 8.8 + 6.6 = 15.4. Mirroring completes the glasses.
            Line(Ellipse(8.8f, 0.4f, 6.6f, 5.4f) + "M0 -1 h2.2 M15.4 -1 H20", "F2D07A", 1.2f);
            Line("M19 0 Q27 24 14 31", "F2D07A", 0.7f);
        });
    })
    { Cheek = 20.5f, Jaw = 13, Lips = "5A1428", Blush = "C8384A/26" };

    public static readonly Person Dev = new("A4ECC4 3FA890", "C48A5C", "A06A40", "1E1620", () => Wardrobe.Hoodie("5A3A8E", "7A58B4"), () =>
    {
        // Seven curls fan out at a distance of 21 around (0, -3), from -66 to 66 degrees.
        for (var degrees = -66; degrees <= 66; degrees += 22)
            At(0, -3, () => Disc(0, -21, 8, "261C2A"), degrees: degrees);
        Flat("M-5 21 Q0 19.6 5 21 Q0 27 -5 21Z", "261C2A/80");
        Line("M-24 -2 C-30 -44 30 -44 24 -2", "F4EEF8", 3.4f);
        BothSides(() =>
        {
            Box(17.5f, -8, 7, 20, "2E2440", 3.5f);
            Box(22, -6, 7, 16, "F0607A", 3.5f);
        });
    });

    /// <summary>
    /// The ghost's hands in LarchHouse repeat the skin colour D4F8E4 by hand, so change both.
    /// </summary>
    public static readonly Person Pruitt = new("5A3470 24143A", "D4F8E4", "8ED4BA", "4A8C80", () => Wardrobe.Suit("74C4AC 3E8480", "D4F8E4", "3A5A6A"), () =>
    {
        BothSides(() =>
        {
            Line("M5 4.4 q3.4 2 6.6 0", "74BCA8", 0.9f);
            Flat("M0 9.4 C5 7.6 8 13 14 8 C13 15 4 14 0 11.8Z", "4A8C80");
        });
        Wardrobe.Bowler();
    })
    { Cheek = 17, Jaw = 8, Chin = 26, Lips = "3E7A72", Blush = "6AD8B0/26", Behind = () => Halo(0, 0, 52, "8CFFC8/60") };

    public static readonly Person Sill = new("B8D4F0 6A8CC8", "F2B48A", "D48E62", "8A5E24", () =>
    {
        Wardrobe.Shoulders("2C3450");
        Flat("M-13 29 L0 34 L13 29 L11 60 H-11Z", "F4D8E4");
        Wardrobe.Collar("FFFFFF");
        Line("M-11 31 L0 42 L11 31", "F05A28", 2.2f);
        // The badge starts at 41 and covers the point of the ribbon at 42.
        Box(-4.5f, 41, 9, 9, "FFFFFF", 1);
        Box(-3, 43, 6, 2, "3A78D8");
    }, () =>
    {
        Flat("M-19 0 L-21 -18 L-16 -28 L-14 -35 L-8 -31 L-3 -40 L2 -33 L10 -40 L11 -32 L20 -34 L19 -25 Q23 -14 19 0 L16 -16 Q0 -22 -16 -16Z", "D8A448 8A5E24");
        Line("M-10 -22 L-4 -33 M0 -23 L8 -34 M9 -22 L16 -30", "FFF4D0/75", 1.2f);
    })
    { Jaw = 15 };
}
