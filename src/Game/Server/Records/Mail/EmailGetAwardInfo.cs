/// <summary>The balances after a message's reward was collected.</summary>
public class EmailGetAwardInfo
{
    public int diamond;
    public int bkey;
    public int ticket;
}
