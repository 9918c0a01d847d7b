using Framework;
using Hushery.Engine;

/// <summary>The game's way to outside services: social networks, advertising, stores.</summary>
[HotPatchable]
public class SdkMgr : CSingleton<SdkMgr>
{
    public static string packageName => AppSettings.Current.App.Package;

    public ShareSdk? shareSDK { get; private set; }
    public FacebookSdk facebook { get; set; } = new();

    /// <summary>The installed version: three numbers with dots between.</summary>
    public string GameVersion => AppSettings.Current.App.Version;

    public void Start() { }

    public void SetShareSDK(ShareSdk? share) => shareSDK = share;

    /// <summary>Does nothing by itself; scripts put their own method in its place.</summary>
    public void CheckAdsIsInit() { }

    public void OnAppPause(bool pauseStatus) { }
}
