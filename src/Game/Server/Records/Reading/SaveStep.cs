/// <summary>What a step cost and brought.</summary>
public class SaveStep : IHoldsTotals
{
    public int diamond_amount;
    public int diamond_price;
    public int key_amount;

    /// <summary>The totals after the step.</summary>
    public int user_diamond;
    public int user_key;
    public int chapter_end;
    public int show_ad;

    Totals IHoldsTotals.Totals => new(user_key, user_diamond);
}
