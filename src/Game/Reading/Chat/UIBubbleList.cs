using System.Numerics;
using Hushery.Engine;

namespace UI;

/// <summary>The content of the chat's scroll view. It keeps every entry, but bubbles only for those in sight.</summary>
[HotPatchable, RequiresRect]
public partial class UIBubbleList : Component
{
    private const float SamePlace = 1e-10f;

    /// <summary>The nearest one above when not set.</summary>
    [Setting] public ScrollView? scrollView;

    /// <summary>Off, every entry keeps its bubble.</summary>
    [Setting] public bool m_useOptimized = true;

    /// <summary>Handed to every new bubble.</summary>
    public Action<UIBubbleItem>? OnItemClick;

    private readonly List<UIBubbleItem> m_activeItems = [], m_deactiveItems = [];
    private Vector2 m_lastContentOffset;

    public List<UIBubbleData> Items { get; } = [];

    private RectTransform Rect => (RectTransform)Transform;

    /// <summary>Appends an entry and lays the list out. A bubble that had to be made for it is transparent, for the caller to fade in.</summary>
    public void AddItem(UIBubbleData data)
    {
        Items.Add(data);
        CreateItem(Items.Count - 1, data, reset: true);
    }

    protected override void OnEnable()
    {
        scrollView ??= SceneObject.GetInAncestors<ScrollView>();
        // A gliding view moves its content after all other late hooks.
        scrollView?.Changed.Add(OnScrolled);
        SetDirty();
    }

    protected override void OnDisable()
    {
        scrollView?.Changed.Remove(OnScrolled);
        tracker.Clear();
        LayoutQueue.MarkDirty(Rect);
    }

    protected override void OnLateUpdate() => ShowWhatIsInSight();

    private void OnScrolled(Vector2 position) => ShowWhatIsInSight();

    private void CreateItem(int index, UIBubbleData data, bool reset)
    {
        var bubble = TakeRecycled(data.type1);
        var fadesIn = bubble == null && reset;
        if (bubble == null && (bubble = UIBubbleFactory.CreateItem(this, data.type1)) != null)
            bubble.OnItemClick = OnItemClick;
        if (bubble == null)
            return;

        bubble.DOFade(fadesIn ? 0 : 1, 0);
        bubble.faderGroup.BlocksHits = true;
        bubble.SetList(this);
        bubble.SetIndex(index);
        bubble.SetData(data);
        m_activeItems.Add(bubble);
        if (reset)
            PlaceAll();
        else
            Place(bubble, data.leftTop.Y, bubble.size.Y);
    }

    private UIBubbleItem? TakeRecycled(EBubbleType side)
    {
        for (var i = m_deactiveItems.Count - 1; i >= 0; i--)
        {
            var bubble = m_deactiveItems[i];
            if (bubble.type != side)
                continue;
            m_deactiveItems.RemoveAt(i);
            return bubble;
        }

        return null;
    }

    private void Recycle(UIBubbleItem bubble)
    {
        bubble.DOFade(0, 0);
        bubble.faderGroup.BlocksHits = false;
        bubble.sceneObject.Name = "-";
        bubble.OnDeactive();
        m_deactiveItems.Add(bubble);
    }

    private void ShowWhatIsInSight()
    {
        var offset = Rect.AnchoredPosition;
        if (!m_useOptimized || !scrollView.Exists() || Vector2.DistanceSquared(offset, m_lastContentOffset) < SamePlace)
            return;

        m_lastContentOffset = offset;
        var (top, bottom) = (offset.Y, offset.Y + (scrollView.Viewport ?? (RectTransform)scrollView.Transform).Size.Y);
        for (var i = m_activeItems.Count - 1; i >= 0; i--)
        {
            var bubble = m_activeItems[i];
            if (bubble.data is { } entry && (bubble.isTween || IsInSight(entry)))
                continue;
            m_activeItems.RemoveAt(i);
            Recycle(bubble);
        }

        for (var i = 0; i < Items.Count; i++)
            if (IsInSight(Items[i]) && Items[i].Bubble == null)
                CreateItem(i, Items[i], reset: false);

        // From the end, so that bubbles which are in order already stay where they are.
        for (int i = Items.Count - 1, place = Transform.ChildCount; i >= 0; i--)
            if (Items[i].Bubble is { } bubble)
                bubble.transform.SiblingIndex = --place;

        bool IsInSight(UIBubbleData entry) => entry.leftTop.Y <= bottom && entry.leftTop.Y + entry.size.Y >= top;
    }
}
