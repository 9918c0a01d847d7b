using Hushery.Engine;

/// <summary>A book as it stands for this player.</summary>
public class BookDetailInfo
{
    public int current_chapter;
    public int finish_max_chapter;

    /// <summary>Later chapters are not paid for yet.</summary>
    public int cost_max_chapter;
    public int read_count;
    public int isfav;
    public int book_comment_count;
    public int book_barrage_status;
    public string? publish;
}

[ScriptVisible]
public class BookServerData;

[ScriptVisible]
public class Getbookgrade
{
    public int isgrade;
    public int gradecount;
}
