/// <summary>The day's login reward and the balances with it.</summary>
public class DayLoginInfo : IHoldsTotals
{
    public int bKey;
    public int diamond;
    public int rewardType;
    public int rewardAmount;

    Totals IHoldsTotals.Totals => new(bKey, diamond);
}
