using System.Numerics;

namespace Hushery.Engine;

/// <summary>The engine's random numbers, from one source that tests can seed.</summary>
public static class Rng
{
    private static readonly ProcessWide<Random> source = new(() => new Random());

    public static Random Source { get => source.Value; set => source.Value = value; }

    /// <summary>A whole number; the upper bound is never given.</summary>
    public static int Next(int min, int maxExclusive) => maxExclusive <= min ? min : Source.Next(min, maxExclusive);

    public static float Real(float min = 0, float max = 1) => min + (max - min) * Source.NextSingle();

    public static Vector2 InUnitCircle()
    {
        float angle = Real(0, MathF.Tau), radius = MathF.Sqrt(Real());
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
    }
}
