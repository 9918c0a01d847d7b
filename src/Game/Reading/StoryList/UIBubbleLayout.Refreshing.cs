using System.Numerics;

namespace StoryEditor;

// Shown items are asked for anew when what they show has changed.
public partial class UIBubbleLayout
{
    /// <summary>Only for an item that is shown.</summary>
    public void RefreshItemByItemIndex(int itemIndex)
    {
        if (GetShownItemByItemIndex(itemIndex) is not { } old)
            return;

        var (firstIndex, firstPosition) = (ItemList[0].ItemIndex, ItemList[0].CachedRect.AnchoredPosition3D);
        var (count, position) = (ItemList.Count, old.CachedRect.AnchoredPosition3D);
        RecycleItemTmp(old);
        if (GetNewItemByIndex(itemIndex) is not { } item)
        {
            // It is in its pool already and must not get there twice.
            ItemList.Remove(old);
            ShowAnew(firstIndex, count, firstPosition);
            return;
        }

        ItemList[itemIndex - firstIndex] = item;
        item.CachedRect.AnchoredPosition3D = position;
        OnItemSizeChanged(itemIndex);
        ClearAllTmpRecycledItem();
    }

    public void RefreshAllShownItem()
    {
        if (ItemList.Count > 0)
            RefreshAllShownItemWithFirstIndex(ItemList[0].ItemIndex);
    }

    /// <summary>As many items as are shown, from this index on, in the place of those.</summary>
    public void RefreshAllShownItemWithFirstIndex(int firstItemIndex)
    {
        if (ItemList.Count > 0)
            ShowAnew(firstItemIndex, ItemList.Count, ItemList[0].CachedRect.AnchoredPosition3D);
    }

    public void RefreshAllShownItemWithFirstIndexAndPos(int firstItemIndex, Vector3 pos)
    {
        RecycleAllItem();
        if (!Show(firstItemIndex, 0, pos))
            return;

        UpdateAllShownItemsPos();
        FillView();
    }

    /// <summary>Only for an item that is shown.</summary>
    public void OnItemSizeChanged(int itemIndex)
    {
        if (GetShownItemByItemIndex(itemIndex) is not { } item)
            return;

        SetItemSize(item);
        Rearrange();
    }

    /// <summary>Replaces every item of a template after its entry in <see cref="ItemTemplateDataList"/> was changed.</summary>
    public void OnItemTemplateChanged(int templateIndex)
    {
        if (templateIndex < 0 || templateIndex >= ItemTemplateDataList.Count)
            return;

        (int Index, Vector3 Position)? first = ItemList.Count > 0 ? (ItemList[0].ItemIndex, ItemList[0].CachedRect.AnchoredPosition3D) : null;
        RecycleAllItem();
        ClearAllTmpRecycledItem();
        MakePool(templateIndex);
        if (first is var (index, position))
            RefreshAllShownItemWithFirstIndexAndPos(index, position);
    }

    private void ShowAnew(int firstIndex, int count, Vector3 position)
    {
        RecycleAllItem();
        for (var i = 0; i < count; i++)
        {
            if (!Show(firstIndex + i, i, position))
                break;
        }

        Rearrange();
        ClearAllTmpRecycledItem();
    }
}
