/*
 * Holds a number as a 64-bit count of steps of 1/65536 and calculates on these integers. Addition
 * and comparison use the raw values directly, while multiplication and division shift by 16 to put
 * the binary point back. Values come in through the constructors and the int and float
 * conversions. Sqrt is worked out here; sines go on to FixedTriFunc, logarithms and powers to
 * FixedExpLogFunc.
 */
using System.Globalization;

namespace GameLogic;

/// <summary>
/// A number with 16 binary places that gives the same result on every device. Too large results wrap;
/// what has no result gives zero and a line in the log.
/// </summary>
public struct FixedNumber : IEquatable<FixedNumber>
{
    public const int FIX_FRAC_BITS = 16;

    public static readonly FixedNumber Zero = new(0L);
    public static readonly FixedNumber One = new(Unit);
    public static readonly FixedNumber FN_360 = new(360);
    /// <summary>
    /// About 0.00009. Sqrt and the series in FixedExpLogFunc stop once a change or a term is this
    /// small.
    /// </summary>
    public static readonly FixedNumber EPSILON = new(6L);
    public static readonly FixedNumber PI = new(205887L);
    public static readonly FixedNumber E = new(178145L);

    private const long Unit = 1L << FIX_FRAC_BITS;

    private long bits;

    /// <summary>
    /// The argument's type picks the constructor: new(6) is the number six, but new(6L) is six raw
    /// steps.
    /// </summary>
    public FixedNumber(int x) => bits = x * Unit;
    public FixedNumber(float x) : this((double)x) { }
    /// <summary>
    /// The cast cuts toward zero: 0.1 would be 6553.6 steps and becomes 6553.
    /// </summary>
    public FixedNumber(double x) => bits = (long)(x * Unit);

    /// <summary>The number whose raw value is given: the value times 65536.</summary>
    public FixedNumber(long _bits) => bits = _bits;

    public static implicit operator FixedNumber(int x) => new(x);
    public static implicit operator FixedNumber(float x) => new(x);

    public readonly long GetBits() => bits;
    public void SetBits(long _bits) => bits = _bits;

    public readonly float ToFloat() => (float)ToDouble();
    public readonly double ToDouble() => (double)bits / Unit;
    /// <summary>
    /// Rounds down, also below zero: -0.5 gives -1, where a C# cast from double would give 0.
    /// </summary>
    public readonly int ToInt() => Floor();
    public readonly int Floor() => (int)(bits >> FIX_FRAC_BITS);
    public readonly int Ceil() => (int)((bits + Unit - 1) >> FIX_FRAC_BITS);

    /// <summary>The nearest integer; halves go away from zero.</summary>
    public readonly int RoundToInt() => (int)(bits < 0 ? -((Unit / 2 - bits) >> FIX_FRAC_BITS) : (bits + Unit / 2) >> FIX_FRAC_BITS);

    public override readonly string ToString() => ToDouble().ToString(CultureInfo.InvariantCulture);
    public readonly bool Equals(FixedNumber other) => bits == other.bits;
    public override readonly bool Equals(object? obj) => obj is FixedNumber other && Equals(other);
    public override readonly int GetHashCode() => bits.GetHashCode();

    /// <summary>The smallest step.</summary>
    public static FixedNumber Precision() => new(1L);
    /// <summary>
    /// About 1.4 * 10^14. It can be compared, but multiplying it wraps, even by One.
    /// </summary>
    public static FixedNumber MaxValue() => new(long.MaxValue);

    public static FixedNumber operator +(FixedNumber a) => a;
    public static FixedNumber operator -(FixedNumber a) => new(-a.bits);
    public static FixedNumber operator +(FixedNumber a, FixedNumber b) => new(a.bits + b.bits);
    public static FixedNumber operator -(FixedNumber a, FixedNumber b) => new(a.bits - b.bits);
    /// <summary>
    /// The raw product has 32 binary places until the shift, so it wraps once the true product
    /// reaches 2^31: 46340 squared fits, 46341 squared doesn't. The shift rounds down, also below
    /// zero.
    /// </summary>
    public static FixedNumber operator *(FixedNumber a, FixedNumber b) => new(a.bits * b.bits >> FIX_FRAC_BITS);

