using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>The rewarded videos of <see cref="SdkMgr.ShowAds"/>: the caller learns whether the video was watched.</summary>
[HotPatchable]
public class CorvaneAdsSdk : AdsSdkBase
{
    private const int ReloadMilliseconds = 5000;

    private Action<bool>? _onRewardBasedViedoComplete;
    private bool isAnswerDue;

    static CorvaneAdsSdk() => ProcessState.Register(() => (Platform, mPlacementId_rewardvideo_all) = (null, null));

    public CorvaneAdsSdk()
    {
        Log.Info("Developer init video....unitid:" + mPlacementId_rewardvideo_all);
        LoadVideo();
    }

    /// <summary>Without one nothing is shown, and a callback waits until somebody calls <see cref="CallRewardBasedVideoEvent"/>.</summary>
    public static ICorvaneNetwork? Platform { get; set; }

    [AllowNull]
    public static string mPlacementId_rewardvideo_all { get => field ?? AppSettings.Current.Marketing.CorvanePlacementId; set; }

    public bool isRewardedVideoAvailable() => Platform is { IsAvailable: true };

    /// <param name="callback">Takes the place of one that still waits. It runs in a later frame.</param>
    public void ShowRewardBasedVideo(string? tag, Action<bool>? callback)
    {
        _onRewardBasedViedoComplete = callback;
        if (Platform is not { } network)
            return;

        // A refusal must not use up the callback while a video plays: its reward would reach nobody.
        if (isAnswerDue)
        {
            RewardedShows.TellOfNoVideo();
            return;
        }

        if (network.IsAvailable)
        {
            network.Show(tag ?? "", Answer);
        }
        else
        {
            RewardedShows.TellOfNoVideo();
            MainThread.Post(() => Answer(false));
        }
        isAnswerDue = true;
    }

    public void CallRewardBasedVideoEvent(bool bSuc)
    {
        LoadVideo();
        var waiting = _onRewardBasedViedoComplete;
        _onRewardBasedViedoComplete = null;
        waiting?.Invoke(bSuc);
    }

    public void onRewardedVideoAdLoaded(string? unitId) { }

    public void onRewardedVideoAdLoadFail(string? unitId, int code, string? message) => CTimerManager.Instance.AddTimer(ReloadMilliseconds, 1, _ => LoadVideo());

    /// <summary>The network loads by itself; scripts may put their own method in its place.</summary>
    public void LoadVideo() { }

    public Dictionary<string, object> addsetting() => [];

    private void Answer(bool isRewarded)
    {
        isAnswerDue = false;
        CallRewardBasedVideoEvent(isRewarded);
    }
}
