/// <summary>The personality after a paid refresh, and the balances.</summary>
public class ProfileRefreshData
{
    public int option_num;
    public int mature;
    public int rigorous;
    public int reasonable;
    public int curious;
    public int tsundere;
    public string? trait_type;
    public string? trait_value;
    public int refresh_count;
    public int diamond;
    public int bkey;
}
