using Framework;
using Hushery.Engine;

/// <summary>The game's way to outside services: social networks, advertising, stores.</summary>
[HotPatchable]
public partial class SdkMgr : CSingleton<SdkMgr>
{
    public static string packageName => AppSettings.Current.App.Package;

    public ShareSdk? shareSDK { get; private set; }
    public FacebookSdk facebook { get; set; } = new();
    public FirebaseSdk firebase { get; set; } = new();

    /// <summary>The installed version: three numbers with dots between.</summary>
    public string GameVersion => AppSettings.Current.App.Version;

    public void Start() => ads.Start();

    public void SetShareSDK(ShareSdk? share) => shareSDK = share;

    public void OnAppPause(bool pauseStatus) => ads.OnAppPause(pauseStatus);
}
