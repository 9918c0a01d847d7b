/*
 * Gives the fixed-point shapes their plane geometry, built on FixedNumber, whose rounding and
 * limits therefore apply here too. Forward and Right turn an angle in radians into directions, and
 * TurnedBy brings coordinates into the frame of such an angle, while Angle answers in degrees.
 * Length, distance and normalising rest on Dot and FixedNumber.Sqrt.
 */
using System.Globalization;

namespace GameLogic;

/// <summary>A point or direction of fixed-point numbers. y points up, and turns go clockwise from it.</summary>
public struct FixedVector(FixedNumber x, FixedNumber y) : IEquatable<FixedVector>
{
    public static readonly FixedVector Zero = default;

    public FixedNumber x = x, y = y;

    /// <summary>
    /// Angle 0 looks along (0, 1) and a quarter turn along (1, 0), which is also Right at angle 0.
    /// </summary>
    public static FixedVector Forward(FixedNumber face) => new(FixedNumber.Sin(face), FixedNumber.Cos(face));
    public static FixedVector Right(FixedNumber face) => new(FixedNumber.Cos(face), -FixedNumber.Sin(face));

    /// <summary>The angle between two directions in whole degrees.</summary>
    public static FixedNumber Angle(FixedVector from, FixedVector to) => FixedNumber.Acos_Angle(from.Normalized().Dot(to.Normalized()));

    public static FixedVector operator +(FixedVector a, FixedVector b) => new(a.x + b.x, a.y + b.y);
    public static FixedVector operator -(FixedVector a, FixedVector b) => new(a.x - b.x, a.y - b.y);
    public static FixedVector operator -(FixedVector a) => new(-a.x, -a.y);
    public static FixedVector operator *(FixedVector a, FixedNumber b) => new(a.x * b, a.y * b);
    public static FixedVector operator *(FixedNumber a, FixedVector b) => b * a;
    public static FixedVector operator /(FixedVector a, FixedNumber b) => new(a.x / b, a.y / b);
    public static bool operator ==(FixedVector a, FixedVector b) => a.Equals(b);
    public static bool operator !=(FixedVector a, FixedVector b) => !a.Equals(b);

    public readonly FixedNumber GetLengthSqr() => Dot(this);
    /// <summary>
    /// Right for lengths up to about 46340; beyond that the square reaches 2^31 and the calculation
    /// wraps.
    /// </summary>
    public readonly FixedNumber GetLength() => FixedNumber.Sqrt(GetLengthSqr());
    public readonly FixedNumber Dot(FixedVector vector) => vector.x * x + vector.y * y;
    public readonly FixedNumber Distance(FixedVector pos) => (pos - this).GetLength();

    public readonly FixedVector Normalized()
    {
        var length = GetLength();
        // Very short vectors have length zero too: the square of (0.003, 0) is less than one raw
        // step. Angle then gets a dot product of zero and answers 90.
        return length == FixedNumber.Zero ? Zero : this / length;
    }

    /// <summary>
    /// Takes x and y apart: (1, 5) and (3, 2) give (1, 2), which is neither of them. Bounds grow
    /// around corners this way.
    /// </summary>
    internal readonly FixedVector Min(FixedVector other) => new(FixedNumber.Min(x, other.x), FixedNumber.Min(y, other.y));
    internal readonly FixedVector Max(FixedVector other) => new(FixedNumber.Max(x, other.x), FixedNumber.Max(y, other.y));

    /// <summary>Against the clock: from the world into a box that is turned by this angle.</summary>
    internal readonly FixedVector TurnedBy(FixedNumber angle)
    {
        FixedNumber cos = FixedNumber.Cos(angle), sin = FixedNumber.Sin(angle);
        // Undoes the turn of Forward: (1, 0) with a quarter turn becomes (0, 1), straight ahead.
        // The negative angle leads from the box back into the world.
        return new FixedVector(cos * x - sin * y, sin * x + cos * y);
    }

    public void Normalize() => this = Normalized();

    public override readonly string ToString() => string.Format(CultureInfo.InvariantCulture, "[x={0}, y={1}", x, y);
    /// <summary>
    /// Compares the raw values without tolerance, so results that differ by one step are unequal.
    /// </summary>
    public readonly bool Equals(FixedVector other) => x == other.x && y == other.y;
    public override readonly bool Equals(object? obj) => obj is FixedVector other && Equals(other);
    /// <summary>
    /// HashCode.Combine uses a random seed for each process, so this value must not be stored or
    /// compared between devices.
    /// </summary>
    public override readonly int GetHashCode() => HashCode.Combine(x, y);
}
