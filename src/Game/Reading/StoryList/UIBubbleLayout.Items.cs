using System.Numerics;
using Hushery.Engine;

namespace StoryEditor;

// Where items come from and go to, and questions about the shown ones.
public partial class UIBubbleLayout
{
    public int ShownItemCount => ItemList.Count;

    public float ViewPortSize => ViewPortHeight;

    public float ViewPortHeight => mViewPortRect.Size.Y;

    public float ViewPortWidth => mViewPortRect.Size.X;

    /// <summary>For the item callback: an item of the template with this index; null when there is no such template.</summary>
    public UIBubbleItem? NewListViewItem(int templateIndex)
    {
        if (!mItemPoolDict.TryGetValue(templateIndex, out var pool))
            return null;

        var item = pool.GetItem();
        if (item.Transform.Parent != ContainerTrans)
            item.Transform.SetParent(ContainerTrans, keepWorld: false);
        item.ResetPlace();
        (item.ParentListView, item.templateId) = (this, templateIndex);
        return item;
    }

    public ItemTemplateConfData GetItemTemplateConfData(int templateIndex) => ItemTemplateDataList[templateIndex];

    public UIBubbleItem? GetShownItemByItemIndex(int itemIndex) =>
        ItemList.Count > 0 ? GetShownItemByIndex(itemIndex - ItemList[0].ItemIndex) : null;

    /// <summary>The first or last shown item for an index outside the shown ones.</summary>
    public UIBubbleItem? GetShownItemNearestItemIndex(int itemIndex) =>
        ItemList.Count > 0 ? GetShownItemByItemIndex(Math.Clamp(itemIndex, ItemList[0].ItemIndex, ItemList[^1].ItemIndex)) : null;

    /// <summary>By its place among the shown items.</summary>
    public UIBubbleItem? GetShownItemByIndex(int index) => index >= 0 && index < ItemList.Count ? ItemList[index] : null;

    public UIBubbleItem GetShownItemByIndexWithoutCheck(int index) => ItemList[index];

    public int GetIndexInShownItemList(UIBubbleItem? item) => item == null ? -1 : ItemList.IndexOf(item);

    public void DoActionForEachShownItem(Action<UIBubbleItem, object?>? action, object? param)
    {
        for (var i = 0; i < ItemList.Count; i++)
            action?.Invoke(ItemList[i], param);
    }

    /// <param name="corner">0 bottom left, 1 top left, 2 top right, 3 bottom right.</param>
    public Vector3 GetItemCornerPosInViewPort(UIBubbleItem item, int corner = BottomLeft)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        var rect = item.CachedRect;
        rect.GetLocalCorners(corners);
        // Not by way of the world: a form that is growing from nothing has no way back from there.
        var way = rect.IsBelow(mViewPortRect) ? rect.LocalTo(mViewPortRect) : rect.LocalToWorld * mViewPortRect.WorldToLocal;
        return Vector3.Transform(corners[corner], way);
    }

    private void MakePool(int templateIndex)
    {
        if (mItemPoolDict.Remove(templateIndex, out var old))
            old.DestroyAllItem();
        var (template, count) = (ItemTemplateDataList[templateIndex].mItemTemplate, ItemTemplateDataList[templateIndex].mInitCreateCount);
        if (!template.Exists() || template.Transform is not RectTransform rect)
        {
            Log.Error($"Item template {templateIndex} of the list '{SceneObject.Path}' {(template.Exists() ? "has no rectangle" : "is missing")}.");
            return;
        }

        HangFromTop(rect);
        (template.Get<UIBubbleItem>() ?? template.AddComponent<UIBubbleItem>()).templateId = templateIndex;
        (mItemPoolDict[templateIndex] = new ItemPool()).Init(template, count, ContainerTrans);
    }

    /// <summary>Asks the callback for the item and notes its size.</summary>
    private UIBubbleItem? GetNewItemByIndex(int index)
    {
        if ((ItemTotalCount >= 0 && (index < 0 || index >= ItemTotalCount)) || mOnGetItemByIndex?.Invoke(this, index) is not { } item)
            return null;

        (item.ItemIndex, item.ItemCreatedCheckFrameCount) = (index, mListUpdateCheckFrameCount);
        SetItemSize(item);
        return item;
    }

    private void RecycleItemTmp(UIBubbleItem item)
    {
        if (item.Exists() && !string.IsNullOrEmpty(item.ItemTemplateName))
            mItemPoolDict.GetValueOrDefault(item.templateId)?.RecycleItem(item);
    }

    private void RecycleAllItem()
    {
        foreach (var item in ItemList)
            RecycleItemTmp(item);
        ItemList.Clear();
    }

    private void ClearAllTmpRecycledItem()
    {
        foreach (var pool in mItemPoolDict.Values)
            pool.ClearTmpRecycledItem();
    }
}
