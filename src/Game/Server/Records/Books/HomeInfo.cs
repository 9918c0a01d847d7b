using Hushery.Engine;

/// <summary>What the library's scripts read of the reply that <see cref="SwitchStatus"/> comes with.</summary>
[ScriptVisible]
public class HomeInfo
{
    public List<ShelfEntry>? my_book_list;
    public List<LoopBroadcastItemInfo>? broadcast_list;
}

/// <summary>How far the player has come in a book.</summary>
public class ShelfEntry
{
    public int bookid;
    public int chapterid;
    public int dialogid;
    public int isfav;
    public int finish_max_chapter;
    public int cost_max_chapter;
}
