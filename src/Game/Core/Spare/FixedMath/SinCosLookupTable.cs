/// <summary>Sine and cosine times 10000 for 4096 steps of a full turn.</summary>
public static class SinCosLookupTable
{
    public const int BITS = 12;
    public const int MASK = COUNT - 1;
    public const int COUNT = 1 << BITS;
    public const int FACTOR = 10000;
    public const int NOM_MUL = COUNT * FACTOR;

    // A full turn times FACTOR.
    private const int Turn = 62832;

    public static readonly int[] sin_table = Fill(Math.Sin);
    public static readonly int[] cos_table = Fill(Math.Cos);

    /// <summary>The entry of an angle of nom ÷ den radians.</summary>
    public static int getIndex(long nom, long den) => den == 0 ? 0 : (int)(nom * NOM_MUL / (den * Turn)) & MASK;

    private static int[] Fill(Func<double, double> function)
    {
        var table = new int[COUNT];
        for (var i = 0; i < COUNT; i++)
            table[i] = (int)Math.Round(function(Math.Tau * i / COUNT) * FACTOR);
        return table;
    }
}
