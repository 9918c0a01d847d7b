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

    // The last reply of each kind.
    public HttpInfoReturn<ThirdPartyReturnInfo>? thirdPartyLoginInfo;
    public HttpInfoReturn<UserInfoCont>? userInfo;
    public HttpInfoReturn<MoveCodeInfoCont>? moveCodeInfo;
    public HttpInfoReturn<VersionInfo>? versionInfo;
    public HttpInfoReturn<IpAdressInfo>? userIpAddressInfo;
    public HttpInfoReturn<BookItemsInfo>? bookItemsInfo;
    public HttpInfoReturn<ClearRecordResultInfo>? clearRecordResultInfo;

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

    public void SetBookSelfInfo(string result) => bookItemsInfo = JsonHelper.JsonToObject<HttpInfoReturn<BookItemsInfo>>(result);

    /// <summary>Takes the player's country for the language of the server's answers.</summary>
    public void AnalyzeUserIp()
    {
        UserCountry = userInfo?.data?.ipinfo is { } place ? place.country_code ?? "" : "US";
        GameHttpNet.Instance.LANG = UserCountry;
    }

    public void ResetMoney(int vType, int vNum, bool vShow) { }

    protected override void Init() => ReadInfoByPlayPre();
}
