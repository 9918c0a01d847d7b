using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

// Items are added and recycled at both ends, one for each step, until the viewport and its margins are covered.
public partial class UIBubbleLayout
{
    private const int BottomLeft = 0, TopLeft = 1;
    private const int MostSteps = 9999;

    // The indexes known to have an item, and whether it is worth asking for those beyond.
    private int mCurReadyMinItemIndex, mCurReadyMaxItemIndex;
    private bool mNeedCheckNextMinItem = true, mNeedCheckNextMaxItem = true;
    private int mListUpdateCheckFrameCount;

    /// <summary>One pass with these distances; see <see cref="BubbleLayoutInitParam"/>.</summary>
    public void UpdateListView(float distanceForRecycle0, float distanceForRecycle1, float distanceForNew0, float distanceForNew1)
    {
        mListUpdateCheckFrameCount++;
        for (var step = 1; step < MostSteps; step++)
        {
            if (!UpdateForVertList(distanceForRecycle0, distanceForRecycle1, distanceForNew0, distanceForNew1))
                return;
        }

        Log.Error($"UpdateListView Vertical while loop {MostSteps} times! something is wrong!");
    }

    private void FillView()
    {
        UpdateListView(tuning.mDistanceForRecycle0, tuning.mDistanceForRecycle1, tuning.mDistanceForNew0, tuning.mDistanceForNew1);
        ClearAllTmpRecycledItem();
    }

    /// <summary>Whether it changed something.</summary>
    private bool UpdateForVertList(float distanceForRecycle0, float distanceForRecycle1, float distanceForNew0, float distanceForNew1)
    {
        if (ItemTotalCount == 0)
        {
            RecycleAllItem();
            return false;
        }

        if (ItemList.Count == 0)
            return ShowItemAtContentPos();

        var (first, last, view) = (ItemList[0], ItemList[^1], mViewPortRect.Rect);
        if (MayRecycle(first) && BottomOf(first) - view.YMax > distanceForRecycle0)
            return RecycleAt(0);
        if (MayRecycle(last) && view.YMin - TopOf(last) > distanceForRecycle1)
            return RecycleAt(ItemList.Count - 1);
        return (view.YMin - BottomOf(last) < distanceForNew1 && Append(last)) || (TopOf(first) - view.YMax < distanceForNew0 && Prepend(first));
    }

    private float TopOf(UIBubbleItem item) => GetItemCornerPosInViewPort(item, TopLeft).Y;

    private float BottomOf(UIBubbleItem item) => GetItemCornerPosInViewPort(item, BottomLeft).Y;

    // The item under the finger must stay, and one that was just added would come and go for ever.
    private bool MayRecycle(UIBubbleItem item) => !IsDraging && item.ItemCreatedCheckFrameCount != mListUpdateCheckFrameCount;

    private bool RecycleAt(int place)
    {
        RecycleItemTmp(ItemList[place]);
        ItemList.RemoveAt(place);
        if (!SupportScrollBar)
        {
            UpdateContentSize();
            CheckIfNeedUpdataItemPos();
        }

        return true;
    }

    private bool ShowItemAtContentPos()
    {
        // After a leap, the nearest item was looked for among those that are gone now.
        ForceSnapUpdateCheck();
        var (index, start) = (0, Math.Max(ContainerTrans.AnchoredPosition.Y, 0));
        return (!SupportScrollBar || positions.TryFind(start, out index, out start)) && Show(index, 0, new(padding.Left, -start, 0));
    }

    private bool Append(UIBubbleItem last)
    {
        if (last.ItemIndex > mCurReadyMaxItemIndex)
            (mCurReadyMaxItemIndex, mNeedCheckNextMaxItem) = (last.ItemIndex, true);
        var index = last.ItemIndex + 1;
        if (index > mCurReadyMaxItemIndex && !mNeedCheckNextMaxItem)
            return false;

        var isAdded = Show(index, ItemList.Count, new(padding.Left, last.TopY - last.GetHeight() - spacing, 0));
        if (!isAdded)
            (mCurReadyMaxItemIndex, mNeedCheckNextMaxItem) = (last.ItemIndex, false);
        CheckIfNeedUpdataItemPos();
        mCurReadyMaxItemIndex = Math.Max(mCurReadyMaxItemIndex, ItemList[^1].ItemIndex);
        return isAdded;
    }

    private bool Prepend(UIBubbleItem first)
    {
        if (first.ItemIndex < mCurReadyMinItemIndex)
            (mCurReadyMinItemIndex, mNeedCheckNextMinItem) = (first.ItemIndex, true);
        var index = first.ItemIndex - 1;
        if (index < mCurReadyMinItemIndex && !mNeedCheckNextMinItem)
            return false;

        var isAdded = Show(index, 0, Vector3.Zero);
        if (isAdded)
            Place(ItemList[0], first.TopY + ItemList[0].GetHeight() + spacing);
        else
            (mCurReadyMinItemIndex, mNeedCheckNextMinItem) = (first.ItemIndex, false);
        CheckIfNeedUpdataItemPos();
        mCurReadyMinItemIndex = Math.Min(mCurReadyMinItemIndex, ItemList[0].ItemIndex);
        return isAdded;
    }

    /// <summary>Puts the item of an index at a place among the shown ones; false when there is none.</summary>
    private bool Show(int index, int place, Vector3 position)
    {
        if (GetNewItemByIndex(index) is not { } item)
            return false;

        ItemList.Insert(place, item);
        item.CachedRect.AnchoredPosition3D = position;
        UpdateContentSize();
        return true;
    }
}
