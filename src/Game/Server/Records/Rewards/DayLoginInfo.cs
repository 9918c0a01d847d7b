/// <summary>The day's login reward and the balances with it.</summary>
public class DayLoginInfo
{
    public int bKey;
    public int diamond;
    public int rewardType;
    public int rewardAmount;
}
