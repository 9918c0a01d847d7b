using System.Numerics;
using Hushery.Engine;

namespace GameCore.UI;

/// <summary>
/// A vertical list of equally high rows for very many items, on the content of a scroll view. It has rows only for the
/// items in view and one more at each end; the owner fills them in <see cref="onItemRefresh"/>.
/// </summary>
[ScriptVisible]
public partial class UIVirtualList : LayoutGroup
{
    /// <summary>A row object, used for one item after another.</summary>
    public class Row
    {
        public int itemIndex;
        public RectTransform rect = null!;
    }

    public const int EXTRA_ROW_COUNT = 1;

    // For templates without a height.
    private const float LeastItemHeight = 1, FallbackItemHeight = 20;

    [Setting(Required = true)] public ScrollView scrollRect = null!;
    [Setting(Required = true)] public SceneObject itemTemplate = null!;
    [Setting] public int spacing;

    public Action<Row>? onItemRefresh;

    private readonly List<Row> m_poolRows = [], m_visibleRows = [];
    private float m_itemHeight = -1;
    private int m_visibleRowCount;
    private bool m_isDirty;

    /// <summary>For owners that report selections of their own; the list doesn't.</summary>
    public Event<object?> onItemSelected { get; } = new();

    public RectTransform rectTransform => RectTransform;

    public int itemCount { get; private set; }

    /// <summary>The height of all items.</summary>
    public float minHeight => RowHeight * itemCount + Padding.Vertical;

    private float RowHeight => ItemHeight + spacing;

    private float ItemHeight
    {
        get
        {
            if (m_itemHeight > 0)
                return m_itemHeight;

            m_itemHeight = ((RectTransform)itemTemplate.Transform).Size.Y;
            if (m_itemHeight < LeastItemHeight)
                m_itemHeight = FallbackItemHeight;

            return m_itemHeight;
        }
    }

    public void SetItemCount(int count)
    {
        itemCount = Math.Max(count, 0);
        ClearItems();
        RectTransform.SetSize(1, minHeight);
    }

    /// <summary>Has every row filled again.</summary>
    public void ClearItems()
    {
        for (var i = m_visibleRows.Count - 1; i >= 0; i--)
            PoolRow(i);
        MarkDirty();
    }

    public void RefreshLayout()
    {
        // First, as the owner may ask for more while it fills a row.
        m_isDirty = false;
        Refresh();
    }

    public void CalculateLayoutInputVertical() => SetLayoutInputForAxis(minHeight, minHeight, 0, 1);

    /// <summary>Idle rows wait beside the list.</summary>
    public void SetLayoutHorizontal()
    {
        const float Gap = 20;
        var width = RectTransform.Size.X;
        var rowWidth = width - Padding.Horizontal;
        foreach (var row in m_poolRows)
            SetChildAlongAxis(row.rect, 0, width + Gap, rowWidth);
        foreach (var row in m_visibleRows)
            SetChildAlongAxis(row.rect, 0, Padding.Left, rowWidth);
    }

    public void SetLayoutVertical()
    {
        foreach (var row in m_visibleRows)
            SetChildAlongAxis(row.rect, 1, RowHeight * row.itemIndex + Padding.Top, ItemHeight);
    }

    public override void InputVertical() => CalculateLayoutInputVertical();
    public override void PlaceHorizontal() => SetLayoutHorizontal();
    public override void PlaceVertical() => SetLayoutVertical();

    protected override void OnWake()
    {
        base.OnWake();
        scrollRect?.Changed.Add(OnScrolled);
        if (ChildAlignment is TextAlignment.MiddleLeft or TextAlignment.MiddleCenter or TextAlignment.MiddleRight)
            ChildAlignment = TextAlignment.UpperLeft;

        itemTemplate.SetActiveEx(false);
        foreach (var child in Transform.Children)
        {
            if (child is RectTransform rect && child.SceneObject != itemTemplate)
                m_poolRows.Add(new() { rect = rect });
        }
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        MarkDirty();
    }

    protected override void OnLateUpdate() => RefreshWhenDue();

    protected override void OnDestroy()
    {
        scrollRect?.Changed.Remove(OnScrolled);
        base.OnDestroy();
    }

    // At once: the report comes just before the frame is laid out and drawn, and a far jump leaves no row in view.
    private void OnScrolled(Vector2 position)
    {
        MarkDirty();
        RefreshWhenDue();
    }

    private void MarkDirty() => m_isDirty |= IsActive;

    private void RefreshWhenDue()
    {
        if (m_isDirty)
            RefreshLayout();
    }
}