    public static FixedNumber operator /(FixedNumber a, FixedNumber b)
    {
        if (b.bits == 0)
            return Zero;

        // The processor refuses the smallest number over -1.
        var dividend = a.bits << FIX_FRAC_BITS;
        // The shifted dividend fits for values under 2^31. The quotient is cut toward zero: 1 / 3
        // gives 21845 steps and -1 / 3 gives -21845.
        return new FixedNumber(b.bits == -1 ? -dividend : dividend / b.bits);
    }

    /// <summary>
    /// The sign follows a: -90 % 360 is -90, which AngleClamp360 then lifts to 270. Each number is
    /// a multiple of one raw step, so the case of -1 can answer zero without asking the processor.
    /// </summary>
    public static FixedNumber operator %(FixedNumber a, FixedNumber b) => b.bits switch
    {
        0 => a,
        -1 => Zero,
        _ => new FixedNumber(a.bits % b.bits),
    };

    public static bool operator ==(FixedNumber a, FixedNumber b) => a.bits == b.bits;
    public static bool operator !=(FixedNumber a, FixedNumber b) => a.bits != b.bits;
    public static bool operator <(FixedNumber a, FixedNumber b) => a.bits < b.bits;
    public static bool operator <=(FixedNumber a, FixedNumber b) => a.bits <= b.bits;
    public static bool operator >(FixedNumber a, FixedNumber b) => a.bits > b.bits;
    public static bool operator >=(FixedNumber a, FixedNumber b) => a.bits >= b.bits;

    public static FixedNumber Abs(FixedNumber num) => num.bits < 0 ? -num : num;
    public static FixedNumber Max(FixedNumber a, FixedNumber b) => a > b ? a : b;
    public static FixedNumber Min(FixedNumber a, FixedNumber b) => a < b ? a : b;
    public static FixedNumber Clamp(FixedNumber num, FixedNumber min, FixedNumber max) => num < min ? min : num > max ? max : num;
    public static FixedNumber Clamp01(FixedNumber num) => Clamp(num, Zero, One);

    public static FixedNumber Sqrt(FixedNumber num)
    {
        if (num < Zero)
            return Zero;

        var root = num / 2;
        // Zero and a single raw step both halve to zero and end here, before root becomes a
        // divisor.
        if (root == Zero)
            return Zero;

        for (var i = 0; i < 100; i++)
        {
            // Newton's method takes the mean of the guess and num / guess. For 9 the guesses run
            // 4.5, 3.25, about 3.01 and settle near 3.
            var next = (root + num / root) / 2;
            if (Abs(next - root) <= EPSILON)
                return next;
            root = next;
        }

        return root;
    }

    public static FixedNumber Sin(FixedNumber p1) => FixedTriFunc.Sin(p1);
    public static FixedNumber Cos(FixedNumber p1) => FixedTriFunc.Cos(p1);
    public static FixedNumber Asin_Angle(FixedNumber x) => FixedTriFunc.Asin_Angle(x);
    public static FixedNumber Acos_Angle(FixedNumber x) => FixedTriFunc.Acos_Angle(x);
    public static FixedNumber Log(FixedNumber x) => FixedExpLogFunc.Log(x);
    public static FixedNumber Exp(FixedNumber x) => FixedExpLogFunc.Exp(x);
    public static FixedNumber Pow(FixedNumber a, FixedNumber x) => FixedExpLogFunc.Pow(a, x);

    /// <summary>
    /// Multiplies first, because dividing by 180 first would lose binary places.
    /// </summary>
    public static FixedNumber AngleToRadian(FixedNumber angle) => angle * PI / 180;
    public static FixedNumber RadianToAngle(FixedNumber radian) => radian * 180 / PI;

    /// <summary>The same direction from 0 up to 360 degrees.</summary>
    public static FixedNumber AngleClamp360(FixedNumber angle) =>
        angle >= 0 && angle < FN_360 ? angle : (angle % FN_360 + FN_360) % FN_360;

    /// <summary>
    /// Turns the raw tables of FixedTriFunc and FixedExpLogFunc into numbers; the long elements
    /// pick the raw constructor.
    /// </summary>
    internal static FixedNumber[] FromBits(long[] values) => Array.ConvertAll(values, bits => new FixedNumber(bits));
}
