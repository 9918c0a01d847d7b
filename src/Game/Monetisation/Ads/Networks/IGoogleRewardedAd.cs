/// <summary>One video of <see cref="IGoogleMobileAds"/>. It is loaded once and shown once.</summary>
public interface IGoogleRewardedAd
{
    event Action Loaded, Opening, Closed;

    event Action<AdLoadError> FailedToLoad;

    /// <summary>With the reason.</summary>
    event Action<string> FailedToShow;

    /// <summary>With the reward's type and amount, as the network knows them.</summary>
    event Action<string, double> EarnedReward;

    bool IsLoaded { get; }

    void Load();

    void Show(string placement);
}
