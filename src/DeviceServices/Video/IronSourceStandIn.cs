/*
 * Maps the network's calls and events onto the test video. A show takes the event handlers as they
 * are when it is asked for, so one attached later hears nothing of that show.
 */
using Hushery.Engine;

namespace Hushery.DeviceServices;

internal sealed class IronSourceStandIn(TestVideo video) : IIronSource
{
    public event Action<bool>? AvailabilityChanged;

    public event Action? Opened, Started, Ended, Rewarded, Closed;

    public event Action<string>? ShowFailed;

    public bool IsRewardedVideoAvailable => video.IsAvailable;

    /// <summary>
    /// The event is raised only in answer to Init. When a show takes the video or the next one is
    /// ready, only IsRewardedVideoAvailable tells.
    /// </summary>
    public void Init(string appKey, IReadOnlyList<string> adUnits, bool tracksNetworkState) => video.Load(isAvailable => AvailabilityChanged?.Invoke(isAvailable));

    public void ShowRewardedVideo(string placement) =>
        video.Show(new() { Opened = Opened, Started = Started, Ended = Ended, Rewarded = Rewarded, Closed = Closed, ShowFailed = ShowFailed });

    // The video's clock stands by itself while the window is minimised.
    public void SetPaused(bool isPaused) { }

    public void ValidateIntegration() => Log.Info("The test video stands in for ironSource.");
}
