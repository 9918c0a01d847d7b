using Hushery.Engine;

/// <summary>What a book's card shows. A book that the table doesn't know is logged, and has no name, progress or mark.</summary>
[ScriptVisible]
public class BookItemManage
{
    public static BookItemManage Instance { get; } = new();

    public JDT_Book? GetBookDetails(int BookId) => JsonDTManager.Instance.GetJDTBookDetailInfo(BookId);

    /// <summary>A cover out of the bundles, for scripts that bring some. The library's cards use <see cref="AbUISystem.DownloadCover"/>.</summary>
    public Sprite? ShowIcon(int BookId) => ABSystem.ui.GetUITexture(AbTag.Global, $"Assets/Bundle/BookPreview/Icon/{BookId}.png");

    public string? ShowBanner(int BookId) => Find(BookId) is { } book ? $"banner_{book.id - 1}" : null;

    public string? GetBookName(int BookId) => Find(BookId)?.bookname;

    public bool BookIsNew(int BookId) => Find(BookId)?.isNew == 1;

    /// <summary>The player's line as a part of the book's last one; 0 while either is unknown.</summary>
    public float GetPross(int BookId) =>
        Find(BookId) is { } book
        && JsonDTManager.Instance.GetJDTChapterInfo(book.id, book.chaptercount) is { chapterfinish: not 0 } last
        && LuaHelper.GetBookData(book) is { } place
            ? (float)place.DialogueID / last.chapterfinish
            : 0;

    private JDT_Book? Find(int bookId)
    {
        var book = GetBookDetails(bookId);
        if (book == null)
            Log.Error($"[展示书本封面Icon报错：]  BookId:{bookId} [书本配置表没有此书本Id]");
        return book;
    }
}
