/*
 * Defines the islanders whose heads the pictures draw in different moods. Maren, Dunn and Tam are
 * built once, with tints, a callback for clothes and one for hair and details of the face.
 * YoungMaren and YoungDunn are copies made by with at each read, so a change to the older person
 * carries over unless it is overridden there. Gansey and Crop are Maren's clothes and hair.
 */
namespace Hushery.Art.Books;

/// <summary>The people of "Low Water".</summary>
internal static class Islanders
{
    public static readonly Person Maren = new("58A8A8 1F6474", "EDBFA0", "CC9375", "77808A", Gansey, Crop) { Lined = true, Jaw = 12 };

    public static readonly Person Dunn = new("F0C877 C48A3C", "F4BFA2", "D9917A", "8A7A70", () => Wardrobe.Suit("3C5568", "DDE8EE", "B8402F"), () =>
    {
        BothSides(() => Flat("M22 0 Q28 -10 20 -19 Q19 -8 20 -3Z", "A39790"));
        Oval(-7, -20, 6, 2.6f, "FFFFFF/38");
        Oval(0, 6, 4, 3.4f, "E8987F");
        BothSides(() => Flat("M0 9 C6 7 12 10 13 15 Q5 16 0 12.6Z", "85756C"));
    })
    { Cheek = 22.5f, Jaw = 17, Chin = 26, Blush = "E8504A/36" };

    public static readonly Person Tam = new("8FB8D8 41699A", "FAD6BC", "E0A98A", "B84E22", () => Wardrobe.Hoodie("E8B23A", "F7CE62"), () =>
    {
        Flat("M-20 4 L-26 -2 L-22 -5 L-26 -10 L-18 -18 H18 L26 -10 L22 -5 L25 -1 L19 4 L16 -11 L11 -9 L8 -13 L1 -8 L0 -13 L-8 -9 L-9 -13 L-16 -8Z", "DB6329");
        Flat("M-21 -18 C-22 -46 22 -46 21 -18Z", "23807F 17595F");
        Flat("M-23 -22 Q0 -29 23 -22 V-13 Q0 -20 -23 -13Z", "2F9A94");
        // Eleven ribs follow the curve of the cap: their tops lie at y -24 in the middle and about
        // -21.3 at x 20.
        for (var x = -20; x <= 20; x += 4)
            Line($"M{x} {-24 + x * x / 150f} v6", "17595F/60", 0.9f);
        BothSides(() => Line("M8 6.4 h.1 M11 8.4 h.1 M13.4 6 h.1 M14.6 9 h.1", "C9713F", 1.1f));
    })
    { Cheek = 18, Jaw = 7, Chin = 23 };

    /// <summary>
    /// Keeps the gansey and the skin tints, but swaps the crop for longer hair, part of it in
    /// Behind.
    /// </summary>
    public static Person YoungMaren => Maren with
    {
        Lined = false, Jaw = 8, Brows = "5A3A28",
        Behind = () => Flat("M-20 -20 C-30 -4 -26 10 -40 22 Q-26 36 -8 28 H10 Q30 30 25 4 L20 -20Z", "9A6238 6A4028"),
        Hair = () => Flat("M-21 8 C-30 -22 -14 -33 2 -32 C22 -33 27 -14 21 8 Q19 -12 7 -20 Q-2 -10 -16 -9Z", "B07444 8A5432"),
    };

    public static Person YoungDunn => Dunn with
    {
        Brows = "4A2E20",
        Hair = () =>
        {
            // Nine discs, 21 degrees apart on a circle of radius 23, overlap into a curly fringe.
            for (var degrees = -84; degrees <= 84; degrees += 21)
                At(0, -5, () => Disc(0, -23, 9.5f, "6A4228 4A2E20"), degrees: degrees);
            BothSides(() => Flat("M0 9.5 C5 8 10 10 11 14 Q5 14.5 0 12.4Z", "5A3824"));
        },
    };

    private static void Gansey()
    {
        Wardrobe.Shoulders("24406A 172A4A");
        Box(-11.5f, 24, 23, 11, "2F5182", 4);
        for (var x = -9; x <= 9; x += 3)
            Line($"M{x} 26 v7", "172A4A/70", 0.8f);
        // Seven columns of three chevrons at y 38, 42 and 46; m-5 4 takes the pen back to the left
        // and down for the next one.
        for (var x = -24; x <= 24; x += 8)
            Line($"M{x - 2.5f} 38 l2.5 2.5 l2.5 -2.5 m-5 4 l2.5 2.5 l2.5 -2.5 m-5 4 l2.5 2.5 l2.5 -2.5", "6C90C0/70", 0.9f);
    }

    private static void Crop()
    {
        Flat("M-19.5 2 C-27 -16 -20 -30 -8 -32 L-6 -35 L0 -32.5 C20 -35 27 -16 19.5 2 L16 -13 L11 -17 L9 -13 L3 -18 L-1 -13.5 L-5 -18 L-11 -13 L-12 -17 L-16.5 -11Z", "E4E8EA 9CA7B0");
        Line("M-13 -23 l4 -4 M-3 -24 l3 -4 M8 -23 l2 -4", "FFFFFF/45", 1.1f);
    }
}
