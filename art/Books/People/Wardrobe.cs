/*
 * Draws clothes and a hat around the origin that Person uses, between the eyes. Suit and Hoodie
 * both lay their details over Shoulders, which has to come first. Person paints clothes before the
 * head and hair after it, and that decides from which of the two a piece can be called.
 */
namespace Hushery.Art.Books;

/// <summary>What several people wear, in the measures of <see cref="Person"/>.</summary>
internal static class Wardrobe
{
    public static void Shoulders(string tint) => Flat("M-40 70 C-40 36 -26 31 -9 28 Q0 37 9 28 C26 31 40 36 40 70Z", tint);

    public static void Collar(string tint) => BothSides(() => Flat("M0 33 L8.5 25.5 L13 30 L7 39Z", tint));

    public static void Suit(string cloth, string shirt, string tie)
    {
        Shoulders(cloth);
        // Shirt, tie and collar overlap at the throat, each on top of the one before.
        Flat("M-11 28 L0 32 L11 28 L0 60Z", shirt);
        Flat("M-3 33 H3 L2 37 L4 50 L0 58 L-4 50 L-2 37Z", tie);
        Collar("FFFFFF");
        BothSides(() => Line("M14 30 L17 38 L12 40 L14 43 L3 58", "000000/22", 1.2f));
    }

    public static void Hoodie(string cloth, string hood)
    {
        Shoulders(cloth);
        BothSides(() =>
        {
            Flat("M0 35 Q10 30 11 22 Q24 24 21 32 Q12 41 0 39Z", hood);
            Line("M6 39 v9", "FFF8F0", 1.3f);
        });
    }

    /// <summary>
    /// Its brim crosses the forehead, so it must be drawn after the head, with the hair; called
    /// with the clothes it would end up behind the face.
    /// </summary>
    public static void Bowler()
    {
        Flat("M-19 -17 C-22 -49 22 -49 19 -17Z", ">4A3C62 241A36");
        Flat("M-19.3 -23 Q0 -20 19.3 -23 V-16 H-19.3Z", "8A4A86");
        Flat("M-28 -21 Q0 -13 28 -21 Q29 -12 0 -12 Q-29 -12 -28 -21Z", "221832");
        Line("M-13 -29 Q-11 -36 -4 -37.5", "FFFFFF/30", 1.8f);
    }
}
