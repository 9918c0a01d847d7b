/// <summary>A page of one line's live comments.</summary>
public class BookBarrageInfoList
{
    public int total;
    public int per_page;
    public int current_page;
    public int page_count;
    /// <summary>
    /// May be null or hold null rows, even when total is above 0.
    /// </summary>
    public List<BookBarrageItemInfo>? data;
}

public class BookBarrageItemInfo
{
    public int id;

    /// <summary>Unix seconds.</summary>
    public int create_time;
    public string? content;
    public string? nickname;
    /// <summary>
    /// This and the three frames are named as in UserInfo but held apart from it, so a change there
    /// doesn't reach comments already read.
    /// </summary>
    public int avatar;
    public int avatar_frame;
    public int barrage_frame;
    public int comment_frame;
}
