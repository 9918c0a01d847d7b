using Newtonsoft.Json;

/// <summary>Books that the player hasn't begun.</summary>
public class BookNotUser
{
    public List<BookNotUserInfo>? book_list;
}

public class BookNotUserInfo
{
    public int id;
    public string? bookname;
    public int bookicon;
    public int chaptercount;
    public int chapteropen;
    public int read_count;
    public string? search_type;
    public int final_dialog;
    public int current_dialog;

    private long? tags;

    /// <summary>A bit for each tag, as of the first read.</summary>
    [JsonIgnore] public long tagFlags => tags ??= BookTags.Flags(search_type);
}
