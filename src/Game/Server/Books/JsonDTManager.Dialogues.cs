/// <summary>The lines of the chapters that were fetched, of one book at a time.</summary>
public partial class JsonDTManager
{
    /// <summary>By chapter.</summary>
    public Dictionary<int, JDT_ChapterDialogList?> CurBookChapterDialogDic = [];

    private ChapterFile? decoded;

    /// <summary>Takes the text of a chapter's file, and forgets the chapters of any other book.</summary>
    public void SetDialogByJson(int bookId, int chapterId, string? json)
    {
        if (string.IsNullOrEmpty(json))
            return;

        if (CurBookChapterDialogDic.Values.Any(chapter => chapter != null && chapter.bookId != bookId))
            CurBookChapterDialogDic.Clear();

        var lines = ReferenceEquals(json, decoded?.Text) ? decoded.Lines : JsonHelper.JsonToObject<List<JDT_Dialog>>(json);
        lines?.RemoveAll(line => line == null);
        lines?.ForEach(line => line.Init());
        CurBookChapterDialogDic[chapterId] = new() { bookId = bookId, chapterId = chapterId, dialogList = lines };
    }

    /// <summary>The same for a file that is decoded already. Scripts may replace the other one, so it has to be called.</summary>
    internal void SetDialog(int bookId, int chapterId, ChapterFile file)
    {
        decoded = file;
        SetDialogByJson(bookId, chapterId, file.Text);
        decoded = null;
    }

    public List<JDT_Dialog>? GetBookChapterDialogList(int bookId, int chapterId) =>
        CurBookChapterDialogDic.GetValueOrDefault(chapterId) is { } chapter && chapter.bookId == bookId ? chapter.dialogList : null;

    public JDT_Dialog? GetDialogItem(int bookId, int chapterId, int dialogId)
    {
        var line = GetBookChapterDialogList(bookId, chapterId).FindFirst(line => line.dialogid == dialogId);
        line?.Init();
        return line;
    }
}
