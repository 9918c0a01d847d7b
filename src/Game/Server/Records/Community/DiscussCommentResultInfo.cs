/// <summary>The comment on a chapter that was marked.</summary>
public class DiscussCommentResultInfo
{
    public int discussid;
}
