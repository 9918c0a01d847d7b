/// <summary>The player's record.</summary>
public class UserData
{
    public int BgMusicIsOn = 1;
    public int TonesIsOn = 1;
}
