/// <summary>The balances after an advertisement paid out.</summary>
public class GetAdsRewardResultInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
