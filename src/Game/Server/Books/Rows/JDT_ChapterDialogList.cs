/// <summary>A chapter's lines.</summary>
public class JDT_ChapterDialogList
{
    public int bookId;
    public int chapterId;

    /// <summary>Null when the file held no list of lines.</summary>
    public List<JDT_Dialog>? dialogList;
}
