/// <summary>The books recommended on the shelves.</summary>
public class GetNewRecommandbook
{
    /// <summary>
    /// The list may be null, and so may its rows. RowLists.FindFirst copes with both, a plain loop
    /// doesn't.
    /// </summary>
    public List<RecommandbookInfo>? bookarr;
}

public class RecommandbookInfo
{
    public int bookid;
    public string? bookname;
    public int bookshelfid;
    public int bookicon;
    public int booktype;
    public int isopen;
    /// <summary>
    /// Text, unlike the whole numbers in giftlist, so it must be parsed before it can be compared
    /// with a time.
    /// </summary>
    public string? opentime;
    public string? endtime;
}
