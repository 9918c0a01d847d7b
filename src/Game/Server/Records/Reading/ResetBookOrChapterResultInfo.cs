/// <summary>The balances after a reset.</summary>
public class ResetBookOrChapterResultInfo
{
    public int bkey;
    public int diamond;
}
