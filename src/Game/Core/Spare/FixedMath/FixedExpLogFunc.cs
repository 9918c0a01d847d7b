/*
 * Computes with FixedNumber alone, so no floating point enters the results. Log and Exp each split
 * off a part that a constant or a table covers, powers of ten or whole exponents, and leave a
 * small rest to the series in _ln and _exp. Pow joins the two.
 */
namespace GameLogic;

/// <summary>Exponential, logarithm and power by series.</summary>
public static class FixedExpLogFunc
{
    public static readonly FixedNumber TEN = 10;
    public static readonly FixedNumber LIN10 = new(150902L);

    /// <summary>The largest exponent, with either sign.</summary>
    public static readonly FixedNumber MAX_EXP_X = new(1408208L);

    /// <summary>e to the power of 0 to 21.</summary>
    public static readonly IReadOnlyList<FixedNumber> EXP_TAB = FixedNumber.FromBits(
    [
        65536, 178145, 484248, 1316323, 3578134, 9726372, 26439003, 71868611, 195359011, 531040493, 1443516752,
        3923882718, 10666211913, 28993750522, 78813132169, 214236160913, 582353871487, 1583000881787, 4303039636944,
        11696866584315, 31795358498812, 86428687100151,
    ]);

    public static FixedNumber Log(FixedNumber x)
    {
        if (x <= 0)
            return FixedNumber.Zero;

        var tens = 0;
        for (; x > FixedNumber.One; tens++)
            x /= TEN;
        // What is left of x is at most 1 here. For 100 it is 1 with tens at 2, so the result is 2
        // * ln(10), about 4.605.
        return LIN10 * tens + _ln(x);
    }

    public static FixedNumber Log(FixedNumber x, FixedNumber newBase) =>
        newBase > 0 && newBase != 1 ? Log(x) / Log(newBase) : FixedNumber.Zero;

    public static FixedNumber Exp(FixedNumber x)
    {
        var size = FixedNumber.Abs(x);
        // The limit, about 21.49, keeps whole inside the table, which ends at 21, and the raw
        // product below within 64 bits. Past it the result is zero for both signs.
        if (size > MAX_EXP_X)
            return FixedNumber.Zero;

        var whole = size.ToInt();
        var power = EXP_TAB[whole] * _exp(size - whole);
        // The series sees just 0 up to 1, and a negative x is answered by the reciprocal: Exp(-1)
        // is 1 / 2.71828, about 0.3679.
        return x < 0 ? 1 / power : power;
    }

    /// <summary>
    /// Exp's limit applies to the product: 10 to the power of 10 needs an exponent of about 23.03
    /// and so gives zero.
    /// </summary>
    public static FixedNumber Pow(FixedNumber a, FixedNumber x) => Exp(x * Log(a));

    // The series of the area hyperbolic tangent.
    private static FixedNumber _ln(FixedNumber x)
    {
        if (x == FixedNumber.One)
            return FixedNumber.Zero;

        var y = (x - 1) / (x + 1);
        var square = y * y;
        var sum = FixedNumber.Zero;
        for (var round = 0; round < 20; round++, y *= square)
        {
            // Adds 2 * y^n / n for odd n. The nearer x is to zero, the nearer y is to -1 and the
            // slower the terms shrink, so a small x can use up all 20 rounds.
            var term = 2 * (1 / (FixedNumber)(2 * round + 1)) * y;
            sum += term;
            if (FixedNumber.Abs(term) <= FixedNumber.EPSILON)
                break;
        }

        return sum;
    }

    private static FixedNumber _exp(FixedNumber x)
    {
        FixedNumber sum = 1, power = 1, factorial = 1;
        for (var n = 1; n <= 10; n++)
        {
            factorial *= n;
            power *= x;
            var term = power / factorial;
            sum += term;
            if (FixedNumber.Abs(term) <= FixedNumber.EPSILON)
                break;
        }

        return sum;
    }
}
