/*
 * Reads sines from a table with one entry for each degree of the first quarter turn. Sin rounds
 * the angle to a whole degree and mirrors it into that quarter, and Cos is Sin a quarter turn
 * further on. The way back searches the same table, so its answers are whole degrees too.
 */
namespace GameLogic;

/// <summary>Sine and cosine by whole degrees, and back.</summary>
public static class FixedTriFunc
{
    public const int TAB_N = 360;

    /// <summary>The sines of 0 to 90 degrees.</summary>
    // Given values, some of them truncated: every device must have the same.
    public static readonly IReadOnlyList<FixedNumber> SIN_TAB = FixedNumber.FromBits(
    [
        0, 1143, 2287, 3430, 4571, 5712, 6850, 7986, 9120, 10251, 11380, 12504, 13625, 14742, 15854, 16962, 18064,
        19160, 20251, 21336, 22414, 23486, 24550, 25606, 26656, 27696, 28729, 29752, 30767, 31772, 32768, 33753, 34728,
        35693, 36647, 37590, 38521, 39440, 40347, 41243, 42125, 42995, 43852, 44695, 45525, 46341, 47142, 47929, 48702,
        49460, 50203, 50931, 51643, 52339, 53019, 53683, 54331, 54963, 55577, 56175, 56756, 57319, 57865, 58393, 58903,
        59395, 59870, 60325, 60763, 61183, 61583, 61965, 62328, 62672, 62997, 63303, 63589, 63856, 64104, 64332, 64540,
        64729, 64898, 65047, 65176, 65286, 65376, 65446, 65496, 65526, 65536,
    ]);

    private static readonly FixedNumber RightAngle = 90;

    public static FixedNumber Sin(FixedNumber radian)
    {
        var index = (radian * TAB_N / (FixedNumber.PI * 2)).RoundToInt();
        // Adding 360 and taking the remainder again brings negative degrees into 0 to 359: -90
        // becomes 270, which reads as minus the entry for 90, so -1.
        index = (index % TAB_N + TAB_N) % TAB_N;
        return index switch
        {
            < 90 => SIN_TAB[index],
            < 180 => SIN_TAB[180 - index],
            < 270 => -SIN_TAB[index - 180],
            _ => -SIN_TAB[360 - index],
        };
    }

    public static FixedNumber Cos(FixedNumber radian) => Sin(radian + FixedNumber.PI / 2);

    /// <summary>The angle in whole degrees.</summary>
    public static FixedNumber Asin_Angle(FixedNumber x)
    {
        // A ratio that rounding has pushed slightly past 1 counts as 1 and gives 90.
        x = FixedNumber.Clamp(x, -FixedNumber.One, FixedNumber.One);
        FixedNumber angle = Asin_Angle_BinarySearch(0, 90, FixedNumber.Abs(x));
        return x < 0 ? -angle : angle;
    }

    public static FixedNumber Acos_Angle(FixedNumber x) => RightAngle - Asin_Angle(x);

    private static int Asin_Angle_BinarySearch(int start_index, int end_index, FixedNumber x)
    {
        // Halves the range until x lies between the sines of two neighbouring degrees, which works
        // because the table rises.
        while (end_index - start_index > 1)
        {
            var mid = (start_index + end_index) / 2;
            if (SIN_TAB[mid] < x)
                start_index = mid;
            else
                end_index = mid;
        }

        // Takes the nearer sine, and the lower degree on a tie. For 0.5 the search ends at 29 and
        // 30; its 32768 steps lie above the middle, 32270, so the answer is 30.
        return (SIN_TAB[start_index] + SIN_TAB[end_index]) / 2 < x ? end_index : start_index;
    }
}
