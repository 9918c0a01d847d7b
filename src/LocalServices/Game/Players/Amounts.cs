/*
 * Adds and subtracts balances field by field; a change may be negative (20 - 50 diamonds gives
 * -30), and an overflow throws instead of wrapping.
 */
namespace Hushery.LocalServices;

/// <summary>Balances, or a change of them.</summary>
public readonly record struct Amounts(int Keys = 0, int Diamonds = 0, int Clovers = 0)
{
    public static Amounts operator +(Amounts a, Amounts b) =>
        checked(new(a.Keys + b.Keys, a.Diamonds + b.Diamonds, a.Clovers + b.Clovers));

    public static Amounts operator -(Amounts a, Amounts b) =>
        checked(new(a.Keys - b.Keys, a.Diamonds - b.Diamonds, a.Clovers - b.Clovers));
}
