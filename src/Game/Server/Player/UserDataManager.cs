using Hushery.Engine;

/// <summary>Holds the player's state while the app runs.</summary>
[HotPatchable]
public partial class UserDataManager : Singleton<UserDataManager>
{
    private const int TickMilliseconds = 5000;

    public AppconfInfo appconfinfo = new();

    /// <summary>The folder of the player file.</summary>
    public string path = Folders.PersistentData;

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

    // Scripts keep these here between screens.
    public int logintType;
    public bool isReadNewerBook;
    public bool ToPrintResPath;
    public bool FBHadInit;
    public bool LoginGetTrait;
    public bool isMoveCode;
    public int MasOpenType;
    public float TopHight;
    public int UiNumber;

    private UserData? m_userData = new();
    private int timer;

    /// <summary>Null only once the manager has been destroyed.</summary>
    public UserData UserData => m_userData!;

    public ThirdLoginData? LoginInfo { get; set; } = new();

    /// <summary>The book being read.</summary>
    public int NowBookID { get; set; }

    public void SetInviteCode() => InviteCode = InvitationLinkClient.InviteCode;

    public void UiNumberInit() => UiNumber = 0;

    protected override void Init()
    {
        timer = CTimerManager.Instance.AddTimer(TickMilliseconds, -1, OnTimeUpHandler);
        ReadInfoByPlayPre();
    }

    protected override void UnInit()
    {
        if (CTimerManager.HasInstance())
            CTimerManager.Instance.RemoveTimer(timer);
        m_userData = null;
    }
}
