/// <summary>The balances after a message's reward was collected.</summary>
public class EmailGetAwardInfo : IHoldsTotals
{
    public int diamond;
    public int bkey;
    public int ticket;

    Totals IHoldsTotals.Totals => Totals.AfterReward(bkey, diamond, ticket);
}
