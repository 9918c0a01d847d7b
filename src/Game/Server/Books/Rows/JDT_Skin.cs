/// <summary>A look that a book offers.</summary>
public class JDT_Skin
{
    public int id;
    public int book_id;
    public int icon_id;
    public string dec = "";
}
