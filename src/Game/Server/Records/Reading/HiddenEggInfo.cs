/// <summary>The balances after a hidden reward was found.</summary>
public class HiddenEggInfo : IHoldsTotals
{
    public int bkey;
    public int diamond;

    Totals IHoldsTotals.Totals => new(bkey, diamond);
}

public class NewUserEggInfo
{
    public int diamond;
    public int bkey;
    public int add;
    public int is_end;
}
