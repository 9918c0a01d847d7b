using Framework;
using Hushery.Engine;

/// <summary>The game's way to outside services: social networks, advertising, stores.</summary>
[HotPatchable]
public partial class SdkMgr : CSingleton<SdkMgr>
{
    public const string GAME_NAME = "Inkmoth: Nevrald Hushery";

    public string VersionStr = "";

    /// <summary>The platform has reported its store as ready.</summary>
    public bool BillingSysInit;

    /// <summary>For scripts.</summary>
    public bool AdmobSysInit, EngineAdsInit, VozovudarAdsInit;

    /// <summary>A developer's switch for the scripts; the test panel flips it.</summary>
    public bool _Test_PayOn = true;

    public static string packageName => AppSettings.Current.App.Package;

    public static int IosAppId => AppSettings.Current.Platform.IosAppId;

    public ShareSdk? shareSDK { get; set; }
    public FacebookSdk facebook { get; set; } = new();
    public GoogleSdk google { get; set; } = new();
    public FirebaseSdk firebase { get; set; } = new();

    /// <summary>The installed version: three numbers with dots between.</summary>
    public string GameVersion => VersionStr;

    public void Start()
    {
        google.Start();
        ads.Start();
    }

    public void SetShareSDK(ShareSdk? share) => shareSDK = share;

    public void OnAppPause(bool pauseStatus) => ads.OnAppPause(pauseStatus);

    /// <summary>There is no web view: nothing opens, and the callback is never called.</summary>
    public void OpenWebView(string address, Action<string>? callback = null) => Log.Info("=============OpenWebView Start==============>" + address);

    public void CloseWebView() { }

    protected override void Init()
    {
        facebook.Init();
        VersionStr = AppSettings.Current.App.Version;
        Log.Info("=============version===============>>>" + VersionStr);
    }
}
