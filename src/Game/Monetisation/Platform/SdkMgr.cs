using Framework;
using Hushery.Engine;

/// <summary>The game's way to outside services: social networks, advertising, stores.</summary>
[HotPatchable]
public partial class SdkMgr : CSingleton<SdkMgr>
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

    /// <summary>Shows a rewarded video and tells whether it was watched. There is no advertising yet: the answer is no, in a later frame.</summary>
    public void ShowAds(Action<bool>? callback) => LoomUtil.QueueOnMainThread(_ => callback?.Invoke(false), null);

    public void OnAppPause(bool pauseStatus) { }
}
