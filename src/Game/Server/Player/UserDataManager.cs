using Hushery.Engine;

/// <summary>Holds the player's state while the app runs.</summary>
[HotPatchable]
public partial class UserDataManager : Singleton<UserDataManager>
{
    // A request whose reply never reaches this class has certainly ended by then.
    private const float LongestRequest = 60;

    public AppconfInfo appconfinfo = new();

    /// <summary>App version, "@" and server version; empty until the server has told.</summary>
    public string ResVersion = "";
    public string DataTableVersion = "";

    /// <summary>Two capital letters.</summary>
    public string UserCountry = "";

    /// <summary>The publisher's account and the key that lets its holder in. The key is never logged.</summary>
    public string Trelvanid = "";
    public string Accesskey = "";

    /// <summary>From whoever invited the player; goes out with the next login.</summary>
    public string InviteCode = "";

    /// <summary>A login is under way.</summary>
    public bool SigningIn;

    private float bookVersionsAwaitedUntil;

    public UserData UserData { get; } = new();
    public ThirdLoginData LoginInfo { get; set; } = new();

    /// <summary>Asks for the versions of all books, unless they are on their way already.</summary>
    public void GetBookVersionInfo()
    {
        if (Time.RealTime < bookVersionsAwaitedUntil)
            return;

        bookVersionsAwaitedUntil = Time.RealTime + LongestRequest;
        GameHttpNet.Instance.GetBookVersion((_, reply) =>
        {
            bookVersionsAwaitedUntil = 0;
            if (JsonHelper.JsonToJObject(reply) is { code: 200 })
                SetBookSelfInfo(reply);
        });
    }

    public string? GetBookVersion(int bookId) => GetBookItemInfo(bookId).version;

    /// <summary>An unknown book gets a version that never repeats, so that nothing of it is taken from a cache.</summary>
    public BookItemInfo GetBookItemInfo(int bookId)
    {
        if (bookItemsInfo?.data?.book_list is not { Count: > 0 } books)
            GetBookVersionInfo();
        else if (books.Find(book => book?.id == bookId) is { } known)
            return known;
        else
            Log.Error($"服务器未配置书本{bookId}的版本号");

        return new() { version = Time.BootMilliseconds.ToString(System.Globalization.CultureInfo.InvariantCulture) };
    }

    /// <summary>Takes the player's country for the language of the server's answers.</summary>
    public void AnalyzeUserIp()
    {
        UserCountry = userInfo?.data?.ipinfo is { } place ? place.country_code ?? "" : "US";
        GameHttpNet.Instance.LANG = UserCountry;
    }

    public void ResetMoney(int vType, int vNum, bool vShow) { }

    protected override void Init() => ReadInfoByPlayPre();
}
