using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

/// <summary>
/// A vertical list on a scroll view. It asks for an item when its index comes near the viewport and recycles those that
/// are far out of it, while the content is as tall as if all were there.
/// </summary>
[HotPatchable, RequiresRect]
public partial class UIBubbleLayout : Component
{
    private readonly Dictionary<int, ItemPool> mItemPoolDict = [];
    private BubbleLayoutInitParam tuning = new() { mSnapFinishThreshold = 0.1f };
    private ItemPositions positions = new(0);
    private RectTransform mViewPortRect = null!;
    private Func<UIBubbleLayout, int, UIBubbleItem?>? mOnGetItemByIndex;
    private bool mListViewInited;

    [Setting] public List<ItemTemplateConfData> ItemTemplateDataList { get; set; } = [];

    /// <summary>Keeps the size of every item, so that the content has its full height. Never on for an endless list.</summary>
    [Setting]
    public bool SupportScrollBar
    {
        get;
        set
        {
            field = value && ItemTotalCount >= 0;
            positions.SetCount(field ? ItemTotalCount : 0);
        }
    } = true;

    /// <summary>Left places every item; bottom is kept free when the list is moved to its end. The rest is not used.</summary>
    [Setting] public Padding padding { get; set => Change(ref field, value); } = new();

    /// <summary>Kept only.</summary>
    [Setting] public TextAlignment childAlignment { get; set => Change(ref field, value); }

    [Setting] public float spacing { get; set => Change(ref field, value); }

    /// <summary>The shown items: a run of indexes without gaps.</summary>
    public List<UIBubbleItem> ItemList { get; } = [];

    /// <summary>Negative for a list that is endless in both directions.</summary>
    public int ItemTotalCount { get; private set; }

    public ScrollView ScrollView { get; private set; } = null!;

    public RectTransform ContainerTrans { get; private set; } = null!;

    /// <summary>Once for each list.</summary>
    /// <param name="onGetItemByIndex">Answers with a filled item from <see cref="NewListViewItem"/>, or with none where the list ends.</param>
    public void InitListView(int itemTotalCount, Func<UIBubbleLayout, int, UIBubbleItem?> onGetItemByIndex, BubbleLayoutInitParam? initParam = null)
    {
        tuning = initParam?.Copy() ?? tuning;
        if (SceneObject.Get<ScrollView>() is not { Content: { } content } view)
        {
            Log.Error($"The list '{SceneObject.Path}' can't be initialised: no scroll view with a content was found on it.");
            return;
        }

        (ScrollView, ContainerTrans, mViewPortRect) = (view, content, view.Viewport ?? (RectTransform)Transform);
        ReportMistakes();
        positions = new ItemPositions(tuning.mItemDefaultWithPaddingSize);
        PrepareScrollView();
        RecycleAllItem();
        for (var i = 0; i < ItemTemplateDataList.Count; i++)
            MakePool(i);

        mOnGetItemByIndex = onGetItemByIndex;
        mListViewInited = true;
        ResetListView(true);
        TakeCount(itemTotalCount);
        mCurReadyMinItemIndex = mCurReadyMaxItemIndex = 0;
        UpdateContentSize();
    }

    /// <summary>Unless <paramref name="resetPos"/> is set, the view stays where it is as far as the items allow.</summary>
    public void SetListItemCount(int itemCount, bool resetPos = true)
    {
        if (itemCount == ItemTotalCount)
            return;

        TakeCount(itemCount);
        if (itemCount == 0)
        {
            mCurReadyMinItemIndex = mCurReadyMaxItemIndex = 0;
            RecycleAllItem();
            ClearAllTmpRecycledItem();
            UpdateContentSize();
            return;
        }

        mCurReadyMaxItemIndex = Math.Min(mCurReadyMaxItemIndex, itemCount - 1);
        if (resetPos || ItemList.Count == 0)
            MovePanelToItemIndex(0, 0);
        else if (itemCount - 1 < ItemList[^1].ItemIndex)
            MovePanelToItemIndex(itemCount - 1, 0);
        else
            Rearrange();
    }

    public void ResetListView(bool resetPos = true)
    {
        if (resetPos)
            SetContentPos(Vector3.Zero);
        ForceSnapUpdateCheck();
    }

    /// <summary>Does nothing. It is called when a layout value changes, for scripts to replace.</summary>
    public void SetDirty() { }

    protected override void OnUpdate()
    {
        if (!mListViewInited)
            return;

        RestoreDragVelocity();
        positions.UpdateLazily();
        UpdateSnapMove(immediate: false, forceSendEvent: false);
        FillView();
        mLastFrameContainerPos = ContainerTrans.AnchoredPosition;
    }

    private static void HangFromTop(RectTransform rect)
    {
        var height = rect.Size.Y;
        rect.AnchorMin = rect.AnchorMin with { Y = 1 };
        rect.AnchorMax = rect.AnchorMax with { Y = 1 };
        rect.Pivot = rect.Pivot with { Y = 1 };
        rect.SetSize(1, height);
    }

    private void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted))
            return;

        value = wanted;
        SetDirty();
    }

    private void TakeCount(int count)
    {
        ClearSnapData();
        ForceSnapUpdateCheck();
        ItemTotalCount = count;
        SupportScrollBar &= count >= 0;
        mNeedCheckNextMinItem = mNeedCheckNextMaxItem = count != 0;
    }

    private void ReportMistakes()
    {
        if (tuning.mDistanceForRecycle0 <= tuning.mDistanceForNew0)
            Log.Error("mDistanceForRecycle0 should be bigger than mDistanceForNew0");
        if (tuning.mDistanceForRecycle1 <= tuning.mDistanceForNew1)
            Log.Error("mDistanceForRecycle1 should be bigger than mDistanceForNew1");
        if (ScrollView is { HorizontalBar: not null, HorizontalBarVisibility: BarVisibility.HideAndWiden })
            Log.Error($"The horizontal scroll bar of the list '{SceneObject.Path}' may not be set to HideAndWiden.");
        if (ScrollView is { VerticalBar: not null, VerticalBarVisibility: BarVisibility.HideAndWiden })
            Log.Error($"The vertical scroll bar of the list '{SceneObject.Path}' may not be set to HideAndWiden.");
        if (mListViewInited)
            Log.Error($"The list '{SceneObject.Path}' may be initialised only once.");
    }

    private void PrepareScrollView()
    {
        (ScrollView.Horizontal, ScrollView.Vertical) = (false, true);
        // The gaps between the items take drags and the wheel too.
        if (SceneObject.Get<Graphic>() == null)
            SceneObject.AddComponent<HitArea>();
        ListenToScrollBar();
        ShareWheel();

        // The viewport's top becomes 0 in its own space, without the viewport moving.
        var (low, high) = (mViewPortRect.OffsetMin, mViewPortRect.OffsetMax);
        mViewPortRect.Pivot = mViewPortRect.Pivot with { Y = 1 };
        (mViewPortRect.OffsetMin, mViewPortRect.OffsetMax) = (low, high);
        HangFromTop(ContainerTrans);
    }
}
