using Hushery.Engine;

// Toasts that scripts of the screens place themselves, and give back.
public partial class UITipsMgr
{
    [Setting] public RectTransform? m_tipsItemTemplate;

    private readonly Stack<RectTransform> m_pools = [];

    /// <summary>One that was given back, or a new one; null without a template.</summary>
    public RectTransform? GetTipsItem()
    {
        if (!m_pools.TryPop(out var item))
            return m_tipsItemTemplate.Exists() ? (RectTransform)SceneObject.Copy(m_tipsItemTemplate.SceneObject, layers[1]).Transform : null;

        item.SceneObject.ActiveSelf = true;
        return item;
    }

    public void PushToPool(RectTransform item)
    {
        m_pools.Push(item);
        item.SceneObject.ActiveSelf = false;
    }
}
