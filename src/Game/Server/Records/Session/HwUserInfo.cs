using Hushery.Engine;

/// <summary>The player of the device platform's game service.</summary>
[ScriptVisible]
public class HwUserInfo
{
    public string? displayName;

    /// <summary>Proves the player to the server.</summary>
    public string? gameAuthSign;
    public int isAuth;
    public string? playerId;
    public int playerLevel;
    public string? ts;
    public int type;
}

/// <summary>What a purchase there brought.</summary>
public class HwBuyResultInfo
{
    public int bkey;
    public int diamond;
}
