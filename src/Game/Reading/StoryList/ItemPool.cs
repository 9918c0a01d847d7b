using Hushery.Engine;

namespace StoryEditor;

/// <summary>The spare items of one template.</summary>
public class ItemPool
{
    private const int MostInAdvance = 100;

    private static int handedOut;

    // What was returned during an update stays shown until its end: most is taken again at once.
    private readonly Stack<UIBubbleItem> mTmpPooledItemList = new();
    private readonly Stack<UIBubbleItem> mPooledItemList = new();
    private SceneObject mTemplateObj = null!;
    private RectTransform mItemParent = null!;

    static ItemPool() => ProcessState.Register(() => handedOut = 0);

    /// <param name="template">Carries a <see cref="UIBubbleItem"/>.</param>
    /// <param name="createCount">Beyond 100, items are made when they are needed.</param>
    public void Init(SceneObject template, int createCount, RectTransform parent)
    {
        (mTemplateObj, mItemParent) = (template, parent);
        template.ActiveSelf = false;
        for (var i = 0; i < Math.Min(createCount, MostInAdvance); i++)
            PutAway(CreateItem());
    }

    public UIBubbleItem GetItem()
    {
        if (!mTmpPooledItemList.TryPop(out var item) && !mPooledItemList.TryPop(out item))
            item = CreateItem();
        item.SceneObject.ActiveSelf = true;
        item.ItemId = ++handedOut;
        return item;
    }

    public void RecycleItem(UIBubbleItem item) => mTmpPooledItemList.Push(item);

    public void ClearTmpRecycledItem()
    {
        while (mTmpPooledItemList.TryPop(out var item))
            PutAway(item);
    }

    /// <summary>Items that are handed out stay.</summary>
    public void DestroyAllItem()
    {
        ClearTmpRecycledItem();
        while (mPooledItemList.TryPop(out var item))
            item.SceneObject.DestroyNow();
    }

    private UIBubbleItem CreateItem()
    {
        var copy = SceneObject.Copy(mTemplateObj, mItemParent);
        copy.ActiveSelf = true;
        var item = copy.Get<UIBubbleItem>()!;
        item.ResetPlace();
        item.ItemTemplateName = mTemplateObj.Name;
        return item;
    }

    private void PutAway(UIBubbleItem item)
    {
        item.SceneObject.ActiveSelf = false;
        mPooledItemList.Push(item);
    }
}
