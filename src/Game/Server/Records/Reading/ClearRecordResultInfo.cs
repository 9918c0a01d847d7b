/// <summary>The balances after a book's record was cleared.</summary>
public class ClearRecordResultInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}
