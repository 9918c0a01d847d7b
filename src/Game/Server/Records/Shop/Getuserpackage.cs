/// <summary>The offer packages; none hides the offer.</summary>
public class Getuserpackage
{
    /// <summary>
    /// Stays null unless something fills it, so callers must allow for null as well as for an empty
    /// list.
    /// </summary>
    public List<package>? package;
}

public class package
{
    public int id;
    public string? price;
    public string? old_price;
    public int bkey_qty;
    public int diamond_qty;
    public int tickey_qty;
    public int pricetype;
    public string? productName;
    public string? GamePriceName;
    public string? DiscountName;
    public int IconID;
    /// <summary>
    /// Kept as text; nothing here parses it.
    /// </summary>
    public string? activity_start;
    public string? activity_end;
}
