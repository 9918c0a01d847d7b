using Hushery.Engine;

/// <summary>Starts Google Mobile Ads, and holds the object that shows its rewarded videos.</summary>
[ScriptVisible]
public class GoogleAdmobAds : Component
{
    /// <summary>Null until <see cref="InitRewardedAd"/>.</summary>
    public MyRewardedAd? mRewardedAd;

    static GoogleAdmobAds() => ProcessState.Register(() => (Instance, Platform) = (null!, null));

    /// <summary>Null before the first scene.</summary>
    public static GoogleAdmobAds Instance { get; private set; } = null!;

    /// <summary>Without one there is never a video.</summary>
    public static IGoogleMobileAds? Platform { get; set; }

    public void InitSDK()
    {
        Log.Info("Initialize the Google Mobile Ads SDK");
        Platform?.Initialize(() => Log.Info("AdmobAdsManager Initialization complete"));
    }

    public void InitRewardedAd()
    {
        Log.Info("RewardedAdManager Initialization start");
        mRewardedAd = new MyRewardedAd(AppSettings.Current.Marketing.GoogleAdUnitAndroid);
        mRewardedAd.Initialize();
    }

    protected override void OnWake()
    {
        SceneObject.Keep();
        Instance = this;
    }

    protected override void OnStart() => InitSDK();
}
