/*
 * Keeps a box by centre, angle and size together with what follows from them: axes, corners and
 * upright bounds. UpdateInternal derives these in the constructor and when Center or Face changes,
 * so it must run after the new value is stored. The tests just read them: two boxes are compared
 * along each other's axes, a circle in the box's own frame. Touching counts as meeting.
 */
namespace GameLogic;

/// <summary>A box turned by an angle in radians.</summary>
public struct FixedObb
{
    private FixedVector center;
    private FixedNumber face;

    public FixedObb(FixedVector center, FixedNumber face, FixedNumber sizeX, FixedNumber sizeY)
    {
        this.center = center;
        this.face = face;
        SizeX = sizeX;
        SizeY = sizeY;
        UpdateInternal();
    }

    public FixedVector Center
    {
        readonly get => center;
        set
        {
            if (value == center)
                return;
            center = value;
            UpdateInternal();
        }
    }

    public FixedNumber Face
    {
        readonly get => face;
        set
        {
            if (value == face)
                return;
            face = value;
            UpdateInternal();
        }
    }

    /// <summary>The full length of the edges.</summary>
    public FixedNumber SizeX { get; }
    public FixedNumber SizeY { get; }

    /// <summary>
    /// A default box skips the constructor and has null arrays here, so it can't be tested against
    /// another box.
    /// </summary>
    public FixedVector[] Axes { get; private set; } = [];
    public FixedVector[] Corners { get; private set; } = [];

    /// <summary>The corners of the upright box around this one.</summary>
    public FixedVector MinAabbPoint { get; private set; }
    public FixedVector MaxAabbPoint { get; private set; }

    /// <summary>
    /// Two boxes are apart exactly when one of their four axes separates them, and each box tests
    /// its own two.
    /// </summary>
    public readonly bool IsIntersectObb(FixedObb other) => TestOtherObb(other) && other.TestOtherObb(this);
    public readonly bool IsIntersectRect(FixedRect rect) => IsIntersectObb(rect.obb_internal);

    public readonly bool IsIntersectCircle(FixedCircle circle)
    {
        // In the box's frame, just the distance beyond the edges counts. For an unturned 4 by 2
        // box at the origin, a circle of radius 1 at (3, 2) lies (1, 1) outside; 2 is more than 1,
        // so it misses.
        var local = (circle.center - center).TurnedBy(face);
        var outside = new FixedVector(
            FixedNumber.Max(FixedNumber.Abs(local.x) - SizeX / 2, 0),
            FixedNumber.Max(FixedNumber.Abs(local.y) - SizeY / 2, 0));
        return outside.GetLengthSqr() <= circle.radius * circle.radius;
    }

    // Whether none of this box's own axes separates the two.
    private readonly bool TestOtherObb(FixedObb other)
    {
        foreach (var axis in Axes)
        {
            var min = axis.Dot(other.Corners[0]);
            var max = min;
            for (var i = 1; i < other.Corners.Length; i++)
            {
                var at = axis.Dot(other.Corners[i]);
                min = FixedNumber.Min(min, at);
                max = FixedNumber.Max(max, at);
            }

            // Corners[0] is this box's lowest point on both axes and Corners[2] its highest, so
            // the order set in UpdateInternal matters.
            if (axis.Dot(Corners[2]) < min || max < axis.Dot(Corners[0]))
                return false;
        }

        return true;
    }

    private void UpdateInternal()
    {
        var right = FixedVector.Right(face);
        var up = new FixedVector(-right.y, right.x);
        var x = right * (SizeX / 2);
        var y = up * (SizeY / 2);

        // New arrays every time: copies of the box keep theirs.
        Axes = [right, up];
        Corners = [center - x - y, center + x - y, center + x + y, center - x + y];
        // Starts from a corner, because starting from zero would pull the origin into the bounds.
        // A 4 by 2 box at the origin with a quarter turn gets (-1, -2) to (1, 2).
        MinAabbPoint = MaxAabbPoint = Corners[0];
        foreach (var corner in Corners)
        {
            MinAabbPoint = MinAabbPoint.Min(corner);
            MaxAabbPoint = MaxAabbPoint.Max(corner);
        }
    }
}
