/*
 * Runs the shop window from opening to closing and scrolls it to the goods it was opened for.
 * OnOpen resets the state and creates an empty cell list; SetFormStyle has to follow it, since
 * OnOpen would overwrite its values, and starts the loading that fills the list. OnClose disposes
 * of the cells and sets the list to null, by which replies that arrive late know that the form is
 * closed.
 */
using Hushery.Engine;
using UGUI;

/// <summary>The shop: the free award and the diamond packs, above the key packs. Scripts open it and then call <see cref="SetFormStyle"/>.</summary>
[ScriptVisible]
public partial class ChargeMoneyForm : BaseUIForm
{
    private const int ShopPanel = 6, FromTopUpTip = 1;
    private const float ScrollSeconds = 0.5f, SafeAreaOverlap = 10;
    private const string CloseTopBar = "logic.UIMgr:Close(logic.uiid.UIMainTopForm);";
    /// <summary>
    /// The flag is lowered before the next window is shown, so one request shows one window.
    /// </summary>
    private const string ShowNextWindow =
        "if GameController.WindowConfig.NeedShowNextWindow then\r\n            GameController.WindowConfig.NeedShowNextWindow = false\r\n"
        + "            GameController.WindowConfig:ShowNextWindow()\r\n        end";

    /// <summary>
    /// May be unassigned; BuildLists then makes no cells.
    /// </summary>
    [Setting] public RectTransform? frameTrans;

    [Child("Frame/ScrollView")] public ScrollView ScrollView = null!;
    [Child("Frame/ScrollView/Viewport/Content/DiamanList")] public SceneObject DiamanList = null!;
    [Child("Frame/ScrollView/Viewport/Content/KeyList")] public SceneObject KeyList = null!;
    [Child("Frame/LiveSupBg")] public SceneObject LiveSupportGo = null!;

    private readonly Taps taps = new();
    /// <summary>
    /// Raised by SetFormStyle and lowered by the next completed BuildLists, which scrolls once
    /// more.
    /// </summary>
    private bool scrollsAfterBuild;

    /// <summary>What the shop was opened for: 1 keys, 2 diamonds.</summary>
    public int mMoneyType { get; private set; }
    public int mOpenFrom { get; private set; }
    public bool isPlayGameClose { get; private set; }

    /// <summary>Null while the form is closed.</summary>
    public List<ShopCell>? ChargeMoneyItemScripteList { get; private set; }

    /// <summary>
    /// The list tells open from closed, and Exists covers a form that was destroyed.
    /// </summary>
    private bool IsOpen => ChargeMoneyItemScripteList != null && this.Exists();

    public override void OnOpen()
    {
        base.OnOpen();
        GameDataMgr.Instance.PauseAutoPlay();
        // Lowers the top edge by the top height less the overlap: with a TopHight of 90 the offset
        // is 10 - 90 = -80.
        if (ResolutionAdapter.androidisSafeArea)
            ((RectTransform)ScrollView.Transform).OffsetMax = new(0, SafeAreaOverlap - UserDataManager.Instance.TopHight);
        taps.Add(LiveSupportGo, () => TrelvanSDKManager.Instance.OpenMurlo());
        (mMoneyType, mOpenFrom, ChargeMoneyItemScripteList) = (Storefront.Keys, 0, []);
        Storefront.RequireProducts();
        GamePointManager.Instance.SetTargetPanel(ShopPanel);
    }

    public override void OnClose()
    {
        base.OnClose();
        GameDataMgr.Instance.ResumeAutoPlay();
        // OnOpen adds the tap again, so it must not outlast this opening.
        taps.Clear();
        // A scroll still running would go on moving the view of a closed form.
        Tweens.Kill(ScrollView);
        if (mOpenFrom == FromTopUpTip)
            CUIManager.Instance.CloseForm(UIFormName.ChargeTipsForm);
        // Disposal needs the list, so it comes before the list is dropped.
        ChargeMoneyItemScripteList?.ForEach(cell => cell.Disposal());
        ChargeMoneyItemScripteList = null;
        EventDispatcher.Dispatch(EventEnum.TopMainFT, null);
        LuaManager.Instance?.Execute(ShowNextWindow);
    }

    /// <summary>Scrolls to the keys (1) or the diamonds (2), and loads the lists.</summary>
    public void SetFormStyle(int vMonetyType, int vOpenFrom)
    {
        (mMoneyType, mOpenFrom, scrollsAfterBuild) = (vMonetyType, vOpenFrom, true);
        // Scrolls at once with what is there, without waiting for the replies; BuildLists repeats
        // it when the real cells have set the length.
        ScrollToGoods();
        LoadAwardStatus();
    }

    /// <summary>Closes the shop.</summary>
    /// <param name="isplayGameClose">Closes the top bar too.</param>
    public void DisplayImageParentScaleChange(bool isplayGameClose)
    {
        isPlayGameClose = isplayGameClose;
        if (isplayGameClose)
            LuaManager.Instance?.Execute(CloseTopBar);
        CUIManager.Instance.CloseForm(UIFormName.ChargeMoneyForm);
    }

    protected override void OnWake()
    {
        base.OnWake();
        // Has to run before OnOpen, which uses ScrollView and LiveSupportGo.
        Children.Find(this);
    }

    private void ScrollToGoods()
    {
        // Any other kind of goods leaves the view where it is.
        if (mMoneyType is not (Storefront.Keys or Storefront.Diamonds))
            return;

        // Two scrolls at once would pull the position both ways. SetTarget below ties the new one
        // to ScrollView, which is how this call and OnClose find it.
        Tweens.Kill(ScrollView);
        // 1 is the top, where the diamonds are, and 0 the bottom, with the keys.
        Tweens.To(() => ScrollView.NormalizedY, y => ScrollView.NormalizedY = y, mMoneyType == Storefront.Diamonds ? 1f : 0f, ScrollSeconds)
            .SetTarget(ScrollView);
    }
}
