/// <summary>A new order on the game server.</summary>
public class OrderFormInfo
{
    public int paytype;
    public string? account;
    public int paycount;
    public string? payment_name;

    /// <summary>The order's id from here on.</summary>
    public string? recharge_no;
    public string? notify_url;
    public string? sign;
}
