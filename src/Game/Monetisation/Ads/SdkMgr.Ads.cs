public partial class SdkMgr
{
    public CorvaneAdsSdk ads { get; set; } = new();

    /// <summary>Does nothing by itself; scripts put their own method in its place.</summary>
    public void CheckAdsIsInit() { }

    /// <summary>Shows a rewarded video, and tells in a later frame whether it was watched.</summary>
    public void ShowAds(Action<bool>? callback)
    {
        AppsFlyerManager.Instance.ADS_REQUEST();
        AppsFlyerManager.Instance.ADS_PLAY();
        ads.ShowRewardBasedVideo("SdkMgr", callback);
    }
}
