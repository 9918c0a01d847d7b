/// <summary>A step of the advertisement ladder as the offers screen keeps it.</summary>
public class ADSInfo
{
    /// <summary>1 to 5.</summary>
    public int Number;
    public int is_receive;
    public int bkey;
    public int diamond;
}
