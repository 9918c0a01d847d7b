/*
 * Opening the popup binds its children and wires the mask to Close and the button to Claim. Claim
 * asks the game server for the bonus and gives TakeReply what it captured at the tap: the Paid
 * event and whether the popup has closed since. A success updates the player's data and raises
 * that event in either case, while sound, tip and closing are left out once the popup has closed.
 * SetData has to run before the tap, because Claim reads both ids then.
 */
using Hushery.Engine;
using UGUI;

/// <summary>Claims the bonus of a finished chapter.</summary>
[ScriptVisible]
public class ADSReward : BaseUIForm
{
    private readonly Taps taps = new();

    [Child("UIMask")] private SceneObject UIMask = null!;
    [Child("Bg/CollectButton")] private SceneObject CollectButton = null!;
    [Child("Bg/RecompensasButton")] public SceneObject RecompensasButton = null!;

    private int bookID, chapterID, closings;

    /// <summary>Raised with the diamonds of each bonus that is paid since the popup opened, even if it has closed again.</summary>
    public Event<int> Paid { get; private set; } = new();

    public void SetData(int m_curBookID, int m_curChapterID) => (bookID, chapterID) = (m_curBookID, m_curChapterID);

    public override void OnOpen()
    {
        base.OnOpen();
        // Each opening starts without the listeners of the last one, while a claim still under way
        // raises the event it captured.
        Paid = new();
        Children.Find(this);
        taps.Add(UIMask, Close);
        taps.Add(CollectButton, Claim);
    }

    public override void OnClose()
    {
        base.OnClose();
        taps.Clear();
        closings++;
    }

    private static void Close() => CUIManager.Instance.CloseForm(UIFormName.ADSReward);

    private static string Explain(JsonObject refusal) => refusal.code switch
    {
        202 or 203 or 204 => "You've reached the limit for today!",
        206 => "Reward already collected before.",
        205 or 207 => "Chapter not completed, you can't collect the rewards.",
        _ => refusal.msg,
    };

    private void Claim()
    {
        // Captured before the request: a tap at 0 closings whose reply finds 1 counts as closed,
        // even if the popup is open again.
        var (before, paid) = (closings, Paid);
        GameHttpNet.Instance.GetChapterAdsReward(bookID, chapterID, Replies.Any((head, text) => TakeReply(head, text, paid, hasClosed: closings != before)));
    }

    private static void TakeReply(JsonObject head, string text, Event<int> paid, bool hasClosed)
    {
        var isPaid = head.code == Replies.Success;
        if (isPaid)
        {
            var user = UserDataManager.Instance;
            // Has to be read ahead of the assignment below: 120 before and 150 after raises Paid
            // with 30.
            var before = user.UserData.DiamondNum;
            user.adsRewardResultInfo = Replies.Read<GetAdsRewardResultInfo>(text);
            paid.Invoke(user.UserData.DiamondNum - before);
        }
        // The reply to a second tap may find this popup gone, and another in its place.
        if (hasClosed)
            return;

        AudioManager.Instance.PlayTones(isPaid ? AudioTones.RewardWin : AudioTones.LoseFail);
        if (isPaid)
            Close();
        else
            UITipsMgr.Open()?.PopupTips(Explain(head), false, 0);
    }
}
