using Framework;
using Hushery.Engine;

/// <summary>The game server's client. Holds who and where the player is; the calls stand in the other files.</summary>
[HotPatchable]
public partial class GameHttpNet : CSingleton<GameHttpNet>
{
    public static string UUID_LOCAL_FLAG = "CorvaneGames_UUID";
    public static string TOKEN_GUEST_LOCAL_FLAG = "CorvaneGames_GUEST_TOKEN";
    public static string TOKEN_FACEBOOK_TOKEN_LOCAL_FLAG = "CorvaneGames_FACEBOOK_TOKEN";
    public static string TOKEN_GOOGLE_TOKEN_LOCAL_FLAG = "CorvaneGames_GOOGLE_TOKEN";
    public static string LANG_LOCAL_FLAG = "CorvaneGames_Lang";

    private const string TokenWithoutAccountKey = "CorvaneGames_TOKEN_WITHOUT_ACCOUNT";

    public int system_type = 1;

    /// <summary>Whether failed calls are shown to the player.</summary>
    public bool showErrorTips = true;

    private string m_UUID = new('0', 32);
    private string m_TOKEN = "";
    private string m_Lang = "";
    private string? tokenOfThisRun;
    private int _sendSeq;
    private bool isTokenWithheld;

    /// <summary>Shows the server that an order is finished by this client.</summary>
    public string PayFinishKey => AppSettings.Current.Game.ProofWord;

    /// <summary>The device. A guest logs in with nothing else.</summary>
    public string UUID { get => m_UUID; set => m_UUID = value; }

    /// <summary>The session on the game server. Each channel of login keeps its own.</summary>
    public string TOKEN
    {
        get => tokenOfThisRun ?? StoredToken;
        set
        {
            if (tokenOfThisRun != null)
                tokenOfThisRun = value;
            else
                StoredToken = value;
        }
    }

    /// <summary>The value of the header "token".</summary>
    internal string SentToken => isTokenWithheld ? "" : TOKEN;

    /// <summary>The token with which the next start begins.</summary>
    internal string StoredToken
    {
        get => TokenKey is { } key ? m_TOKEN = KeyValueStore.GetProtected(key) : m_TOKEN;
        set
        {
            if (TokenKey is { } key)
                KeyValueStore.SetProtected(key, value);
        }
    }

    /// <summary>
    /// The token of a guest who played while no account could be had. It leads back to him, and is kept until the device's account
    /// has logged in with it.
    /// </summary>
    private string TokenWithoutAccount
    {
        get => tokenOfThisRun == null ? KeyValueStore.GetProtected(TokenWithoutAccountKey) : "";
        set
        {
            if (tokenOfThisRun == null)
                KeyValueStore.SetProtected(TokenWithoutAccountKey, value);
        }
    }

    public bool HasGuestToken => KeyValueStore.GetProtected(TOKEN_GUEST_LOCAL_FLAG).Length > 0;

    /// <summary>The code of the language in which the server answers.</summary>
    public string LANG
    {
        get
        {
            if (m_Lang.Length == 0)
                m_Lang = KeyValueStore.GetText(LANG_LOCAL_FLAG);
            return m_Lang.Length > 0 ? m_Lang : m_Lang = "EN";
        }
        set
        {
            m_Lang = value;
            KeyValueStore.SetText(LANG_LOCAL_FLAG, value);
        }
    }

    public int SYSTEMTYPE { get => system_type; set => system_type = value; }

    /// <summary>Numbers what is sent, for the calls that need it.</summary>
    public int SendSeq { get => _sendSeq; set => _sendSeq = value; }

    public int getSendSeq() => ++_sendSeq;

    /// <summary>The calls that the action makes go out without a token. The stored one stays.</summary>
    internal void WithoutToken(Action send)
    {
        isTokenWithheld = true;
        try
        {
            send();
        }
        finally
        {
            isTokenWithheld = false;
        }
    }

    /// <summary>For a server other than the usual one: from now on no token is stored, and no stored one is sent.</summary>
    public void UseTokenForThisRun(string token) => tokenOfThisRun = token;

    protected override void Init()
    {
        // Failed calls are logged, and so is what players write ("content") and look for ("&title").
        Log.Redact("phoneimei", "jpushid", "datasignature", "secretword", "account_code", "content", "&title");
        UUID = TalkingDataManager.Instance.GetDeviceId();
        Log.Info(UUID.Length > 0 ? "There is a device id." : "There is no device id.");
    }

    /// <summary>Null for a channel whose token isn't kept.</summary>
    private static string? TokenKey => UserDataManager.Instance.LoginInfo?.LastLoginChannel switch
    {
        null or 0 or 4 => TOKEN_GUEST_LOCAL_FLAG,
        1 => TOKEN_FACEBOOK_TOKEN_LOCAL_FLAG,
        2 => TOKEN_GOOGLE_TOKEN_LOCAL_FLAG,
        _ => null,
    };
}
