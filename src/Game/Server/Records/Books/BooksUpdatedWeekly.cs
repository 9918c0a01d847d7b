/// <summary>The books that got new chapters this week.</summary>
public class BooksUpdatedWeekly
{
    public int type;
    public List<UpdatedWeeklyList>? book_list;
}

public class UpdatedWeeklyList
{
    public int book_id;
    public int bookicon;
    public int start_chapter;
    public int end_chapter;
    public string? update_time;
    public bool IsHead;
    public int type;
}
