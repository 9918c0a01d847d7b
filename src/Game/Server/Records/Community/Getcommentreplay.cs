/// <summary>A page of a comment's replies.</summary>
public class Getcommentreplay
{
    public int count;
    public int pages_total;
    /// <summary>
    /// Named as in Getcomment, but its rows are commentlists, with an s at the end, which are
    /// replies and not comments.
    /// </summary>
    public List<commentlists>? commentlist;
}

public class commentlists
{
    public int replyid;
    public int commentid;
    public int uid;
    public string? username;
    public string? face;
    public int to_uid;
    public string? to_username;
    public string? to_face;
    /// <summary>
    /// One string, where replay has a list of rows under this name.
    /// </summary>
    public string? content;
    public int bestests;
    public string? ctime;
    public int is_praise;
}
