/*
 * Hands out rewarded ads that all play the same test video, each good for one successful show.
 * Load asks the video and raises Loaded or FailedToLoad; Show passes the ad's events to the video
 * as callbacks. Attach handlers for opening, closing and failure before Show, which takes them as
 * they are at that moment.
 */
using Hushery.Engine;

namespace Hushery.DeviceServices;

internal sealed class GoogleAdsStandIn(TestVideo video) : IGoogleMobileAds
{
    public void Initialize(Action ended) => MainThread.Post(ended);

    public IGoogleRewardedAd CreateRewardedAd(string adUnitId) => new Ad(video);

    private sealed class Ad(TestVideo video) : IGoogleRewardedAd
    {
        private const int NoFill = 3;

        private bool hasLoaded, wasShown;

        public event Action? Loaded, Opening, Closed;

        public event Action<AdLoadError>? FailedToLoad;

        public event Action<string>? FailedToShow;

        public event Action<string, double>? EarnedReward;

        /// <summary>
        /// Loading reserves nothing: while another ad's show has the video, a loaded ad reads
        /// false, and true again once the next video is ready.
        /// </summary>
        public bool IsLoaded => hasLoaded && !wasShown && video.IsAvailable;

        public void Load() => video.Load(exists =>
        {
            hasLoaded = exists;
            if (exists)
                Loaded?.Invoke();
            else
                FailedToLoad?.Invoke(new("test video", NoFill, TestVideo.NoVideo));
        });

        public void Show(string placement)
        {
            // A show that fails doesn't use the ad up: the wrapper only loads the next one after a close.
            if (IsLoaded)
                wasShown = video.Show(new() { Opened = Opening, Rewarded = () => EarnedReward?.Invoke("bonus", 1), Closed = Closed, ShowFailed = FailedToShow });
            else
                MainThread.Post(() => FailedToShow?.Invoke("The ad is not loaded."));
        }
    }
}
