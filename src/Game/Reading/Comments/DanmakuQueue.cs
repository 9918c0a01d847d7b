/// <summary>The live comments of one line that wait for their turn. Those that were shown join the end again.</summary>
internal sealed class DanmakuQueue
{
    private readonly Queue<(BookBarrageItemInfo Comment, bool IsRepeat)> waiting = [];
    private readonly HashSet<int> pages = [], ids = [];

    public int NotYetShown { get; private set; }

    /// <summary>Nothing was ever added.</summary>
    public bool IsBlank { get; private set; } = true;

    /// <returns>False for a page that came before.</returns>
    public bool AddPage(int page, List<BookBarrageItemInfo>? comments)
    {
        if (!pages.Add(page))
            return false;

        // A comment posted between two requests pushes the last one of a page onto the next.
        foreach (var comment in comments ?? [])
        {
            if (comment == null || (comment.id != 0 && !ids.Add(comment.id)))
                continue;
            comment.content = StringUtils.Tame(comment.content);
            Add(comment);
        }
        return true;
    }

    public void Add(BookBarrageItemInfo comment)
    {
        waiting.Enqueue((comment, false));
        NotYetShown++;
        IsBlank = false;
    }

    public void Repeat(BookBarrageItemInfo comment) => waiting.Enqueue((comment, true));

    public BookBarrageItemInfo? Take()
    {
        if (!waiting.TryDequeue(out var next))
            return null;
        if (!next.IsRepeat)
            NotYetShown--;
        return next.Comment;
    }
}
