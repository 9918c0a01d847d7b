/// <summary>Arc cosines times 10000 of the ratios from -1 to 1.</summary>
public static class AcosLookupTable
{
    public const int COUNT = 1024;
    public const int HALF_COUNT = COUNT / 2;

    public static readonly int[] table = new int[COUNT + 1];

    static AcosLookupTable()
    {
        for (var i = 0; i <= COUNT; i++)
            table[i] = (int)Math.Round(Math.Acos((double)(i - HALF_COUNT) / HALF_COUNT) * 10000);
    }
}
