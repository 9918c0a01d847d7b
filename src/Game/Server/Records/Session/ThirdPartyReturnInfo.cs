/// <summary>The session of a player who came with an account.</summary>
public class ThirdPartyReturnInfo
{
    public string? token;
    public int isfirst;
}

public class ThirdPartyLoginInfo
{
    public int code;
    public string? msg;
    public string? token;
}
