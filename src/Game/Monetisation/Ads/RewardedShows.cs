using Hushery.Engine;

/// <summary>What the wrappers of both networks do alike: they keep the newest request, report its moments and pass its reward on.</summary>
internal sealed class RewardedShows
{
    private const int ForceCloseMilliseconds = 4000;

    // Both stay as they were when the wrapper was made, also when that was before the login.
    private readonly string Trelvanid = AppsFlyerManager.Instance.Trelvanid;
    private readonly string DeviceId = DeviceIdCreaterHelper.Instance.GetDeviceId(true);

    private string AdsType = "";
    private Action? CallBack;

    // From the call that shows a video to the network's first word about it.
    private bool _lock;

    // Since the last close.
    private bool isReward;

    /// <summary>From the call that shows a video until it has closed or failed.</summary>
    public bool IsShowing { get; private set; }

    public static void TellOfNoVideo(string text = "There's no video to watch yet.\nWait patiently") => UITipsMgr.Open()?.PopupTips(text, false, 0);

    /// <summary>A video that is still on the screen belongs to this request from now on, even when the request is refused.</summary>
    public void Request(string? adsType, Action? callBack) => (AdsType, CallBack) = (adsType ?? "", callBack);

    /// <param name="show">Gets the ad type.</param>
    public void Show(bool isAvailable, Action<string> show)
    {
        if (!isAvailable || _lock)
        {
            TellOfNoVideo();
            Log.Info("ShowRewardedAd 播放视频广告，视频没有加载完毕");
            return;
        }
        try
        {
            show(AdsType);
        }
        catch (Exception e)
        {
            FirebaseAnalytics.RecordCrash(e);
            Log.Exception(e, "Showing a video");
            throw;
        }
        _lock = IsShowing = true;
        Report("prompt");
    }

    public void Filled(bool isFilled) => Report(isFilled ? "fill" : "fill_fail");

    public void Opened()
    {
        _lock = false;
        AppsFlyerManager.Instance.ADS_PLAY();
        Report("impression");
    }

    public void ShowFailed() => _lock = IsShowing = false;

    public void Rewarded()
    {
        (_lock, isReward) = (false, true);
        if (AdsType == "activity")
            LuaManager.Instance?.Execute("GameController.ActivityControl:StartCD();");
        Scripts.Tell("AdsBuriedPoint", AdsType);
        CallBack?.Invoke();
        Report("reward");
    }

    public void Closed()
    {
        _lock = isReward = IsShowing = false;
        Report("close");
        CTimerManager.Instance.AddTimer(ForceCloseMilliseconds, 1, _ =>
        {
            if (!isReward)
                Report("force_close");
        });
    }

    private void Report(string moment)
    {
        if (AdsType != "")
            FirebaseAnalytics.LogEvent(moment, ($"{AdsType}_ad_{moment}", $"Trelvanid:{Trelvanid}DeviceId:{DeviceId}Time:{DateUtil.Now}"));
    }
}
