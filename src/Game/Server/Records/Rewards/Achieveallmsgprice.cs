/// <summary>The balances after the rewards of all mail were collected.</summary>
public class Achieveallmsgprice : IHoldsTotals
{
    public int bkey;
    public int diamond;
    public int ticket;

    Totals IHoldsTotals.Totals => Totals.AfterReward(bkey, diamond, ticket);
}
