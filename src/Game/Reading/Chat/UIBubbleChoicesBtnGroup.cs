/*
 * Builds the buttons of a chat choice and passes a tap on to the scripts. Init comes first: it
 * copies hidden buttons from a template and ties their clicks. For a step with options,
 * choicesDialogInit then fills the first buttons, starts their tween and works out whether
 * anything is left to pay. OnButtonClick sends the ids, the price and that answer as those calls
 * left them. Dispose destroys the buttons and empties the list, so a later choice needs Init
 * again.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>The buttons of a choice. A tap goes to the scripts, which save the step; the server charges the price.</summary>
[HotPatchable, RequiresRect]
public class UIBubbleChoicesBtnGroup : Component
{
    /// <summary>
    /// Cells are 98 high, so a spacing of -100 sets rows 98 - 100 = -2 apart, nearly on top of one
    /// another; they end 98 + 3 = 101 apart. The fade takes 0.6 * 0.8 = 0.48 seconds and is over
    /// before the spread.
    /// </summary>
    private const float ArrivalSeconds = 0.6f, FadingShare = 0.8f, StartSpacing = -100;

    private static readonly Vector2 m_vCellSize = new(590, 98), m_vSpacing = new(0, 3);

    /// <summary>For scripts.</summary>
    [Setting] public SceneObject? ContentGroup;

    public int bookid, chapterid, dialogid;

    private readonly List<UIBubbleSelectionItem> m_uiObjectList = [];
    private BaseDialogData? mDialogData;
    private bool mNeedPay;

    private GridGroup Grid => MyUtils.AddMissingComponent<GridGroup>(SceneObject);

    private Group Fader => MyUtils.AddMissingComponent<Group>(SceneObject);

    /// <summary>Every call adds four hidden buttons.</summary>
    public void Init(int bookid, int chapterid, int dialogid)
    {
        if (ABSystem.ui.GetSceneObject(AbTag.DialogDisplay, UIFormName.UIBubbleSelectionItem) is { } template)
            for (var i = 0; i < BaseDialogData.MostOptions; i++)
                m_uiObjectList.Add(MakeButton(template, i));

        var grid = Grid;
        (grid.CellSize, grid.Spacing, grid.StartCorner, grid.StartAxis) = (m_vCellSize, m_vSpacing, GridCorner.UpperLeft, GridAxis.Horizontal);
        (this.bookid, this.chapterid, this.dialogid) = (bookid, chapterid, dialogid);
        AddOnClickListener();
    }

    /// <summary>Offers a step's options. Only a script's replacement has a use for <paramref name="vLeft"/>.</summary>
    public void choicesDialogInit(BaseDialogData dialogData, int vLeft)
    {
        mDialogData = dialogData;
        // Has to come before the details and the check for payment, which both read dialogid. A
        // step without a positive id keeps the one from Init.
        if (dialogData.dialogID > 0)
            dialogid = dialogData.dialogID;
        ChangeDialogDetails(dialogData.selection_num, dialogData.GetSelectionsText(), dialogData.GetSelectionsCost(), dialogData.GetSelectionsHiddenEgg());
        ButtonGroupTween(-390, ArrivalSeconds);

        // Costs of 0 and 15 with the second option not owned give true. User data counts options
        // from 1, hence i + 1. The answer holds for the whole choice, so a tap on the free option
        // sends true as well.
        mNeedPay = dialogData.GetSelectionsCost().Take(dialogData.selection_num).Where((cost, i) => cost > 0 && !IsOwned(i + 1)).Any();
        if (mNeedPay)
            EventDispatcher.Dispatch(EventEnum.ResidentMoneyInfo, 1, "");
    }

    /// <summary>Fills the first buttons, four at most, and hides the others.</summary>
    public void ChangeDialogDetails(int count, string?[] texts, int[] costs, int[] hiddenEggs)
    {
        for (var i = 0; i < m_uiObjectList.Count; i++)
        {
            // A count of 6 fills four buttons, and the arrays need an entry for each one filled.
            // Buttons of a further Init stay hidden.
            var isOffered = i < Math.Min(count, BaseDialogData.MostOptions);
            if (isOffered)
                m_uiObjectList[i].Init(texts[i], costs[i], hiddenEggs[i], i, dialogid);
            m_uiObjectList[i].SceneObject.SetActiveEx(isOffered);
        }
    }

    /// <summary>The buttons fade in and spread. Only a script's replacement has a use for the position.</summary>
    public void ButtonGroupTween(float anchoredPosition_y, float duration)
    {
        var (grid, fader) = (Grid, Fader);
        // Both tweens below carry this group, one as id and one as target, so a new choice stops
        // the last one's before the start values are set.
        Tweens.Kill(this);
        (fader.Alpha, grid.Spacing) = (0, m_vSpacing with { Y = StartSpacing });
        fader.TweenAlpha(1, duration * FadingShare).SetEase(Ease.Flash).SetId(this);
        Tweens.To(() => grid.Spacing, spacing => grid.Spacing = spacing, m_vSpacing, duration).SetEase(Ease.Flash).SetTarget(this);
    }

    public void AddOnClickListener()
    {
        foreach (var button in m_uiObjectList)
        {
            // Buttons of an earlier Init listen already.
            UIEventListener.RemoveOnClickListener(button.SceneObject, OnButtonClick);
            UIEventListener.AddOnClickListener(button.SceneObject, OnButtonClick);
        }
    }

    /// <summary>Also destroys the buttons.</summary>
    public void RemoveOnClickListener()
    {
        foreach (var button in m_uiObjectList)
        {
            button.Dispose();
            UIEventListener.RemoveOnClickListener(button.SceneObject, OnButtonClick);
            button.SceneObject.Destroy();
        }

        m_uiObjectList.Clear();
    }

    public void Dispose() => RemoveOnClickListener();

    /// <summary>There to be replaced.</summary>
    public void CostEnter(int IsPayOption, int index) { }

    private UIBubbleSelectionItem MakeButton(SceneObject template, int index)
    {
        var button = SceneObject.Copy(template, Transform);
        button.Name = $"{template.Name}_{index}";
        MyUtils.ResetRectTransform((RectTransform)button.Transform);
        button.SetActiveEx(false);
        return button.Get<UIBubbleSelectionItem>()!;
    }

    private bool IsOwned(int option) =>
        UserDataManager.Instance.CheckDialogOptionHadCostNew(bookid, dialogid, option) || UserDataManager.Instance.CheckBookHasBuy(bookid);

    private void OnButtonClick(PointerEvent e)
    {
        // Index counts from 0 and picks the price below; without a step or a button under the
        // pointer there is nothing to send.
        if (mDialogData == null || e.Entered?.Get<UIBubbleSelectionItem>() is not { Index: var index })
            return;

        AudioManager.Instance.PlayTones(AudioTones.RewardWin);
        Scripts.Tell("SaveStepRequest1", bookid, chapterid, dialogid, mDialogData.GetSelectionsCost()[index], index, mNeedPay, SceneObject);
    }
}
