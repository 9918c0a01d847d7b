/// <summary>The versions of all books.</summary>
public class BookItemsInfo
{
    public List<BookItemInfo>? book_list;
}

public class BookItemInfo
{
    public int id;
    public int chaptercount;
    public int chapteropen;
    /// <summary>
    /// For an unknown book GetBookItemInfo puts the milliseconds since boot here, leaving id 0.
    /// </summary>
    public string? version;
    public string? tag;
    public int chapter_update_num;
}
