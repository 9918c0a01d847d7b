/*
 * Wraps a FixedObb with angle zero, so that rectangles share the box's tests against boxes and
 * circles. Two rectangles are compared by their sides alone, which is right only while the inner
 * box stays unturned.
 */
namespace GameLogic;

/// <summary>An upright rectangle.</summary>
public struct FixedRect(FixedVector center, FixedNumber sizeX, FixedNumber sizeY)
{
    /// <summary>The same rectangle as a box without a turn.</summary>
    public FixedObb obb_internal = new(center, 0, sizeX, sizeY);

    public FixedVector Center
    {
        readonly get => obb_internal.Center;
        // The box's own setter brings its corners and bounds in line.
        set => obb_internal.Center = value;
    }

    public readonly FixedNumber SizeX => obb_internal.SizeX;
    public readonly FixedNumber SizeY => obb_internal.SizeY;

    private readonly FixedVector Half => new(SizeX / 2, SizeY / 2);

    public readonly bool IsIntersectRect(FixedRect other)
    {
        FixedVector min = Center - Half, max = Center + Half;
        FixedVector otherMin = other.Center - other.Half, otherMax = other.Center + other.Half;
        // Shared edges count: 2 by 2 rectangles at (0, 0) and (2, 0) meet at x = 1.
        return min.x <= otherMax.x && otherMin.x <= max.x && min.y <= otherMax.y && otherMin.y <= max.y;
    }

    public readonly bool IsIntersectObb(FixedObb obb) => obb.IsIntersectObb(obb_internal);
    public readonly bool IsIntersectCircle(FixedCircle circle) => obb_internal.IsIntersectCircle(circle);
}
