/*
 * Initialize makes a video, subscribes the handlers and starts loading, and the handlers pass the
 * network's events on to the shared RewardedShows. A failed load drops the video and sets a timer
 * for Retry, which calls Initialize again until the tries are used up. Closing a video also calls
 * Initialize, so that the next one is loading before anybody asks for it.
 */
using Hushery.Engine;

/// <summary>Keeps one rewarded video of Google Mobile Ads loaded, and shows it.</summary>
[ScriptVisible]
public class MyRewardedAd(string adUnitId)
{
    private const int QuickRetries = 6, MostRetries = 11, QuickMilliseconds = 6000, SlowMilliseconds = 300_000;

    private readonly RewardedShows shows = new();

    // Null from a failed load to the next try.
    private IGoogleRewardedAd? mRewardedAd;

    // Since the last load that succeeded.
    private int trycount;

    /// <inheritdoc cref="RewardedShows.IsShowing"/>
    public bool IsShowing => shows.IsShowing;

    public void Initialize() => mRewardedAd = CreateAndLoadRewardedAd(adUnitId);

    /// <inheritdoc cref="IronSourceAds.ShowRewardedAd"/>
    public void ShowRewardedAd(string? _AdsType, Action? vCallBack)
    {
        shows.Request(_AdsType, vCallBack);
        // A video that exists but is still loading goes through Show, which refuses it with its
        // own tip; only a missing one gets the text below.
        if (mRewardedAd is { } ad)
            shows.Show(ad.IsLoaded, ad.Show);
        else
            RewardedShows.TellOfNoVideo("There's no video to watch yet.Wait patiently");
    }

    /// <summary>Null without a network.</summary>
    public IGoogleRewardedAd? CreateAndLoadRewardedAd(string adUnitId)
    {
        Log.Info("adUnitId:" + adUnitId);
        if (GoogleAdmobAds.Platform?.CreateRewardedAd(adUnitId) is not { } ad)
            return null;

        ad.Loaded += OnLoaded;
        ad.FailedToLoad += OnFailedToLoad;
        ad.Opening += OnOpening;
        ad.FailedToShow += OnFailedToShow;
        ad.EarnedReward += OnEarnedReward;
        ad.Closed += OnClosed;
        ad.Load();
        AppsFlyerManager.Instance.ADS_REQUEST();
        return ad;
    }

    private void OnLoaded()
    {
        shows.Filled(true);
        // Gives the next run of failures its full number of tries again.
        trycount = 0;
        Log.Info("HandleRewardedAdLoaded event received");
    }

    private void OnFailedToLoad(AdLoadError error)
    {
        shows.Filled(false);
        Log.Info($"LoadAdsError domain: {error.Domain}  code: {error.Code} GetMessage: {error.Message}  Load error string:{error}   ResponseInfo:{error.Response}");
        mRewardedAd = null;
        // Failures at counts 0 to 5 wait 6 seconds each, those from 6 on wait 5 minutes.
        CTimerManager.Instance.AddTimer(trycount < QuickRetries ? QuickMilliseconds : SlowMilliseconds, 1, _ => Retry());
    }

    private void Retry()
    {
        // Eleven retries run without a success; the timer after the eleventh failure ends here.
        // The video then stays null until Initialize is called from elsewhere, and the count stays
        // at 11 until a load succeeds.
        if (trycount >= MostRetries)
        {
            Log.Info("连着广告加载失败超过10次！！ ");
            return;
        }
        trycount++;
        Initialize();
    }

    private void OnOpening()
    {
        shows.Opened();
        Log.Info("HandleRewardedAdOpening event received 广告位ID： adUnitId:" + adUnitId);
    }

    private void OnFailedToShow(string message)
    {
        shows.ShowFailed();
        Log.Warning("HandleRewardedAdFailedToShow event received with message:" + message);
    }

    private void OnEarnedReward(string type, double amount)
    {
        Log.Info($"HandleUserEarnedReward event received for {amount} {type}");
        shows.Rewarded();
    }

    private void OnClosed()
    {
        // A video can be shown only once, so its successor replaces it here.
        Initialize();
        Log.Info("HandleRewardedAdClosed  event received");
        shows.Closed();
    }
}
