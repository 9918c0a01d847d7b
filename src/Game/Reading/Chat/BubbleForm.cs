using System.Numerics;
using Hushery.Engine;
using UGUI;
using UI;

/// <summary>
/// Shows a chapter as a chat: each step a bubble at the lower end of a list, with buttons when it offers a choice.
/// The scripts feed the steps, and hear of a tap through a message.
/// </summary>
[HotPatchable]
public partial class BubbleForm : Component
{
    private const float FadeSeconds = 0.6f, ScrollSeconds = 0.5f;
    private const int RoomBelow = 200, RoomForEachOption = 100, RoomAboveOptions = 10;
    private const float TabletScale = 0.7f;

    [Setting(Required = true)] public UIBubbleEvent bubbleEvt = null!;
    [Setting(Required = true)] public ScrollView scrollView = null!;
    [Setting(Required = true)] public UIBubbleList list = null!;

    /// <summary>Middle, left, right.</summary>
    [Setting(Required = true)] public SceneObject[] itemTemplates = [];

    /// <summary>The scene behind the chat.</summary>
    [Setting(Required = true)] public RectTransform PhoneCallBG = null!;

    [Setting] public UIBubbleChoicesBtnGroup? SelectionButtonGroup;

    /// <summary>Shown until the first tap or choice.</summary>
    [Setting] public SceneObject? tapHint;

    private CUIForm? uiform;
    private bool inOpenOrClose, inSelection, isTween;
    private Tween? scrolling;
    private UIBubbleItem? arriving;

    /// <summary>Shows the view, or ends it for good. Ending asks the scripts to save the step, unless that is a choice.</summary>
    public void ShowOrHideView(bool value, Action? callback, int bookid, int chapterId, int dialogid)
    {
        SelectionButtonGroup?.Init(bookid, chapterId, dialogid);
        SelectionButtonGroup?.SceneObject.SetActiveEx(false);
        if (inOpenOrClose)
            return;

        inOpenOrClose = true;
        try
        {
            if (value)
                scrollView.SceneObject.SetActiveEx(true);
            else
                End(bookid, chapterId, dialogid);
            callback?.Invoke();
        }
        finally
        {
            inOpenOrClose = false;
        }
    }

    public void DialogNextStepByDialogID(int bookid, int chapterId, int id)
    {
        if (bookid >= 1 && chapterId >= 1)
            DialogNextStep(FindStep(bookid, chapterId, id));
    }

    public void DialogNextStep(BaseDialogData? cfg)
    {
        if (cfg == null)
            return;

        taps = 0;
        var entry = new UIBubbleData(cfg);
        var options = Math.Min(cfg.selection_num, BaseDialogData.MostOptions);
        list.padding.Bottom = cfg.OffersOptions ? options * RoomForEachOption + RoomAboveOptions : RoomBelow;
        list.AddItem(entry);
        LetArrive(entry.ui!);

        inSelection = cfg.OffersOptions;
        if (!inSelection)
            return;

        tapHint.SetActiveEx(false);
        SelectionButtonGroup?.SceneObject.SetActiveEx(true);
        SelectionButtonGroup?.choicesDialogInit(cfg, 1);
    }

    /// <summary>Asks the scripts for the next step, unless a bubble is arriving or a choice is open.</summary>
    public void OnClick()
    {
        if (inSelection)
            return;

        // Also while a bubble arrives, or every other tap of two quick thumbs would go unseen.
        NotePlace();
        if (isTween)
            return;

        tapHint.SetActiveEx(false);
        EventDispatcher.Dispatch(EventEnum.DialogDisplaySystem_PlayerMakeChoice, null);
    }

    protected override void OnWake()
    {
        uiform = SceneObject.GetInAncestors<CUIForm>();
        UIBubbleFactory.itemTemplates = itemTemplates;
        list.OnItemClick = Zoom;
        scrollView.SceneObject.SetActiveEx(false);
        btnShowImage.Clicked.Add(HideZoom);
        bubbleEvt.onClick.Add(OnClick);
        EventSystem.TouchBegan += OnTouchBegan;
        PhoneCallBG.LocalScale = new Vector3(GameUtility.IpadAspectRatio() ? TabletScale : 1);
    }

    protected override void OnDestroy()
    {
        btnShowImage.Clicked.Remove(HideZoom);
        bubbleEvt.onClick.Remove(OnClick);
        EventSystem.TouchBegan -= OnTouchBegan;
    }

    private static BaseDialogData? FindStep(int book, int chapter, int id)
    {
        if (JsonDTManager.Instance.GetDialogItem(book, chapter, id) is { } line)
            return new(line);

        Log.Error($"Chapter {chapter} of book {book} has no line {id}.");
        return null;
    }

    private void End(int book, int chapter, int id)
    {
        SelectionButtonGroup?.Dispose();
        EventDispatcher.Dispatch(EventEnum.DialogDisplaySystem_PlayerMakeChoice, null);
        EventDispatcher.Dispatch(EventEnum.ChangeBookReadingBgEnable, 1, "");
        if (FindStep(book, chapter, id) is { selection_num: 0 })
            Scripts.Tell("SaveStepRequest", book, chapter, id);
    }

    private void LetArrive(UIBubbleItem bubble)
    {
        // One scroll at a time: an earlier one would let taps through too soon.
        scrolling?.Kill();
        arriving?.isTween = false;

        arriving = bubble;
        isTween = bubble.isTween = true;
        bubble.DOFade(1, FadeSeconds);
        scrolling = Tweens.To(() => scrollView.NormalizedY, y => scrollView.NormalizedY = y, 0f, ScrollSeconds)
            .SetTarget(scrollView)
            .OnComplete(() => isTween = bubble.isTween = false);
    }
}
