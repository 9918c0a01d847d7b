/*
 * Reports the room a grid of equal cells wants and places the children in it. InputHorizontal has
 * to run first, because its base call gathers the Children that the other steps count.
 * InputVertical then derives the height from the columns that fit the final width, and both
 * placing passes share Place, one axis each.
 */
using System.Numerics;

namespace Hushery.Engine;

public enum GridCorner { UpperLeft, UpperRight, LowerLeft, LowerRight }

public enum GridAxis { Horizontal, Vertical }

/// <summary>Children in cells of one size, as many side by side as fit, and at least one.</summary>
public class GridGroup : LayoutGroup
{
    private Vector2 cellSize = new(100), spacing;
    private GridCorner startCorner;
    private GridAxis startAxis;

    [Setting]
    public Vector2 CellSize
    {
        get => cellSize;
        set => SetProperty(ref cellSize, value);
    }

    [Setting]
    public Vector2 Spacing
    {
        get => spacing;
        set => SetProperty(ref spacing, value);
    }

    /// <summary>Where the first child stands.</summary>
    [Setting]
    public GridCorner StartCorner
    {
        get => startCorner;
        set => SetProperty(ref startCorner, value);
    }

    /// <summary>Whether children fill a row or a column first.</summary>
    [Setting]
    public GridAxis StartAxis
    {
        get => startAxis;
        set => SetProperty(ref startAxis, value);
    }

    public override void InputHorizontal()
    {
        base.InputHorizontal();
        // Prefers a grid about as wide as it is high: 10 children give a root of 3.16, so 4
        // columns. The minimum is one column.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(Children.Count));
        SetLayoutInputForAxis(Padding.Horizontal + Span(0, 1), Padding.Horizontal + Span(0, columns), -1, 0);
    }

    public override void InputVertical()
    {
        var height = Padding.Vertical + Span(1, Lines(Fitting(0)));
        SetLayoutInputForAxis(height, height, -1, 1);
    }

    public override void PlaceHorizontal() => Place(0);
    public override void PlaceVertical() => Place(1);

    private void Place(int axis)
    {
        var byRows = startAxis == GridAxis.Horizontal;
        var perLine = Fitting(byRows ? 0 : 1);
        // With room for 5 but only 2 children, alignment goes by the 2 cells in use.
        var used = Math.Min(perLine, Children.Count);
        var count = axis == 0 == byRows ? used : Lines(perLine);
        var start = GetStartOffset(axis, Span(axis, count));
        var mirrored = axis == 0
            ? startCorner is GridCorner.UpperRight or GridCorner.LowerRight
            : startCorner is GridCorner.LowerLeft or GridCorner.LowerRight;

        for (var i = 0; i < Children.Count; i++)
        {
            // By rows with 3 per line, child 5 gets column 5 % 3 = 2 and row 5 / 3 = 1. Mirrored
            // among 3 columns, column 2 becomes 0.
            var at = axis == 0 == byRows ? i % perLine : i / perLine;
            if (mirrored)
                at = count - 1 - at;
            SetChildAlongAxis(Children[i], axis, start + (cellSize[axis] + spacing[axis]) * at, cellSize[axis]);
        }
    }

    /// <summary>
    /// The last cell needs no spacing after it, so one is added to the room: 320 with cells of 100
    /// and spacing 10 gives 330 / 110 = 3. The result is at least 1, as callers divide by it.
    /// </summary>
    private int Fitting(int axis)
    {
        var room = RectTransform.Size[axis] - (axis == 0 ? Padding.Horizontal : Padding.Vertical);
        var step = cellSize[axis] + spacing[axis];
        // A hair of tolerance, so that an exact fit survives rounding.
        return step > 0 ? Math.Max(1, (int)((room + spacing[axis] + 0.001f) / step)) : Math.Max(1, Children.Count);
    }

    private int Lines(int perLine) => (Children.Count + perLine - 1) / perLine;

    private float Span(int axis, int count) => count > 0 ? count * (cellSize[axis] + spacing[axis]) - spacing[axis] : 0;
}
