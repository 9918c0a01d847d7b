namespace Hushery.Engine;

/// <summary>The order in which things are painted. Hits ask it too, so that the eye and the pointer agree.</summary>
public static class DrawOrder
{
    /// <summary>Below 0 when <paramref name="a"/> is painted before, and so lies under, <paramref name="b"/>.</summary>
    public static int Compare(Graphic a, Graphic b) => throw new NotImplementedException();
}
