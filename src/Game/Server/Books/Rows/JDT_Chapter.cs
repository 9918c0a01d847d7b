/// <summary>A chapter: its first and last line, its price in keys and its reward in diamonds.</summary>
public class JDT_Chapter
{
    public int bookid;
    public int chapter;
    public int chapterstart;
    public int chapterfinish;
    public string chaptername = "";
    public string dsc = "";
    public int payamount;
    public int rewardamount;
}
