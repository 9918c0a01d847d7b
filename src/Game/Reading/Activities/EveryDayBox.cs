/*
 * Draws one reward chest on a star bar and lets the player open it. EveryDayBoxInit comes first:
 * it takes the chest's number, its star threshold and the lists of reached and opened chests, and
 * picks the pictures that later redraws use. ReviecDayActivtyInit then follows the star count, and
 * lists and announces a chest that has just been reached. Open asks the server for the prize and,
 * on success, lists the chest as opened, redraws it and raises Opened.
 */
using Hushery.Engine;

/// <summary>One chest on the daily star bar: out of reach, reached, or opened. A tap opens one that is reached.</summary>
[ScriptVisible]
public class EveryDayBox : Component
{
    [Setting(Required = true)] public Image BoxImage = null!;
    [Setting(Required = true)] public Image StarImage = null!;
    [Setting(Required = true)] public Image FxBoxImage1 = null!;
    [Setting(Required = true)] public Image FxBoxImage2 = null!;
    [Setting(Required = true)] public SceneObject FxBoxImage = null!;
    [Setting(Required = true)] public SceneObject FxBoxBg = null!;
    [Setting(Required = true)] public SceneObject BoxOpenFX = null!;
    [Setting(Required = true)] public SceneObject OpenedMark = null!;
    [Setting(Required = true)] public Slider BoxSlider = null!;
    [Setting(Required = true)] public Label StarText = null!;
    [Setting(Required = true)] public Label keyText = null!;
    [Setting(Required = true)] public Label diamText = null!;

    private int needStar;
    private Sprite? BoxImageOn, BoxImageOff;

    // The lists of the player's task reply, which all chests share.
    private List<int> boxarr = [], open_boxarr = [];

    /// <summary>Counted from 1.</summary>
    public int Number { get; private set; }

    /// <summary>Raised when the chest has paid.</summary>
    public Event Opened { get; } = new();

    private bool IsOpened => open_boxarr.Contains(Number);

    /// <summary>Reads the last chest list and task reply of <see cref="UserDataManager"/>.</summary>
    public void EveryDayBoxInit(int Number, int nowStar, int needStar, int AllStar)
    {
        (this.Number, this.needStar) = (Number, needStar);
        // A missing list is created in the reply itself, so that chests set up later find the same
        // one. With no reply at all, the chest works on lists of its own.
        var day = UserDataManager.Instance.Getusertask?.data ?? new();
        (boxarr, open_boxarr) = (day.boxarr ??= [], day.open_boxarr ??= []);
        UIEventListener.RemoveOnClickListener(BoxImage.SceneObject, Open);
        UIEventListener.AddOnClickListener(BoxImage.SceneObject, Open);

        // Marks where the threshold lies, not how far the player is: 30 of 120 gives 0.25.
        BoxSlider.Value = AllStar == 0 ? 0 : (float)needStar / AllStar;
        StarText.Text = $"{needStar}";
        // Chest 1 is at index 0. A number beyond the list gives null, which leaves both amounts
        // blank and hidden.
        var content = UserDataManager.Instance.Getboxlist?.data?.boxarr?.ElementAtOrDefault(Number - 1);
        ShowAmount(diamText, content?.diamond_qty, "Diamonds");
        ShowAmount(keyText, content?.bkey_qty, "Key");

        // Chest 1 uses icon1 and icon4, chest 2 icon2 and icon5, and all others icon3 and icon6.
        var rank = Number is 1 or 2 ? Number : 3;
        (BoxImageOn, BoxImageOff) = (Picture($"icon{rank}"), Picture($"icon{rank + 3}"));
        Show(isReached: boxarr.Contains(Number));
    }

    /// <summary>Follows a change of the player's stars.</summary>
    /// <param name="num">The chest's place, from 0.</param>
    /// <param name="HadStart">The stars that the player has now.</param>
    public void ReviecDayActivtyInit(int num, int HadStart)
    {
        var isReached = HadStart >= needStar;
        Show(isReached);
        // Announces a chest once: with a threshold of 30, a rise to 35 stars lists it, and a later
        // call with 40 finds it there and returns.
        if (!isReached || IsOpened || boxarr.Contains(num + 1))
            return;

        boxarr.Add(num + 1);
        EventDispatcher.Dispatch(EventEnum.receiveButtonImageChange, 1, null);
    }

    /// <summary>
    /// Takes away the inviting look whatever the lists say; the star and the opened mark stay as
    /// they are.
    /// </summary>
    public void AllBoxRevice() => ShowChest(isInviting: false);

    private void Open(PointerEvent _)
    {
        if (!boxarr.Contains(Number) || IsOpened)
            return;

        GameHttpNet.Instance.Achieveboxprice(Number, Replies.OnSuccess<Achievetaskprice>(reply =>
        {
            UserDataManager.Instance.Achievetaskprice = reply;
            // Two taps before the first reply send two requests; the second reply stops here, so
            // Opened is raised once.
            if (!this.Exists() || IsOpened)
                return;

            open_boxarr.Add(Number);
            Show(isReached: true);
            Opened.Invoke();
        }));
    }

    private void Show(bool isReached)
    {
        ShowChest(isReached && !IsOpened);
        StarImage.Sprite = Picture(isReached ? "bg_smg" : "bg_smg3");
        OpenedMark.ActiveSelf = isReached && IsOpened;
    }

    private void ShowChest(bool isInviting)
    {
        BoxImage.Sprite = isInviting ? BoxImageOn : BoxImageOff;
        FxBoxImage1.Sprite = FxBoxImage2.Sprite = BoxImageOn;
        FxBoxImage.ActiveSelf = FxBoxBg.ActiveSelf = BoxOpenFX.ActiveSelf = isInviting;
    }

    private static void ShowAmount(Label label, int? amount, string unit)
    {
        label.Text = amount == null ? "" : $"{amount} {unit}";
        // A comparison with null is false, so a missing amount is hidden like a zero.
        label.SceneObject.ActiveSelf = amount > 0;
    }

    private static Sprite? Picture(string name) => ResourceManager.Instance.GetUISprite("Notice/" + name);
}
