/// <summary>The balances after a share was rewarded.</summary>
public class ShareAwardInfo
{
    public int bkey;
    public int diamond;
    public int ticket;
}
