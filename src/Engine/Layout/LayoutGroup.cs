using System.Numerics;

namespace Hushery.Engine;

/// <summary>Places the children of its object. What it reports to its own parent's layout is set by the subclass.</summary>
[RequiresRect]
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    private Padding padding = new();
    private TextAlignment childAlignment;
    private Vector2 min = Vector2.Zero, preferred = Vector2.Zero, flexible = Vector2.Zero;

    [Setting]
    public Padding Padding
    {
        get => padding;
        set => SetProperty(ref padding, value);
    }

    /// <summary>Where the children stand when there is room left.</summary>
    [Setting]
    public TextAlignment ChildAlignment
    {
        get => childAlignment;
        set => SetProperty(ref childAlignment, value);
    }

    public RectTransform RectTransform => (RectTransform)Transform;

    public float MinWidth => min.X;
    public float PreferredWidth => preferred.X;
    public float FlexibleWidth => flexible.X;
    public float MinHeight => min.Y;
    public float PreferredHeight => preferred.Y;
    public float FlexibleHeight => flexible.Y;
    public int LayoutPriority => 0;

    /// <summary>The children that take part, in order, as of the last horizontal input.</summary>
    protected List<RectTransform> Children { get; } = [];

    protected DrivenValues Driven { get; } = new();

    /// <summary>No group places this one.</summary>
    protected bool IsTopmost => !LayoutQueue.HasGroup(Transform.Parent);

    /// <summary>Gathers the children. A subclass that replaces this step calls it or does without <see cref="Children"/>.</summary>
    public virtual void InputHorizontal()
    {
        Driven.Clear();
        Children.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform child && child.SceneObject.ActiveInTree && child.Exists() && TakesPart(child))
                Children.Add(child);
    }

    public abstract void InputVertical();
    public abstract void PlaceHorizontal();
    public abstract void PlaceVertical();

    protected override void OnEnable() => SetDirty();

    protected override void OnDisable()
    {
        Driven.Clear();
        LayoutQueue.MarkDirty(RectTransform);
    }

    protected override void OnChildrenChanged() => SetDirty();

    protected override void OnRectChanged()
    {
        if (IsTopmost)
            SetDirty();
    }

    protected void SetDirty()
    {
        if (IsActive)
            LayoutQueue.MarkDirty(RectTransform);
    }

    protected virtual void SetProperty<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        SetDirty();
    }

    /// <summary>Stores what the group reports for axis 0 (width) or 1 (height).</summary>
    protected void SetLayoutInputForAxis(float totalMin, float totalPreferred, float totalFlexible, int axis)
    {
        min[axis] = totalMin;
        preferred[axis] = totalPreferred;
        flexible[axis] = totalFlexible;
    }

    /// <summary>The inset at which content of that size begins, as padding and alignment ask for.</summary>
    protected float GetStartOffset(int axis, float requiredWithoutPadding)
    {
        var (leading, both) = axis == 0 ? (padding.Left, padding.Horizontal) : (padding.Top, padding.Vertical);
        return leading + (RectTransform.Size[axis] - (requiredWithoutPadding + both)) * AlignmentOn(axis);
    }

    /// <summary>Puts a child at a distance from the left (axis 0) or top edge (axis 1).</summary>
    protected void SetChildAlongAxis(RectTransform? child, int axis, float inset, float size)
    {
        if (!child.Exists())
            return;
        Driven.Add(child, DrivenKinds.Anchors | DrivenKinds.Position | (axis == 0 ? DrivenKinds.Width : DrivenKinds.Height));
        child.SetInset(axis == 0 ? Edge.Left : Edge.Top, inset, size);
    }

    /// <summary>0 at the start, 0.5 in the middle, 1 at the end.</summary>
    protected float AlignmentOn(int axis) => (axis == 0 ? (int)childAlignment % 3 : (int)childAlignment / 3) * 0.5f;

    private static bool TakesPart(RectTransform child) => child.SceneObject.Get<LayoutElement>() is not { IgnoreLayout: true, IsActive: true };
}
