/*
 * Shows a maintenance text and the time left as seven single digits. SetData stops any earlier
 * countdown, reads the seconds and starts a repeating timer, whose ticks call CountDown to redraw
 * the digits. At zero the timer is removed and the tip takes the place of the clock; closing the
 * panel removes the timer too. The refresh button works apart from this and dispatches an event to
 * ask for the configuration again.
 */
using System.Globalization;
using Hushery.Engine;

/// <summary>Counts down the seconds of the maintenance.</summary>
public class MaintenancePanel : LaunchPanel
{
    private const int SecondsBetweenRefreshes = 4;

    /// <summary>Hundreds of hours have a digit of their own.</summary>
    private const int HundredHours = 360000;

    [Child(nameof(ContentText))] private Label ContentText = null!;
    [Child(nameof(Timer))] private SceneObject Timer = null!;
    [Child(nameof(TipText))] private SceneObject TipText = null!;
    [Child(nameof(img7))] private SceneObject img7 = null!;
    [Child("Timetext{0}", Count = 7)] private Label[] digits = null!;
    [Child(nameof(BtnFackbook))] private Button BtnFackbook = null!;
    [Child(nameof(BtnRefresh))] private Button BtnRefresh = null!;
    private Countdown laveTime;
    private int TimeSequence;
    /// <summary>
    /// Null until the first refresh. Any comparison with null is false, so the first press passes
    /// the check in Refresh.
    /// </summary>
    private long? refreshedAt;

    protected override void OnWake()
    {
        base.OnWake();
        BtnFackbook.Clicked.Add(static () => Device.OpenAddress(AppSettings.Current.App.SocialPage));
        BtnRefresh.Clicked.Add(Refresh);
    }

    public void SetData(string? content, string time)
    {
        StopCountdown();
        ShowTimer(true);
        ShowText(content);
        // The time must be a whole number that fits an int; int.Parse throws on anything else,
        // empty text included.
        laveTime.Seconds = int.Parse(time, CultureInfo.InvariantCulture);
        img7.ActiveSelf = laveTime.Seconds >= HundredHours;
        if (laveTime.Seconds == 0)
            return;
        TimeSequence = CTimerManager.Instance.AddTimer(Countdown.TickMilliseconds, 0, _ => CountDown());
        // Draws at once instead of after the first tick. TimeSequence is already set by then, so
        // CountDown could stop the timer.
        CountDown();
    }

    /// <summary>The maintenance was moved. A countdown that has ended stays so.</summary>
    public void UpdateMaintinTime(int time)
    {
        laveTime.Seconds = laveTime.Seconds == 0 ? 0 : time;
        ShowText(UserDataManager.Instance.appconfinfo.messagesInfo?.content?.maintain);
    }

    public override void onClose()
    {
        base.onClose();
        StopCountdown();
    }

    private void CountDown()
    {
        var left = laveTime.Seconds;
        if (left == 0)
        {
            StopCountdown();
            ShowTimer(false);
            return;
        }

        int hours = left / 3600, minutes = left / 60 % 60, seconds = left % 60;
        // Lowest digit first, in the order of the labels. 363725 seconds are 101:02:05 and give 5,
        // 0, 2, 0, 1, 0, 1; the last value comes from 363725 / 360000.
        ReadOnlySpan<int> values =
            [seconds % 10, seconds / 10, minutes % 10, minutes / 10, hours % 10, hours % 100 / 10, left / HundredHours];
        for (var i = 0; i < digits.Length; i++)
            digits[i].Text = values[i].ToString(CultureInfo.InvariantCulture);
    }

    private void StopCountdown() => CTimerManager.Instance.RemoveTimerSafely(ref TimeSequence);

    private void ShowTimer(bool isOn)
    {
        Timer.ActiveSelf = isOn;
        TipText.ActiveSelf = !isOn;
    }

    private void ShowText(string? format)
    {
        var update = UserDataManager.Instance.appconfinfo.updateInfo;
        try
        {
            // The text may use {0} for the start, {1} for the end and {2} for the item number.
            // Missing values print as nothing, and a higher index lands in the catch below like a
            // stray brace.
            ContentText.Text = string.Format(
                CultureInfo.InvariantCulture, format ?? "", update?.maintainInfo?.startAt, update?.maintainInfo?.endAt, update?.maintainItemNum);
        }
        catch (FormatException)
        {
            // The text comes from outside: with a stray brace it is still worth reading.
            ContentText.Text = format;
        }
    }

    private void Refresh()
    {
        var now = Time.BootMilliseconds;
        // Whole seconds are compared: 4999 ms count as 4 and are refused, 5000 ms pass.
        if ((now - refreshedAt) / 1000 <= SecondsBetweenRefreshes)
            return;

        Dispatcher.dispatchEvent(EventEnum.AgainGetAppConf);
        refreshedAt = now;
    }
}
