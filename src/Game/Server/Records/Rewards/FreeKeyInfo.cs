/// <summary>The balances after asking for the free key, and when the wait for it ends.</summary>
public class FreeKeyInfo
{
    public int bKey;
    public int diamond;
    public int end_time;
}

public class FreeKeyApply
{
    public int end_time;
}
