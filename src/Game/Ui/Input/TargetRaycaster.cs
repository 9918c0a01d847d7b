using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>
/// Looks only at registered targets: images with a <see cref="CUIEventScript"/> and, if wanted, with a scroll view. On busy
/// forms that is cheaper than to look at every graphic.
/// </summary>
public abstract class TargetRaycaster : Raycaster
{
    [Setting] public bool ignoreScrollRect = true;

    private readonly List<HitTarget> m_allItems = [];
    private readonly List<Image> images = [];
    private ScreenTiles? m_tiles;

    /// <summary>Registered targets only; otherwise all graphics, as usual.</summary>
    protected abstract bool UsesTargets { get; }

    /// <summary>Of the targets only those in the pointer's part of the screen.</summary>
    protected abstract bool UsesTiles { get; }

    /// <summary>Sorts targets that have moved into their tiles.</summary>
    public void UpdateTiles()
    {
        if (!UsesTiles || m_tiles == null)
            return;

        foreach (var item in m_allItems)
            Place(item);
    }

    /// <summary>Registers what has been added below an object, and places anew what has moved there.</summary>
    public void RefreshSceneObject(SceneObject? go)
    {
        if (!UsesTargets || !go.Exists())
            return;

        images.Clear();
        go.GetAllBelow(images);
        foreach (var image in images)
        {
            if (IsSceneObjectHandleInput(image.SceneObject))
                RefreshItem(image);
        }
    }

    public void RefreshItem(Image image)
    {
        var index = IndexOf(image);
        if (index < 0)
        {
            index = m_allItems.Count;
            m_allItems.Add(new HitTarget(image));
        }

        Place(m_allItems[index]);
    }

    public void RemoveSceneObject(SceneObject? go)
    {
        if (go.Exists() && go.Get<Image>() is { } image && IsSceneObjectHandleInput(go))
            RemoveItem(image);
    }

    public void RemoveItem(Image image)
    {
        var index = IndexOf(image);
        if (index < 0)
            return;

        m_tiles?.Remove(m_allItems[index]);
        m_allItems.RemoveAt(index);
    }

    public bool IsSceneObjectHandleInput(SceneObject go) =>
        go.Get<CUIEventScript>() != null || !ignoreScrollRect && go.Get<ScrollView>() != null;

    /// <summary>Collects all targets anew.</summary>
    public void InitializeAllItems()
    {
        m_allItems.Clear();
        m_tiles = UsesTiles ? new ScreenTiles() : null;
        RefreshSceneObject(SceneObject);
    }

    protected override void OnStart() => InitializeAllItems();

    protected override void OnUpdate()
    {
        if (m_tiles is { IsOutdated: true })
            InitializeAllItems();
    }

    protected override void OnDestroy()
    {
        m_allItems.Clear();
        m_tiles = null;
    }

    protected override void TestAll(Vector2 screen)
    {
        if (!UsesTargets)
        {
            base.TestAll(screen);
            return;
        }

        foreach (var item in UsesTiles && m_tiles != null ? m_tiles.At(screen) : m_allItems)
        {
            if (item.Image.IsActive)
                Test(item.Image);
        }
    }

    private int IndexOf(Image image)
    {
        for (var i = 0; i < m_allItems.Count; i++)
        {
            if (m_allItems[i].Image == image)
                return i;
        }

        return -1;
    }

    private void Place(HitTarget item)
    {
        if (item.Image.Exists())
            m_tiles?.Update(item, Canvas?.Camera);
    }
}
