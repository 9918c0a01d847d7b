/// <summary>What a character, hair or outfit costs.</summary>
public class JDT_ModelPrice
{
    public int id;
    public int book_id;
    public int type;
    public int item_id;
    public int price;
    public string description = "";
    public int require_ad;
}
