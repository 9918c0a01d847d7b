/// <summary>The balances and new items after progress was saved.</summary>
public class SetProgressResultInfo : IHoldsTotals
{
    public int user_key;
    public int user_diamond;
    public int leaf;
    public string? piggy_bank_point;
    public int piggy_bank_status;
    public int piggy_bank_countdown;
    public int is_user_prop;
    public ReceivedItem? received_items;

    /// <summary>
    /// Passes leaf on as it is, where Totals.AfterReward turns 0 into null. A leaf of 0, or one
    /// left out of the JSON, is thus told as a balance of 0.
    /// </summary>
    Totals IHoldsTotals.Totals => new(user_key, user_diamond, leaf);
}

public class ReceivedItem
{
    public List<int>? skin;
    public List<int>? frame;
}
