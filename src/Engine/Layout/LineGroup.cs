/*
 * Measures what the children ask for and places them in sequence along Line, or each by itself
 * across the other axis. LayoutQueue measures and places the width before it measures the height,
 * so heights are asked for with widths already set. Measure stores the children's summed or
 * largest wishes as the group's own, and PlaceInLine reads these totals back to divide the real
 * size, so an axis must be measured before it is placed.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Places the children one after the other.</summary>
public abstract class LineGroup : LayoutGroup
{
    private float spacing;
    private bool controlWidth, controlHeight, expandWidth, expandHeight;

    [Setting]
    public float Spacing
    {
        get => spacing;
        set => SetProperty(ref spacing, value);
    }

    /// <summary>Gives the children the width they prefer; otherwise they keep their own.</summary>
    [Setting]
    public bool ControlWidth
    {
        get => controlWidth;
        set => SetProperty(ref controlWidth, value);
    }

    /// <inheritdoc cref="ControlWidth"/>
    [Setting]
    public bool ControlHeight
    {
        get => controlHeight;
        set => SetProperty(ref controlHeight, value);
    }

    /// <summary>Shares out the width that is left over.</summary>
    [Setting]
    public bool ExpandWidth
    {
        get => expandWidth;
        set => SetProperty(ref expandWidth, value);
    }

    /// <inheritdoc cref="ExpandWidth"/>
    [Setting]
    public bool ExpandHeight
    {
        get => expandHeight;
        set => SetProperty(ref expandHeight, value);
    }

    /// <summary>The axis along which the children follow each other.</summary>
    protected abstract int Line { get; }

    public override void InputHorizontal()
    {
        base.InputHorizontal();
        Measure(0);
    }

    public override void InputVertical() => Measure(1);
    public override void PlaceHorizontal() => Place(0);
    public override void PlaceVertical() => Place(1);

    /// <summary>
    /// A child whose size isn't controlled asks for exactly its present size, so only the expand
    /// flag can enlarge its cell. That flag raises the flexible part to at least 1.
    /// </summary>
    private (float Min, float Preferred, float Flexible) Wishes(RectTransform child, int axis)
    {
        var expands = (axis == 0 ? expandWidth : expandHeight) ? 1f : 0f;
        if (!Controls(axis))
            return (child.Size[axis], child.Size[axis], expands);
        return (LayoutSizes.Min(child, axis), LayoutSizes.Preferred(child, axis), Math.Max(LayoutSizes.Flexible(child, axis), expands));
    }

    private bool Controls(int axis) => axis == 0 ? controlWidth : controlHeight;

    private void Measure(int axis)
    {
        var total = Vector3.Zero;
        foreach (var child in Children)
        {
            var (min, preferred, flexible) = Wishes(child, axis);
            var wish = new Vector3(min, preferred, flexible);
            // Wishes add up along the line, while across it the largest counts. Preferred sizes 40
            // and 60 with spacing 10 and no padding give 110 along and 60 across.
            total = axis == Line ? total + wish : Vector3.Max(total, wish);
        }
        var extra = (axis == 0 ? Padding.Horizontal : Padding.Vertical) + (axis == Line ? spacing * Math.Max(Children.Count - 1, 0) : 0);
        SetLayoutInputForAxis(total.X + extra, Math.Max(total.X, total.Y) + extra, total.Z, axis);
    }

    private void Place(int axis)
    {
        if (axis == Line)
            PlaceInLine(axis);
        else
            PlaceAcross(axis);
    }

    private void PlaceAcross(int axis)
    {
        var room = RectTransform.Size[axis] - (axis == 0 ? Padding.Horizontal : Padding.Vertical);
        foreach (var child in Children)
        {
            var (min, preferred, flexible) = Wishes(child, axis);
            // The minimum wins even when it overflows: in a room of 200, a minimum of 250 gives
            // 250.
            var cell = Math.Max(min, flexible > 0 ? room : Math.Min(room, preferred));
            Put(child, axis, GetStartOffset(axis, cell), cell);
        }
    }

    private void PlaceInLine(int axis)
    {
        var (min, preferred, flexible) = axis == 0
            ? (MinWidth, PreferredWidth, FlexibleWidth)
            : (MinHeight, PreferredHeight, FlexibleHeight);
        var size = RectTransform.Size[axis];
        var surplus = Math.Max(size - preferred, 0);
        // Ease takes cells from minimum to preferred, then share goes beyond. Two children of
        // minimum 50 and preferred 100, without spacing or padding, get 75 each in a size of 150;
        // in 300, with flexible 1 each, they get 150.
        var share = flexible > 0 ? surplus / flexible : 0;
        var ease = preferred > min ? Math.Clamp((size - min) / (preferred - min), 0, 1) : 0;
        var padding = axis == 0 ? Padding.Horizontal : Padding.Vertical;
        // Measured sizes include the padding, so it comes off again before space that no child
        // claims is used for alignment.
        var inset = surplus > 0 && flexible == 0 ? GetStartOffset(axis, preferred - padding) : axis == 0 ? Padding.Left : Padding.Top;

        foreach (var child in Children)
        {
            var wish = Wishes(child, axis);
            var cell = wish.Min + (wish.Preferred - wish.Min) * ease + wish.Flexible * share;
            Put(child, axis, inset, cell);
            inset += cell + spacing;
        }
    }

    private void Put(RectTransform child, int axis, float inset, float cell)
    {
        // An uncontrolled child is only shifted within its cell: 40 wide in a cell of 100 with
        // alignment 0.5, it starts 30 further in.
        if (Controls(axis))
            SetChildAlongAxis(child, axis, inset, cell);
        else
            SetChildAlongAxis(child, axis, inset + (cell - child.Size[axis]) * AlignmentOn(axis), child.Size[axis]);
    }
}
