using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>
/// The forms' general list: a column, a row or a grid of copies of one template. The owner sets the count and fills
/// each element in <see cref="onInitElement"/>.
/// </summary>
[ScriptVisible]
public class CUIList : ElementList<CUIListElement>
{
    public delegate void OnInitElement(CUIList list, int index, CUIListElement? element);

    // A list right below an object of this name sizes its content but shows no elements.
    private const string EmptyRoot = "MyBooks";

    [Setting] public SceneObject? m_content;

    /// <summary>Shown while the list is empty.</summary>
    [Setting] public SceneObject? m_ZeroTipsObj;
    [Setting] public enUIListType m_listType;

    /// <summary>Keep <see cref="CUIList.GetContentPosition"/> up to date.</summary>
    [Setting] public bool m_scrollDispathEvent;
    [Setting] public bool m_isDisableScrollRect;
    [Setting] public bool m_alwaysDispatchSelectedChangeEvent;

    public RectTransform? m_contentRectTransform;
    public string m_elementName = "";
    public string rootName = "";

    /// <summary>The element that was made or taken last.</summary>
    public CUIListElement? c;

    /// <summary>Handed over by the owner for <see cref="DestryGmaeobje"/>.</summary>
    public SceneObject? needDestroyGame;

    /// <summary>The one that has been idle for longest is used first.</summary>
    public readonly Queue<CUIListElement> m_unUsedElementList = [];

    public event OnInitElement? onInitElement;

    [Setting]
    public SceneObject? m_elementTemplate
    {
        get => template;
        set => template = value;
    }

    [Setting]
    public int m_elementAmount
    {
        get => CountInTemplate;
        set => CountInTemplate = value;
    }

    [Setting]
    public Vector2 m_elementSpacing
    {
        get => spacing;
        set => spacing = value;
    }

    /// <summary>Where the first element stands along the scrolling direction.</summary>
    [Setting]
    public float m_elementLayoutOffset
    {
        get => layoutOffset;
        set => layoutOffset = value;
    }

    public int m_selectedElementIndex => selectedIndex;
    public int m_lastSelectedElementIndex => lastSelectedIndex;
    public List<CUIListElement> m_usedElementList => used;
    public Vector2 m_elementDefaultSize => defaultSize;
    public List<Vector2>? m_elementsSize => sizes;
    public List<stRect> m_elementsRect => rects;

    protected override enUIListType Flow => m_listType;
    protected override RectTransform? ContentRect => m_contentRectTransform;
    protected override RectTransform? Scrolled => m_contentRectTransform;

    public override void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        base.UnInitialize();
        (m_ZeroTipsObj, m_content, m_contentRectTransform, m_elementName) = (null, null, null, "");
    }

    public override void CustomUpdate()
    {
        base.CustomUpdate();
        if (IsOpen && m_scrollDispathEvent && !m_isDisableScrollRect && m_contentRectTransform.Exists())
            m_lastContentPosition = m_contentRectTransform.AnchoredPosition;
    }

    public override void SetTemplate(SceneObject? newTemplate)
    {
        base.SetTemplate(newTemplate);
        m_elementName = template?.Name ?? "";
    }

    public override void SetCount(int amount, List<Vector2>? elementsSize)
    {
        var newCount = Math.Max(amount, 0);
        if (elementsSize != null && elementsSize.Count != newCount)
            return;

        (count, sizes) = (newCount, elementsSize);
        if (!m_isInitialized)
            return;

        LayOutAnew();
        m_ZeroTipsObj.SetActiveEx(newCount == 0);
    }

    public Vector2 GetContentSize() => m_contentSize;
    public Vector2 GetScrollAreaSize() => m_scrollAreaSize;
    public Vector2 GetContentPosition() => m_lastContentPosition;

    /// <summary>Measures the view again, for the next layout.</summary>
    public void RefreshContentSize()
    {
        if (m_scrollRect.Exists())
            m_scrollAreaSize = ((RectTransform)m_scrollRect.Transform).Size;
    }

    public void DestryGmaeobje() => needDestroyGame?.Destroy();

    protected override void TakeContent()
    {
        RefreshContentSize();
        if (m_scrollRect?.Content is { } content)
            m_content = content.SceneObject;
        m_contentRectTransform = m_content?.Transform as RectTransform;
        if (m_contentRectTransform is not { } rect)
            return;

        rect.Pivot = rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
        MyUtils.ResetRectTransform(rect);
        m_lastContentPosition = rect.AnchoredPosition;
    }

    // Only the direction of a single row or column has sizes of its own.
    protected override Vector2 SizeOf(int index) => (sizes, m_listType) switch
    {
        (not null, enUIListType.Vertical) => defaultSize with { Y = sizes[index].Y },
        (not null, enUIListType.Horizontal) => defaultSize with { X = sizes[index].X },
        _ => defaultSize,
    };

    protected override Vector2 ContentSizeFor(Vector2 size) => Vector2.Max(size, m_scrollAreaSize);

    protected override CUIListElement? CreateElement(int index, stRect rect)
    {
        rootName = Transform.Parent?.SceneObject.Name ?? "";
        if (rootName == EmptyRoot)
            return c;

        c = null;
        return base.CreateElement(index, rect);
    }

    protected override void Enable(CUIListElement element, int index, stRect rect)
    {
        c = element;
        element.Enable(this, index, m_elementName, rect, IsSelectedIndex(index));
    }

    protected override void Announce(int index, CUIListElement? element) => onInitElement?.Invoke(this, index, element);

    protected override IEnumerable<CUIListElement> Idle => m_unUsedElementList;
    protected override void PutIdle(CUIListElement element) => m_unUsedElementList.Enqueue(element);
    protected override CUIListElement? TakeIdle() => m_unUsedElementList.TryDequeue(out var element) ? element : null;
    protected override void ClearIdle() => m_unUsedElementList.Clear();
}
