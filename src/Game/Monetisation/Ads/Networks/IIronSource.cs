/// <summary>The ironSource client on the device. Its events come on the main thread, and never inside a call.</summary>
public interface IIronSource
{
    event Action<bool> AvailabilityChanged;

    event Action Opened, Started, Ended, Rewarded, Closed;

    /// <summary>With the reason.</summary>
    event Action<string> ShowFailed;

    bool IsRewardedVideoAvailable { get; }

    void Init(string appKey, IReadOnlyList<string> adUnits, bool tracksNetworkState);

    void ShowRewardedVideo(string placement);

    void SetPaused(bool isPaused);

    void ValidateIntegration();
}
