using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>A list of cells behind a mask, in a column or a row.</summary>
[ScriptVisible]
public class CUIListView : ElementList<CUIListCell>
{
    public enum enUIListType
    {
        Vertical,
        Horizontal,
    }

    public delegate void OnInitElement(CUIListView list, int index, CUIListCell? element);

    private const string CellName = "cell";

    /// <summary>What the cells are seen through; the scroll view itself when not set.</summary>
    [Setting] public RectTransform? m_viewMask;
    [Setting(Required = true)] public RectTransform? m_content;

    /// <summary>What moves when the list is scrolled, as a rule the content.</summary>
    [Setting(Required = true)] public RectTransform? m_pivot;
    [Setting] public enUIListType m_listType;

    /// <summary>The one that was hidden last is used first.</summary>
    public readonly Stack<CUIListCell> m_unUsedCellList = new(8);

    public event OnInitElement? onInitElement;

    [Setting]
    public SceneObject? m_cellTemplate
    {
        get => template;
        set => template = value;
    }

    [Setting]
    public int m_count
    {
        get => CountInTemplate;
        set => CountInTemplate = value;
    }

    [Setting]
    public Vector2 m_spacing
    {
        get => spacing;
        set => spacing = value;
    }

    /// <summary>Where the first cell stands along the scrolling direction.</summary>
    [Setting]
    public float m_layoutOffset
    {
        get => layoutOffset;
        set => layoutOffset = value;
    }

    public int m_selectedCellIndex => selectedIndex;
    public int m_lastSelectedCellIndex => lastSelectedIndex;
    public List<CUIListCell> m_usedCellList => used;
    public Vector2 m_cellDefaultSize => defaultSize;
    public List<Vector2>? m_cellSizeList => sizes;
    public List<stRect> m_cellRectList => rects;

    protected override UGUI.enUIListType Flow => (UGUI.enUIListType)m_listType;
    protected override RectTransform? ContentRect => m_content;
    protected override RectTransform? Scrolled => m_pivot;

    public override void UnInitialize()
    {
        if (!m_isInitialized)
            return;

        base.UnInitialize();
        (m_viewMask, m_content) = (null, null);
    }

    /// <summary>A list of sizes of another length decides about the count.</summary>
    public override void SetCount(int amount, List<Vector2>? sizeList)
    {
        count = sizeList?.Count ?? Math.Max(amount, 0);
        sizes = sizeList;
        if (m_isInitialized)
            LayOutAnew();
    }

    protected override void TakeContent()
    {
        if ((m_viewMask ?? m_scrollRect?.Transform) is RectTransform view)
            m_scrollAreaSize = view.Size;
        if (m_content is { } content)
            content.Pivot = content.AnchorMin = content.AnchorMax = Vector2.UnitY;
        m_lastContentPosition = m_pivot?.AnchoredPosition ?? Vector2.Zero;
    }

    protected override Vector2 SizeOf(int index) => sizes?[index] ?? defaultSize;

    protected override void Enable(CUIListCell element, int index, stRect rect) =>
        element.Enable(this, index, CellName, rect, IsSelectedIndex(index));

    protected override void Announce(int index, CUIListCell? element) => onInitElement?.Invoke(this, index, element);

    protected override IEnumerable<CUIListCell> Idle => m_unUsedCellList;
    protected override void PutIdle(CUIListCell element) => m_unUsedCellList.Push(element);
    protected override CUIListCell? TakeIdle() => m_unUsedCellList.TryPop(out var element) ? element : null;
    protected override void ClearIdle() => m_unUsedCellList.Clear();
}
