/// <summary>The balances after a reset.</summary>
public class ResetBookOrChapterResultInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
