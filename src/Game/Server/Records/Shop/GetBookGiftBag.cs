/// <summary>A page of gift bags.</summary>
public class GetBookGiftBag
{
    public int count;
    public int pages_total;
    public List<giftlist>? giftlist;
}

public class giftlist
{
    public int giftid;
    public string? title;
    public string? thumb;
    public string? content;
    public int original_bkey;
    public int original_diamond;
    public int bkey_qty;
    public int diamond_qty;
    public int creamsort;
    /// <summary>
    /// A whole number, as is endtime, where RecommandbookInfo has its times as text.
    /// </summary>
    public int begintime;
    public int endtime;
    /// <summary>
    /// Each bag has its own list, which may be null; its rows carry just a number and a name.
    /// </summary>
    public List<booklist>? booklist;
}

public class booklist
{
    public int id;
    public string? bookname;
}
