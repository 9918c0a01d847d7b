/// <summary>The shop's free reward, collected.</summary>
public class MallAward : IHoldsTotals
{
    public int finish;
    public int diamond;
    public int key;
    public int last_receive_time;
    public int countdown;
    public ReceiveMallAwardResultInfo? user_info;
    public MallAwardItemInfo[]? item_list;

    /// <summary>
    /// The balances come from user_info, in the order bkey, diamond, leaf, and not from the diamond
    /// and key above. Without user_info the result is the default value of Totals.
    /// </summary>
    Totals IHoldsTotals.Totals => user_info is { } totals ? new(totals.bkey, totals.diamond, totals.leaf) : default;
}

public class MallAwardItemInfo
{
    public int id;
    public int num;
    public string? name;
    public ItemInfo[]? item_list;
}

public class ReceiveMallAwardResultInfo
{
    public int bkey;
    public int diamond;
    public int leaf;
}
