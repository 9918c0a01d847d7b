/// <summary>A paid choice that the player owns.</summary>
public class BookOptionCostItemInfo
{
    public int bookid;
    public int chapterid;
    public int dialogid;
    public int option;
}

public class BookOptionSelectInfo
{
    public List<string>? options_arr;
}
