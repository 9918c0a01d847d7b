/// <summary>Arc tangents times 10000 for y and x from 0 to 127, row by row.</summary>
public static class Atan2LookupTable
{
    public const int BITS = 7;
    public const int BITS2 = BITS * 2;
    public const int MASK = COUNT - 1;
    public const int COUNT = 1 << BITS2;
    public const int DIM = 1 << BITS;

    public static readonly int[] table = new int[COUNT];

    static Atan2LookupTable()
    {
        for (var i = 0; i < COUNT; i++)
            table[i] = (int)Math.Round(Math.Atan2(i / DIM, i % DIM) * 10000);
    }
}
