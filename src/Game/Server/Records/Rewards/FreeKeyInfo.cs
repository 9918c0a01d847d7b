/// <summary>The balances after asking for the free key, and when the wait for it ends.</summary>
public class FreeKeyInfo : IHoldsTotals
{
    public int bKey;
    public int diamond;
    public int end_time;

    Totals IHoldsTotals.Totals => new(bKey, diamond);
}

public class FreeKeyApply
{
    public int end_time;
}
