using System.Numerics;

namespace StoryEditor;

// The size of the content, and where it and the shown items stand.
public partial class UIBubbleLayout
{
    private int mLastItemIndex;
    private float mLastItemPadding;

    /// <summary>Content that fits the viewport stays at the top.</summary>
    public void SetContentPos(Vector3 pos) => ContainerTrans.AnchoredPosition3D = ViewPortHeight >= GetContentPanelSize() ? pos with { Y = 0 } : pos;

    /// <summary>Jumps so that the item's top lies <paramref name="offset"/> below the viewport's, as far as the list's ends allow.</summary>
    public void MovePanelToItemIndex(int itemIndex, float offset)
    {
        const float recycleMargin = 100;

        ScrollView.Stop();
        ClearSnapData();
        if (ItemTotalCount == 0 || (itemIndex < 0 && ItemTotalCount > 0))
            return;

        var height = ViewPortHeight;
        var top = -Math.Max(ContainerTrans.AnchoredPosition.Y, 0) - Math.Min(Math.Max(offset, 0), height);
        RecycleAllItem();
        if (Show(Bounded(itemIndex), 0, new(0, top, 0)))
        {
            UpdateListView(height + recycleMargin, height + recycleMargin, height, height);
            AdjustPanelPos();
        }

        ClearAllTmpRecycledItem();
        ForceSnapUpdateCheck();
        UpdateSnapMove(immediate: false, forceSendEvent: true);
    }

    private int Bounded(int itemIndex) => ItemTotalCount > 0 ? Math.Clamp(itemIndex, 0, ItemTotalCount - 1) : itemIndex;

    private float GetContentPanelSize()
    {
        if (SupportScrollBar)
            return Math.Max(positions.Total - mLastItemPadding, 0);

        var size = 0f;
        foreach (var item in ItemList)
            size += item.GetHeight();
        return size;
    }

    private void UpdateContentSize()
    {
        var size = GetContentPanelSize();
        if (ContainerTrans.Size.Y != size)
            ContainerTrans.SetSize(1, size);
    }

    private void SetItemSize(UIBubbleItem item)
    {
        if (!SupportScrollBar)
            return;

        positions.SetSize(item.ItemIndex, item.GetHeight() + spacing);
        if (item.ItemIndex >= mLastItemIndex)
            (mLastItemIndex, mLastItemPadding) = (item.ItemIndex, spacing);
    }

    private void Place(UIBubbleItem item, float top) => item.CachedRect.AnchoredPosition3D = new(padding.Left, top, 0);

    private void Rearrange()
    {
        UpdateContentSize();
        UpdateAllShownItemsPos();
    }

    /// <summary>Brings the shown items to their true places and moves the content with them, so that nothing moves on screen.</summary>
    private void UpdateAllShownItemsPos()
    {
        if (ItemList.Count == 0)
            return;

        EstimateVelocity();
        var top = SupportScrollBar ? -positions.StartOf(ItemList[0].ItemIndex) : 0;
        var shift = top - ItemList[0].TopY;
        foreach (var item in ItemList)
        {
            Place(item, top);
            top -= item.GetHeight() + spacing;
        }

        if (shift != 0)
        {
            SetContentPos(ContainerTrans.AnchoredPosition3D - new Vector3(0, shift, 0));
            // The shift is no movement, and must not show in a second estimate of this frame.
            mLastFrameContainerPos.Y -= shift;
        }

        RestartDrag();
    }

    // Items that were placed by estimated sizes are found out when they meet an end of the content.
    private void CheckIfNeedUpdataItemPos()
    {
        if (ItemList.Count == 0)
            return;

        var (first, last, size) = (ItemList[0], ItemList[^1], GetContentPanelSize());
        if (first.TopY > 0 || (first.ItemIndex == mCurReadyMinItemIndex && first.TopY != 0)
            || size < -last.BottomY || (last.ItemIndex == mCurReadyMaxItemIndex && size != -last.BottomY))
        {
            UpdateAllShownItemsPos();
        }
    }

    /// <summary>Closes a gap that a jump left above the first item or below the last.</summary>
    private void AdjustPanelPos()
    {
        if (ItemList.Count == 0)
            return;

        UpdateAllShownItemsPos();
        var (first, view) = (ItemList[0], mViewPortRect.Rect);
        if (ViewPortHeight >= GetContentPanelSize() || TopOf(first) < view.YMax)
        {
            SetContentPos(ContainerTrans.AnchoredPosition3D with { Y = 0 });
            Place(first, 0);
        }
        else if (BottomOf(ItemList[^1]) - padding.Bottom - view.YMin is > 0 and var gap)
        {
            Place(first, first.TopY - gap);
        }

        UpdateAllShownItemsPos();
    }
}
