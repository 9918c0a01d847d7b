using Hushery.Engine;

/// <summary>Shows the rewarded videos of ironSource. It grants nothing: the caller claims the reward from the game server.</summary>
[ScriptVisible]
public class IronSourceAds : Component
{
    private RewardedShows shows = null!;

    static IronSourceAds() => ProcessState.Register(() => (Instance, Platform) = (null!, null));

    /// <summary>Null before the first scene.</summary>
    public static IronSourceAds Instance { get; private set; } = null!;

    /// <summary>Set it before the component wakes. Without one there is never a video.</summary>
    public static IIronSource? Platform { get; set; }

    /// <summary>What the network said last.</summary>
    public bool rewardedVideoAvailability { get; private set; }

    /// <inheritdoc cref="RewardedShows.IsShowing"/>
    public bool IsShowing => shows.IsShowing;

    private static string APP_KEY => AppSettings.Current.Marketing.IronSourceAppKey;

    /// <param name="vCallBack">Runs when the reward is earned. A refusal and a skipped video tell the caller nothing.</param>
    public void ShowRewardedAd(string? _AdsType, Action? vCallBack)
    {
        shows.Request(_AdsType, vCallBack);
        rewardedVideoAvailability = Platform is { IsRewardedVideoAvailable: true };
        Log.Info("rewardedVideoAvailability:" + rewardedVideoAvailability);
        shows.Show(rewardedVideoAvailability, placement => Platform!.ShowRewardedVideo(placement));
    }

    public void Test1() => Platform?.ValidateIntegration();

    protected override void OnWake()
    {
        SceneObject.Keep();
        Instance = this;
        shows = new RewardedShows();
        if (Platform is not { } network)
            return;

        network.Init(APP_KEY, ["rewardedvideo"], tracksNetworkState: true);
        network.AvailabilityChanged += isAvailable => shows.Filled(rewardedVideoAvailability = isAvailable);
        network.Opened += shows.Opened;
        network.Rewarded += shows.Rewarded;
        network.Closed += shows.Closed;
        network.ShowFailed += reason =>
        {
            shows.ShowFailed();
            Log.Warning(reason);
        };
    }

    protected override void OnPause(bool paused) => Platform?.SetPaused(paused);
}
