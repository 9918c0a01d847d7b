/// <summary>A comment on a chapter.</summary>
public class ChapterCommentItemInfo
{
    public int discussid;
    public string? nickname;
    public string? createtime;
    public string? content;
    public int bestests;
    public int noagree;
    public int discusstype;
    public List<replyarrInfo>? replyarr;
}

public class replyarrInfo
{
    public int replyid;
    /// <summary>
    /// Repeats the number of the comment, so a reply can be matched to it outside replyarr.
    /// </summary>
    public int discussid;
    public string? content;
    public string? createtime;
}

public class SendCommentResultCont
{
    /// <summary>
    /// One comment, where ChapterCommentCont has a list under the same name. JSON for the one can't
    /// be read as the other.
    /// </summary>
    public ChapterCommentItemInfo? msgarr;
}
