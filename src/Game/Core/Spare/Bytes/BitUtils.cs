/*
 * Packs two numbers into an int, and sets, tests, counts and lists single bits, by functions
 * without state.
 */
using System.Globalization;
using System.Numerics;

/// <summary>Numbers and flags packed into integers. Negative masks count as empty.</summary>
public static class BitUtils
{
    private const int LowBits = 15;

    /// <summary>
    /// 3 and 5 give 3 * 32768 + 5 = 98309. y must lie between 0 and 32767, or it runs into the bits
    /// of x.
    /// </summary>
    public static int GetInt32Mask(int x, int y) => x << LowBits | y;

    public static void PaseBit32Mask(int i, out int x, out int y)
    {
        x = i >> LowBits;
        y = i & (1 << LowBits) - 1;
    }

    /// <summary>
    /// The index counts from 0, and the shift uses only its low five bits, so 32 would touch bit 0
    /// again.
    /// </summary>
    public static int SetBit32Mask(int value, int index, bool on) => on ? value | 1 << index : value & ~(1 << index);
    public static long SetBit64Mask(long value, int index, bool on) => on ? value | 1L << index : value & ~(1L << index);

    public static bool GetBit32Mask(int value, int index) => (value & 1 << index) > 0;
    public static bool GetBit64Mask(long value, int index) => (value & 1L << index) > 0;

    public static int GetBit32Count(int value) => GetBit64Count(value);
    public static int GetBit64Count(long value) => value < 0 ? 0 : BitOperations.PopCount((ulong)value);

    /// <summary>The numbers of the set bits, counted from 1.</summary>
    public static string GetBit32MaskString(int value) => Join(",", value);

    /// <summary>
    /// 5 is binary 101 and gives 1 and 3; zero gives an empty text.
    /// </summary>
    public static string Join(string separator, long value)
    {
        var numbers = new List<string>();
        for (var i = 0; value > 0; i++, value >>= 1)
        {
            if ((value & 1) != 0)
                numbers.Add((i + 1).ToString(CultureInfo.InvariantCulture));
        }

        return string.Join(separator, numbers);
    }
}
