/// <summary>What a piece of clothing costs.</summary>
public class JDT_ClothesPrice
{
    public int id;
    public int bookid;
    public int clotheid;
    public int clotheprice;
    public int pricetype;
    public int require_ad;
}
