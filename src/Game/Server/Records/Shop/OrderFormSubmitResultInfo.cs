/// <summary>The balances after an order was delivered.</summary>
public class OrderFormSubmitResultInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;

    /// <summary>Clovers.</summary>
    public int ticket;
    public string? google_orderid;

    Totals IHoldsTotals.Totals => new(bkey, diamond, ticket);
}
