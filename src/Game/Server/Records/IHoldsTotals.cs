/// <summary>
/// The data of a reply with the player's balances in them. They are taken as the reply is read, so nobody has to pass them on. A record
/// whose balances must not show yet doesn't say that it holds any.
/// </summary>
internal interface IHoldsTotals
{
    Totals Totals { get; }
}

/// <summary>Null for a balance that the reply doesn't tell.</summary>
internal readonly record struct Totals(int? Keys, int? Diamonds, int? Clovers = null)
{
    /// <summary>The clovers may be left out. A reward takes none away, so without any they stay as they are.</summary>
    public static Totals AfterReward(int keys, int diamonds, int clovers) => new(keys, diamonds, clovers > 0 ? clovers : null);
}
