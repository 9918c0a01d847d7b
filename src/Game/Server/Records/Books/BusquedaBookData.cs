using Hushery.Engine;
using Newtonsoft.Json;

/// <summary>A page of a search among the books that players wrote.</summary>
[ScriptVisible]
public class BusquedaBookData
{
    public int total;
    public int per_page;
    public int current_page;
    public List<BusquedaBookInfo>? data;
}

public class BusquedaBookInfo
{
    public int id;
    public string? title;
    public string? cover_image;
    public string? writer_name;
    public string? writer_id;
    public string? description;
    public string? tag;
    public int total_chapter_count;
    public int update_chapter_count;
    public int status;
    public int read_count;
    public int favorite_count;
    public int word_count;
    public string? fail_reason;
    public string? create_time;
    public string? update_time;
    public int publish_time;

    private long? tags;

    /// <summary>A bit for each tag, as of the first read.</summary>
    [JsonIgnore] public long tagFlags => tags ??= BookTags.Flags(tag);
}
