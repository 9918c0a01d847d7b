/// <summary>With this the player moves to another account.</summary>
public class MoveCodeInfoCont
{
    public int uid;
    public string? account_code;
    public int bkey;
    public int diamond;
    public string? nickname;

    /// <summary>How the account signs in: 0 Google, 1 Facebook, else the device.</summary>
    public int source;
}
