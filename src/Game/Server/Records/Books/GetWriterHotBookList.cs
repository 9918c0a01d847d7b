/// <summary>A page of the most read books that players wrote.</summary>
public class GetWriterHotBookList
{
    public int total;
    public int per_page;
    public int current_page;
    public List<WriterBookList>? data;
}

public class WriterBookList
{
    public int id;
    public string? title;
    public string? cover_image;
    public string? tag;
    public int writer_id;
}
