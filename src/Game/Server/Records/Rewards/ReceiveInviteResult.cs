/// <summary>The balances after an invitation's reward was collected.</summary>
public class ReceiveInviteResult
{
    public int bkey;
    public int diamond;
    public int bookid;
}
