/// <summary>The player's record.</summary>
public class UserData
{
    public string UserID = "";
    public int KeyNum;
    public int DiamondNum;
    public List<BookData> BookDataList = [];
    public int CurSelectBookID;
    public int BgMusicIsOn = 1;
    public int TonesIsOn = 1;
    public int IsFirstEnter;
    public int IsFirstLogin;
    public int IsSelectFirstBook;
    public int IsStartReadBook;

    /// <summary>Of the last login with a social account. Never logged or shown.</summary>
    public string IdToken = "";
    public string UserName = "";
    public int PlatformType;

    /// <summary>Where pushed messages go.</summary>
    public string JPushId = "";
    public int LeafNum;

    /// <summary>The books that the player owns.</summary>
    public List<int> bookList = [];
    public string bookNickName = "";

    /// <summary>How fast a chapter plays by itself.</summary>
    public float AutoSpeed;
    public int is_novice;
}
