/// <summary>The balances after a share was rewarded.</summary>
public class ShareAwardInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;
    public int ticket;

    Totals IHoldsTotals.Totals => Totals.AfterReward(bkey, diamond, ticket);
}
