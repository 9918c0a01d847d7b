/// <summary>A reply to a comment on a chapter.</summary>
public class CommentBackInfo
{
    public int replyid;
    public string? nickname;
    public string? createtime;
    public string? content;
    public int bestests;
    public int noagree;
    public int discusstype;
}
