/// <summary>A paid chapter that the player owns.</summary>
public class BookCostChapterItemInfo
{
    public int bookid;
    public int chapterid;
}
