using Hushery.Engine;

namespace GameLogic;

public struct FixedCircle(FixedVector center, FixedNumber radius)
{
    public FixedVector center = center;
    public FixedNumber radius = radius;

    /// <summary>Whether they overlap or touch, like all tests of this layer.</summary>
    public readonly bool IsIntersectCircle(FixedCircle other)
    {
        var reach = radius + other.radius;
        return (other.center - center).GetLengthSqr() <= reach * reach;
    }

    public readonly bool IsIntersectObb(FixedObb obb) => obb.IsIntersectCircle(this);
    public readonly bool IsIntersectRect(FixedRect rect) => rect.obb_internal.IsIntersectCircle(this);

    public readonly FixedVector GetRandomPosInside()
    {
        var x = radius * RandomPart();
        var height = FixedNumber.Sqrt(radius * radius - x * x);
        return center + new FixedVector(x, height * RandomPart());

        // From -1 in steps of a hundredth up to 0.99.
        static FixedNumber RandomPart() => new(Rng.Next(0, 200) / 100f - 1);
    }
}
