/// <summary>The balances after an order was delivered.</summary>
public class OrderFormSubmitResultInfo
{
    public int bkey;
    public int diamond;

    /// <summary>Clovers.</summary>
    public int ticket;
    public string? google_orderid;
}
