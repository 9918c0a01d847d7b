/// <summary>The prize of a draw and the balances with it.</summary>
public class LuckyDrawInfo
{
    public int option;
    public int price_type;
    public int price_count;
    public int bkey;
    public int diamond;
    public int ticket;
}

public class TicketItemInfo
{
    public int pid;
    public string? pname;
    public int price_type;
    public int price_count;
}

public class GetUserTickInfo
{
    public int isfreeticket;
    public int user_ticket;
}
