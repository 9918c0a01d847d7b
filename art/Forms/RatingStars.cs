namespace Hushery.Art;

/// <summary>The stars of the rating screen. One that is given is filled, not only brighter.</summary>
internal static class RatingStars
{
    private const string Points = "M48 12 L59 36 L85 39 L66 57 L71 83 L48 70 L25 83 L30 57 L11 39 L37 36 Z";

    public static void Make()
    {
        Sheet("sample/bundle/UI/Rating/Stars",
            new("empty", 96, 96, 0, () => Edge(Colour(Mist), 5)),
            new("given", 96, 96, 0, Given),
            new("sky", 480, 280, 0, Sky));
    }

    private static void Edge(SKColor colour, float width)
    {
        using var edge = Stroke(colour, width);
        Shape(edge, Points);
    }

    private static void Given()
    {
        Flat(Points, Amber);
        Edge(Colour(Amber), 8);
    }

    // Five stars in an arc, the brightest at its top.
    private static void Sky()
    {
        Glow(240, 132, 132, Colour(Amber, 0.35));
        foreach (var (x, y, scale, degrees) in new (float, float, float, float)[]
            { (44, 212, 0.6f, -32), (124, 160, 0.95f, -18), (240, 128, 1.6f, 0), (356, 160, 0.95f, 18), (436, 212, 0.6f, 32) })
            At(x, y, () => At(-48, -50, Given), scale, degrees);
        Star(132, 64, 12, Colour(Cream));
        Star(344, 48, 9, Colour(Cream));
        Star(404, 104, 6, Colour(Mist));
        Star(68, 120, 6, Colour(Mist));
    }
}
