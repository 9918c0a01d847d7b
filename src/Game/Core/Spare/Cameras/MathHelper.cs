/*
 * Computes on vectors and matrices without any state; arguments come in by read-only reference and
 * results are new values.
 */
using System.Globalization;
using System.Numerics;

/// <summary>Small operations on vectors, scene objects and cameras.</summary>
public static partial class MathHelper
{
    public static float Dot3(in Vector3 a, in Vector3 b) => Vector3.Dot(a, b);
    public static float Dot3(in Vector3 a, in Vector4 b) => Vector3.Dot(a, toVec3(b));
    public static float DotXZ(in Vector3 a, in Vector3 b) => a.X * b.X + a.Z * b.Z;

    public static Vector3 Mul(in Vector3 a, in Vector3 b) => a * b;
    public static Vector3 Mul(in Vector3 a, in Vector3 b, float f) => a * b * f;

    /// <summary>
    /// Height is ignored and no root is taken: (0,9,0) and (3,0,4) give 25, so compare it with a
    /// squared distance.
    /// </summary>
    public static float XZSqrMagnitude(in Vector3 a, in Vector3 b) => xz(a - b).LengthSquared();

    public static Vector2 xz(this in Vector3 a) => new(a.X, a.Z);
    public static Vector3 toVec3(this in Vector4 a) => new(a.X, a.Y, a.Z);
    public static Vector4 toVec4(this in Vector3 v, float a) => new(v, a);
    /// <summary>
    /// The invariant culture keeps the decimal sign a point, which cannot be mixed up with the
    /// commas between the numbers.
    /// </summary>
    public static string ToString2(this in Vector3 a) => string.Create(CultureInfo.InvariantCulture, $"({a.X},{a.Y},{a.Z})");

    /// <summary>Turned around the y axis by an angle in radians.</summary>
    public static Vector3 RotateY(this in Vector3 v, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        // A quarter turn takes (0,0,1) to (1,0,0) and (1,0,0) to (0,0,-1); y is kept.
        return new Vector3(v.X * cos + v.Z * sin, v.Y, v.Z * cos - v.X * sin);
    }

    /// <summary>
    /// The fraction is held between 0 and 1, so 1.5 ends at right and -1 at left.
    /// </summary>
    public static Vector2 Lerp(in Vector2 left, in Vector2 right, float lerp) => left + (right - left) * Math.Clamp(lerp, 0, 1);
    public static Vector3 Lerp(in Vector3 left, in Vector3 right, float lerp) => left + (right - left) * Math.Clamp(lerp, 0, 1);
    public static Vector4 Lerp(in Vector4 left, in Vector4 right, float lerp) => left + (right - left) * Math.Clamp(lerp, 0, 1);

    /// <summary>Whether the matrix turns left into right.</summary>
    public static bool isMirror(this in Matrix4x4 m) =>
        Vector3.Dot(new Vector3(m.M31, m.M32, m.M33), Vector3.Cross(new Vector3(m.M11, m.M12, m.M13), new Vector3(m.M21, m.M22, m.M23))) < 0;
}
