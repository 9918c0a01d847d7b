/// <summary>A gift pack.</summary>
public class PackageItemInfo
{
    public int id;
    public string? price;

    /// <summary>Keys, diamonds and clovers.</summary>
    public int bkey_qty, diamond_qty, ticket_qty;
    public int pricetype;
    public string? productName, GamePriceName, DiscountName;
    public int IconID;
}
