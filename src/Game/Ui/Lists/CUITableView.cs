using System.Numerics;
using Hushery.Engine;

/// <summary>
/// A grid for long lists, on the content of a scroll view. It has cells only for the items in view and a margin around
/// them; the owner makes and fills them in <see cref="onInitItem"/>.
/// </summary>
[ScriptVisible]
public partial class CUITableView : CLayoutGroup
{
    public enum Corner
    {
        UpperLeft,
        UpperRight,
        LowerLeft,
        LowerRight,
    }

    public enum Axis
    {
        Horizontal,
        Vertical,
    }

    public enum Constraint
    {
        Flexible,
        FixedColumnCount,
        FixedRowCount,
    }

    /// <summary>Fills the cell for the item, and makes one when it gets none.</summary>
    public delegate void OnInitItem(ref CTableCell? cell, int index, int cellNum);

    [Setting] protected ScrollView? m_ScrollView;
    [Setting] protected Corner m_StartCorner;
    [Setting] protected Axis m_StartAxis;
    [Setting] protected Vector2 m_CellSize = new(100);
    [Setting] protected Vector2 m_Spacing;
    [Setting] protected Constraint m_Constraint;
    [Setting] protected int m_ConstraintCount = 2;

    /// <summary>Cells are kept so far in front of and behind the view.</summary>
    [Setting] protected int m_CachaeSize = 100;

    public OnInitItem? onInitItem;

    private readonly List<CTableCell> m_useItemTrans = [];
    private readonly Stack<CTableCell> m_unUseItemTrans = [];
    private int m_itemCount;
    private bool m_needUpdateItem = true, m_isDirty, m_isDoLayouting, isAwake;

    /// <summary>What drives the table: the next one above it unless set.</summary>
    public ScrollView? ScrollView
    {
        get => m_ScrollView;
        set
        {
            Listen(false);
            SetProperty(ref m_ScrollView, value);
            Listen(true);
        }
    }

    /// <summary>Where item 0 stands.</summary>
    public Corner startCorner
    {
        get => m_StartCorner;
        set => SetProperty(ref m_StartCorner, value);
    }

    /// <summary>Whether items fill rows that go down, or columns that go right.</summary>
    public Axis startAxis
    {
        get => m_StartAxis;
        set => SetProperty(ref m_StartAxis, value);
    }

    /// <summary>A size of 0 stands for that of the scroll view.</summary>
    public Vector2 cellSize
    {
        get => m_CellSize;
        set => SetProperty(ref m_CellSize, value);
    }

    public Vector2 spacing
    {
        get => m_Spacing;
        set => SetProperty(ref m_Spacing, value);
    }

    public Constraint constraint
    {
        get => m_Constraint;
        set => SetProperty(ref m_Constraint, value);
    }

    public int constraintCount
    {
        get => m_ConstraintCount;
        set => SetProperty(ref m_ConstraintCount, Math.Max(value, 1));
    }

    public int CachaeSize
    {
        get => m_CachaeSize;
        set => SetProperty(ref m_CachaeSize, Math.Max(value, 0));
    }

    public int itemCount => m_itemCount;

    public List<CTableCell> GetItems() => m_useItemTrans;

    public void SetItemCount(int count)
    {
        m_itemCount = Math.Max(count, 0);
        UpdateItems();
    }

    /// <summary>Has every cell filled again.</summary>
    public void UpdateItems()
    {
        m_needUpdateItem = true;
        UpdateLayout();
    }

    public void UpdateLayout()
    {
        m_isDirty = true;
        if (isAwake)
            DoCalculateLayout();
    }

    public void TriggerComplete(Action callback) { }

    // The cells are placed by the table's own pass, not by the general one.
    public override void InputHorizontal() => Driven.Clear();
    public override void InputVertical() { }
    public override void PlaceHorizontal() { }
    public override void PlaceVertical() { }

    protected override void SetProperty<T>(ref T current, T value)
    {
        base.SetProperty(ref current, value);
        UpdateLayout();
    }

    protected override void OnWake()
    {
        base.OnWake();
        isAwake = true;
        if (!m_ScrollView.Exists())
            m_ScrollView = SceneObject.GetInAncestors<ScrollView>();
        Listen(true);
    }

    protected override void OnLateUpdate() => LayoutWhenDue();

    protected override void OnDestroy()
    {
        Listen(false);
        base.OnDestroy();
    }

    private void Listen(bool on)
    {
        m_ScrollView?.Changed.Remove(OnScrolled);
        if (on && isAwake)
            m_ScrollView?.Changed.Add(OnScrolled);
    }

    // At once: the report comes just before the frame is drawn, and a far jump leaves no cell in view.
    private void OnScrolled(Vector2 position)
    {
        m_isDirty = true;
        if (IsActive)
            LayoutWhenDue();
    }

    private void LayoutWhenDue()
    {
        if (!m_isDirty || m_isDoLayouting)
            return;

        m_isDoLayouting = true;
        try
        {
            DoLayout();
        }
        finally
        {
            m_isDoLayouting = false;
        }
    }
}
