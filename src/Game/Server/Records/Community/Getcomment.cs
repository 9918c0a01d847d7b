/*
 * Carries a page of comments, each with room for one nested reply. That reply keeps its text as a
 * list of rows, while Getcommentreplay has replies with their text in one string.
 */
using Hushery.Engine;

/// <summary>A page of a book's comments.</summary>
public class Getcomment
{
    public int count;
    public int pages_total;
    public List<commentlist>? commentlist;
}

[ScriptVisible]
public class commentlist
{
    public int commentid;
    public int uid;
    public string? username;
    public string? face;
    public string? content;
    public int bestests;
    /// <summary>
    /// A number of its own: adding or removing the nested reply doesn't change it.
    /// </summary>
    public int replies;
    public string? ctime;
    public int is_praise;
    public int is_vip;
    public replay? replay;
}

public class replay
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
    /// The list, a row and its detail may each be null, so check all three before joining the text.
    /// </summary>
    public List<content>? content;
}

public class content
{
    public string? detail;
}
