/// <summary>The balances after an invitation's reward was collected.</summary>
public class ReceiveInviteResult : IHoldsTotals
{
    public int bkey;
    public int diamond;
    public int bookid;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
