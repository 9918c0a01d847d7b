/*
 * Fills one row of a list of daily tasks and runs its collect button. DayActivtyItemInit keeps the
 * task record, draws it and attaches the tap. A tap on a ready task opens a choice: declining the
 * video goes straight to Collect, accepting it gets there only after the server has agreed to the
 * doubling and the ad has called back. Collect asks for the reward, then marks the record, redraws
 * the button, moves the row to the end and announces the stars. DisPoste ends the row's life and
 * removes its tap.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>One daily task with its reward and progress. Collecting it offers twice the reward for watching a video.</summary>
[ScriptVisible]
public class DayActivtyItem : Component
{
    /// <summary>
    /// Values of task_status. ShowButton draws a status outside the first two as COMPLETED too.
    /// </summary>
    private const int Ready = 0, Unfinished = 1, Collected = 2;
    private const int UnfinishedText = 155, CollectedText = 156, RefusedText = 157, TitleText = 218, OfferText = 235;

    [Setting(Required = true)] public Label TopNumberText = null!;
    [Setting(Required = true)] public Label ActivtyNameText = null!;
    [Setting(Required = true)] public Label ActivtyCountText = null!;
    [Setting(Required = true)] public Label StartNumAddText = null!;
    [Setting(Required = true)] public Label ProssText = null!;
    [Setting(Required = true)] public Label CollectText = null!;
    [Setting(Required = true)] public Image TypeImage = null!;
    [Setting(Required = true)] public Image Pross = null!;
    [Setting(Required = true)] public Image CollectButton = null!;

    /// <summary>Of the button's text, on the lit button and on the idle one.</summary>
    [Setting] public Color readyColor, idleColor;

    public taskarr? taskarr { get; private set; }

    /// <summary>The reward: 1 keys, 2 diamonds, 0 both.</summary>
    public int type { get; private set; }

    public SceneObject? RewardEffect { get; private set; }
    public Vector3 keypos { get; private set; }
    public Vector3 dimpos { get; private set; }

    private RectTransform rect => (RectTransform)Transform;

    public void DayActivtyItemInit(taskarr taskar, SceneObject? RewardEffect, Vector3 keypos, Vector3 dimpos)
    {
        (taskarr, this.RewardEffect, this.keypos, this.dimpos) = (taskar, RewardEffect, keypos, dimpos);
        // Removed first, so that a second call on the same row leaves one listener and a tap opens
        // one dialog.
        UIEventListener.RemoveOnClickListener(CollectButton.SceneObject, OfferDouble);
        UIEventListener.AddOnClickListener(CollectButton.SceneObject, OfferDouble);

        // 5 keys with 0 diamonds give 1, and 0 keys with 20 diamonds give 2. Any other mix gives
        // 0, for which no amount or icon is set here.
        type = taskar switch
        {
            { bkey_qty: > 0, diamond_qty: <= 0 } => 1,
            { bkey_qty: <= 0, diamond_qty: > 0 } => 2,
            _ => 0,
        };
        if (type == 1)
            ShowReward(taskar.bkey_qty, "key", "ChargeMoneyForm/icon_3");
        else if (type == 2)
            ShowReward(taskar.diamond_qty, "diamonds", "ChargeMoneyForm/icon_1");

        ShowButton(taskar.task_status);
        ActivtyNameText.Text = taskar.task_name ?? "";
        ActivtyCountText.Text = taskar.remark ?? "";
        StartNumAddText.Text = $"+{taskar.star_qty}";
        ProssText.Text = $"{taskar.finished_times}/{taskar.gold}";
        // The cast keeps the fraction: 1 of 4 fills 0.25, where whole numbers would give 0. A
        // target of zero shows an empty bar instead of dividing by it.
        Pross.FillAmount = taskar.gold == 0 ? 0 : (float)taskar.finished_times / taskar.gold;
    }

    public void DisPoste()
    {
        TypeImage.Sprite = Pross.Sprite = CollectButton.Sprite = null;
        UIEventListener.RemoveOnClickListener(CollectButton.SceneObject, OfferDouble);
        SceneObject.Destroy();
    }

    private void ShowReward(int amount, string word, string picture)
    {
        // The width of the amount with its four blanks is where the icon starts; the four blanks
        // added below keep the word clear of it.
        var toIcon = $"{amount}    ";
        TopNumberText.Text = $"{toIcon}    {word}";
        TypeImage.Sprite = ResourceManager.Instance.GetUISprite(picture);
        TypeImage.RectTransform.AnchoredPosition = new(TextMeasure.PreferredWidth(TopNumberText.Font, TopNumberText.Size, toIcon, markup: false), 0);
    }

    private void ShowButton(int status)
    {
        CollectButton.Sprite = ResourceManager.Instance.GetUISprite(status == Ready ? "Notice/btn_focus" : "Notice/btn_focus1");
        CollectText.Text = status is Ready or Unfinished ? "COLLECT" : "COMPLETED";
        CollectText.Color = status == Ready ? readyColor : idleColor;
    }

    private void OfferDouble(PointerEvent _)
    {
        // Holds the tapped task in a local, so the answers below act on it even if the row is
        // given another meanwhile.
        if (taskarr is not { task_status: Ready } task)
            return;

        UIAlertMgr.Instance.Show(TextOf(TitleText), TextOf(OfferText), AlertType.SureOrCancel, watches =>
        {
            if (watches)
                WatchVideo(task);
            else
                Collect(task);
        }, "Watch AD", "OK", "CANCEL");
    }

    private void WatchVideo(taskarr task) => GameHttpNet.Instance.SetDoubleRewardDayTask(task.id, Replies.Any((head, _) =>
    {
        // Collect sends the same request with or without a video, so the doubling rests on this
        // earlier one. Codes without a text of their own become 0 and show nothing.
        if (head.code == Replies.Success)
            SdkMgr.Instance.ShowAds(_ => Collect(task));
        else if (head.code switch { 202 => UnfinishedText, 203 => CollectedText, 208 => RefusedText, _ => 0 } is > 0 and var reason)
            UITipsMgr.Open()?.PopupTips(TextOf(reason), false, 0);
    }));

    private void Collect(taskarr task) => GameHttpNet.Instance.Achievetaskprice(task.id, Replies.OnSuccess<Achievetaskprice>(reply =>
    {
        // Stored even when the row is gone or shows another task; what follows touches the row.
        UserDataManager.Instance.Achievetaskprice = reply;
        // The server answers a repeated request as it did the first; the stars count once.
        if (!this.Exists() || task != taskarr || task.task_status == Collected)
            return;

        // Written into the record, so a second reply stops at the check above.
        ShowButton(task.task_status = Collected);
        rect.MoveToLast();
        EventDispatcher.Dispatch(EventEnum.DayActivtyItemReviec, task.star_qty, null);
    }));

    private static string TextOf(int id) => GameDataMgr.Instance.table.GetLocalizationById(id);
}
