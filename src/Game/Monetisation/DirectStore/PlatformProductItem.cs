/// <summary>A product in the store's own words.</summary>
public class PlatformProductItem
{
    public string productID = "", currency = "", price = "", unitPrice = "";
}
