/// <summary>How many live comments the lines of a chapter have.</summary>
public class BookBarrageCountList
{
    public List<BookBarrageCountItem>? data_list;
}

public class BookBarrageCountItem
{
    public int dialog_id;
    public int barrage_count;
}
