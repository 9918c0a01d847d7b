/// <summary>The Google Mobile Ads client on the device. It answers on the main thread, and never inside a call.</summary>
public interface IGoogleMobileAds
{
    void Initialize(Action ended);

    IGoogleRewardedAd CreateRewardedAd(string adUnitId);
}
