/// <summary>The balances after a task or a chest was collected.</summary>
public class Achievetaskprice : IHoldsTotals
{
    public int bkey;
    public int diamond;
    public int ticket;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
