/*
 * Draws the award from a finish flag and a countdown in seconds, both sent by the server.
 * SetGameInit shows the cached status, and ShowState turns it into looks, CanReceive and, while
 * waiting, a timer. When the timer runs out, Tick fetches a new status. A tap on a claimable card
 * plays a rewarded ad, its completion claims the award, and the reply passes through ShowState
 * again. Replies that come after Release still update the user data but leave the cell alone.
 */
using GameCore.UGUI;
using Hushery.Engine;

/// <summary>The shop's award for watching a video: claimable, counting down, or finished for today.</summary>
[ScriptVisible]
public class ChargeMoneyFreeItemScripte : ShopCell
{
    private const int NoTimer = -1;

    /// <summary>The whole card, which takes the tap.</summary>
    [Setting(Required = true)] public Image bgImage = null!;
    [Setting(Required = true)] public Label ButtonText = null!;
    [Setting(Required = true)] public Label DiamondText = null!;
    [Setting(Required = true)] public Label FinishText = null!;
    [Setting(Required = true)] public Image CollectButton = null!;

    /// <summary>The button's looks, while the award can be claimed and while it can't.</summary>
    [Setting] public Sprite? readySprite, idleSprite;
    [Setting] public Color readyColor, idleColor;

    private Countdown left;

    public int Timecount => left.Seconds;
    public bool CanReceive { get; private set; }
    /// <summary>
    /// The id of the running timer, or NoTimer; StopCountdown relies on it to remove the timer.
    /// </summary>
    public int TimeSequence { get; private set; } = NoTimer;

    public void SetGameInit(int vIndex)
    {
        SlideIn(vIndex);
        OnTap(bgImage.SceneObject.Get<UITweenButton>()!, WatchVideo);
        ShowStatus();
    }

    /// <summary>Does nothing.</summary>
    public void Counter() { }

    protected override void Release()
    {
        // Disposal releases the cell and then destroys it, which releases it again. The base call
        // sets the flag, so the check has to come before it.
        if (IsDisposed)
            return;

        base.Release();
        StopCountdown();
        bgImage.SceneObject.Get<UITweenButton>()?.Clicked.Remove(WatchVideo);
        bgImage.Sprite = null;
    }

    private void ShowStatus()
    {
        // Without a status, or without a first item, the cell keeps what it shows.
        if (UserDataManager.Instance.mallAwardStatus?.data is { item_list: [{ } item, ..] } status)
        {
            ShowItem(item.id, item.num);
            ShowState(status.finish, status.countdown);
        }
    }

    private void ShowItem(int id, int amount)
    {
        DiamondText.Text = $"{amount}";
        Scripts.Tell("ShowItemIconForCS", id, ShowImage, 0.4, 0.5, 0.6, 0.4);
    }

    private void ShowState(int finish, int countdown)
    {
        // The old timer has to go before its id is overwritten below; otherwise nothing could
        // remove it any more.
        StopCountdown();
        var isFinished = finish == 1;
        // With finish 0 and countdown 90 the award can't be claimed: the button reads 00:01:30 and
        // a timer starts. With 0 and 0 it can be claimed, and no timer is needed.
        CanReceive = !isFinished && countdown == 0;
        FinishText.SceneObject.ActiveSelf = isFinished;
        CollectButton.SceneObject.ActiveSelf = !isFinished;
        (CollectButton.Sprite, ButtonText.Color) = CanReceive ? (readySprite, readyColor) : (idleSprite, idleColor);
        ButtonText.Text = countdown > 0 ? Storefront.Clock(countdown) : Storefront.Free;
        if (isFinished || CanReceive)
            return;

        left.Seconds = countdown;
        TimeSequence = CTimerManager.Instance.AddTimer(Countdown.TickMilliseconds, -1, Tick);
    }

    private void Tick(int _)
    {
        if (Timecount > 0)
        {
            ButtonText.Text = Storefront.Clock(Timecount);
            return;
        }

        ButtonText.Text = Storefront.Free;
        // Stopped before the request, so that the next tick doesn't send another. CanReceive stays
        // false until a new status has been shown.
        StopCountdown();
        GameHttpNet.Instance.GetMallAwardStatus(Replies.OnSuccess<MallAwardStatus>(reply =>
        {
            UserDataManager.Instance.mallAwardStatus = reply;
            if (!IsDisposed)
                ShowStatus();
        }));
    }

    private void StopCountdown()
    {
        if (TimeSequence != NoTimer)
            CTimerManager.Instance.RemoveTimer(TimeSequence);
        TimeSequence = NoTimer;
    }

    private void WatchVideo()
    {
        // The tap stays attached in all three states; this check alone keeps it from playing an
        // ad.
        if (CanReceive)
            IronSourceAds.Instance?.ShowRewardedAd("mall", Claim);
    }

    private void Claim()
    {
        GamePointManager.Instance.BuriedPoint(EventEnum.ShopFreeReward);
        GameHttpNet.Instance.ReceiveMallAward(Replies.OnSuccess<MallAward>(TakeAward));
    }

    private void TakeAward(HttpInfoReturn<MallAward> reply)
    {
        UserDataManager.Instance.mallAward = reply;
        if (reply.data is not { } award)
            return;

        if (!IsDisposed)
        {
            if (award.item_list is [{ } item, ..])
                ShowItem(item.id, item.num);
            ShowState(award.finish, award.countdown);
        }
        // Outside the check above, so the scripts get the new totals even when the cell was
        // disposed of during the claim.
        if (award.user_info is { } totals)
            Scripts.Tell("ShowMallAwardForCS", totals.diamond, totals.bkey, totals.leaf, award.item_list);
    }
}
