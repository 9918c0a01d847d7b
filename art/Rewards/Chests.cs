namespace Hushery.Art;

/// <summary>The three chests of the star bar, each in a square of 128, grander from the first to the third.</summary>
internal static class Chests
{
    private static readonly (string Light, string Dark)[] woods = [("C47A4A", "8A4A30"), ("4FA8C4", "2C6794"), ("E0587A", "96284E")];

    public static void Shut(int rank) => Sized(rank, () =>
    {
        Body(rank);
        using var wood = Wood(rank, -84, -40);
        Shape(wood, "M-50 -46 V-58 Q-50 -84 -24 -84 H24 Q50 -84 50 -58 V-46 Z");
        using var gold = Gold(-84, -30);
        Shape(gold, "M-36 -46 V-82 Q-31 -84 -24 -84 V-46 Z M36 -46 V-82 Q31 -84 24 -84 V-46 Z");
        Line("M-16 -76 H8", $"{Cream}/45", 3);
        if (rank == 2)
            Shape(gold, "M-15 -83 L-18 -99 L-8 -92 L0 -103 L8 -92 L18 -99 L15 -83 Z");
        Rim(rank);
    });

    public static void Brimming(int rank) => Holding(rank, () =>
    {
        if (rank > 0)
            At(44, -72, () => At(0, 0, Currencies.Key, degrees: 90), 0.62f, -22);
        At(-44, -66, Currencies.Diamond, 0.55f, -16);
        At(-19, -82, Currencies.Diamond, 0.66f, 4);
    });

    /// <summary>An open chest. The treasure is drawn from the middle of its foot; the rim is 50 above.</summary>
    public static void Holding(int rank, Action treasure) => Sized(rank, () =>
    {
        using var wood = Wood(rank, -104, -46);
        Shape(wood, "M-46 -48 L-52 -86 Q-52 -102 -34 -102 H34 Q52 -102 52 -86 L46 -48 Z");
        using var inside = Gradient(new(0, -96), new(0, -50), Mix(woods[rank].Dark, Night, 0.5f), Colour("FFDF9A"));
        Shape(inside, "M-39 -48 L-44 -84 Q-44 -94 -32 -94 H32 Q44 -94 44 -84 L39 -48 Z");
        Glow(0, -56, 54, Colour("FFF1C4", 0.95));
        treasure();
        Body(rank);
        Rim(rank);
        Star(-48, -94, 9, Colour(White));
        Star(50, -66, 7, Colour(White));
    });

    private static void Sized(int rank, Action draw) => At(64, 120, draw, 0.92f + 0.09f * rank);

    private static void Body(int rank)
    {
        using var shadow = Fill(Colour(Night, 0.4));
        Canvas.DrawOval(0, 0, 54, 6, shadow);
        using var wood = Wood(rank, -60, 0);
        Shape(wood, "M-48 -46 H48 L45 -8 Q44 0 36 0 H-36 Q-44 0 -45 -8 Z");
        Line("M-45 -27 H45 M-44 -13 H44", $"{Night}/22", 2);
        using var gold = Gold(-60, 0);
        Shape(gold, "M-36 -46 H-24 V0 H-36 Z M36 -46 H24 V0 H36 Z");
    }

    private static void Rim(int rank)
    {
        using var shade = Fill(Colour(Night, 0.25));
        Canvas.DrawRect(-47, -42, 94, 5, shade);
        Canvas.DrawRoundRect(-12, -48, 24, 28, 7, 7, shade);
        using var gold = Gold(-54, -20);
        Canvas.DrawRoundRect(-53, -51, 106, 10, 5, 5, gold);
        Canvas.DrawRoundRect(-12, -54, 24, 30, 7, 7, gold);
        using var hole = Fill(Mix(woods[rank].Dark, Night, 0.6f));
        Canvas.DrawCircle(0, -42, 4.5f, hole);
        Shape(hole, "M-2 -41 H2 L3 -31 H-3 Z");
    }

    private static SKPaint Wood(int rank, float top, float bottom) =>
        Gradient(new(0, top), new(0, bottom), Colour(woods[rank].Light), Colour(woods[rank].Dark));

    public static SKPaint Gold(float top, float bottom) => Gradient(new(0, top), new(0, bottom), Colour("FFDF9A"), Colour(Amber), Colour("DE9438"));
}
