/// <summary>What the VIP card costs and gives.</summary>
public class vipinfo
{
    public int get_bkey_qty;
    public int get_diamond_qty;
    public int day_bkey_qty;
    public int day_diamond_qty;
    public int mallid;
    public string? account;
    public string? original_account;
    public int add_rate;
    public int day;
}

/// <summary>
/// No IHoldsTotals, so Replies.Read hands on its bkey and diamond without taking them over as the
/// player's balances.
/// </summary>
public class Getvipcardreceive
{
    public int bkey;
    public int diamond;
}
