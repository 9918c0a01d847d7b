namespace Hushery.Engine;

/// <summary>What cuts a part of a draw list: all rectangles around it together, and the innermost shape.</summary>
internal sealed class Clip
{
    public Rect Area { get; private set; }
    public ShapeClip? Shape { get; private set; }

    /// <summary>The pass in which it last took another value.</summary>
    public uint ChangedAt { get; private set; }

    public void Set(Rect area, in ShapeClip? shape, uint pass)
    {
        if (area == Area && shape == Shape)
            return;
        Area = area;
        Shape = shape;
        ChangedAt = pass;
    }

    public static bool AreAlike(Clip? a, Clip? b) => a == b || a != null && b != null && a.Area == b.Area && a.Shape == b.Shape;
}
