/// <summary>The personality after a paid refresh, and the balances.</summary>
public class ProfileRefreshData : ProfileDetailInfo, IHoldsTotals
{
    public int diamond;
    public int bkey;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
