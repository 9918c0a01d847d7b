/// <summary>A ratio of two integers.</summary>
public readonly record struct VFactor(long nom, long den);

/// <summary>Roots and angles without floating point, the same on every device.</summary>
public static class IntMath
{
    private const int Pi = 31416;

    /// <summary>The integer part of the square root, 0 for negative numbers.</summary>
    public static int Sqrt(long a)
    {
        if (a < 1)
            return 0;

        // Each step brings down two bits and decides one bit of the root.
        ulong root = 0, rest = 0;
        for (var shift = a < 1L << 32 ? 30 : 62; shift >= 0; shift -= 2)
        {
            rest = rest << 2 | ((ulong)a >> shift & 3);
            var trial = root << 2 | 1;
            root <<= 1;
            if (rest >= trial)
            {
                rest -= trial;
                root |= 1;
            }
        }

        return (int)root;
    }

    public static VFactor sin(long nom, long den) => new(SinCosLookupTable.sin_table[SinCosLookupTable.getIndex(nom, den)], SinCosLookupTable.FACTOR);
    public static VFactor cos(long nom, long den) => new(SinCosLookupTable.cos_table[SinCosLookupTable.getIndex(nom, den)], SinCosLookupTable.FACTOR);

    public static VFactor acos(long nom, long den)
    {
        var index = AcosLookupTable.HALF_COUNT + Divide(AcosLookupTable.HALF_COUNT * nom, den);
        return new VFactor(AcosLookupTable.table[Math.Clamp(index, 0, AcosLookupTable.COUNT)], 10000);
    }

    public static VFactor atan2(int y, int x)
    {
        // The table holds one quadrant.
        long up = Math.Abs((long)y), right = Math.Abs((long)x), larger = Math.Max(Math.Max(up, right), 1);
        const int last = Atan2LookupTable.DIM - 1;
        var angle = Atan2LookupTable.table[Divide(up * last, larger) * Atan2LookupTable.DIM + Divide(right * last, larger)];
        if (x < 0)
            angle = Pi - angle;
        return new VFactor(y < 0 ? -angle : angle, 10000);
    }

    // To the nearest integer, halves away from zero.
    private static long Divide(long nom, long den)
    {
        var half = Math.Abs(den) / 2;
        return (nom + (nom < 0 ? -half : half)) / den;
    }
}
