/*
 * Works out where the cells of a scrolled table stand and keeps cell objects only for the items in
 * or near the view. DoLayout computes the grid, derives the range of visible items from the scroll
 * position, puts cells outside it on the idle stack and has onInitItem fill those that come in.
 * Ranges include their minimum and exclude their maximum. The last range and the last placed grid
 * are remembered, so that a pass touches only what has changed, unless a refill is requested.
 */
using System.Numerics;
using Hushery.Engine;

public partial class CUITableView
{
    // Keeps a quotient that should be whole from being rounded to its neighbour.
    private const float Tolerance = 0.001f;

    /// <summary>All that the places of the cells depend on.</summary>
    private readonly record struct Grid(Vector2 Cell, Vector2 Spacing, Vector2 Offset, int Columns, int Rows, int CellsPerLine, Axis Axis, Corner Corner);

    /// <summary>
    /// Compared by value: when grid differs from placedGrid, the cells in use still stand where the
    /// older grid put them.
    /// </summary>
    private Grid grid, placedGrid;
    private Vector2 m_contentSize;
    private int m_lastMinIndex, m_lastMaxIndex;

    private Vector2 ViewSize => m_ScrollView.Exists() ? ((RectTransform)m_ScrollView.Transform).Size : Vector2.Zero;

    /// <summary>Brings the cells in line with what is in view.</summary>
    public void DoLayout()
    {
        DoCalculateLayout();
        // The direction in which a line is filled. With no extent there, the pass stops and
        // m_isDirty stays set by DoCalculateLayout.
        var line = m_StartAxis == Axis.Horizontal ? 0 : 1;
        if (RectTransform.Size[line] == 0)
            return;

        // Cleared before any callback runs, so that a request made while a cell is filled survives
        // until the check at the end.
        var refill = m_needUpdateItem;
        m_needUpdateItem = false;
        var (min, max) = VisibleItems();
        RecycleOutside(min, max, refill);
        if (grid != placedGrid)
        {
            placedGrid = grid;
            foreach (var cell in m_useItemTrans)
                Place(cell);
        }

        // Items of the last range already have cells: going from 0–10 to 3–13 shows only 10, 11
        // and 12.
        for (var i = min; i < max; i++)
        {
            if (i < m_lastMinIndex || i >= m_lastMaxIndex)
                Show(i);
        }

        (m_lastMinIndex, m_lastMaxIndex) = (min, max);

        // The owner may ask for more while it fills a cell.
        m_isDirty = m_needUpdateItem || grid != placedGrid;
    }

    private void DoCalculateLayout()
    {
        var view = ViewSize;
        // A size of 0 or less makes the cell as large as the view in that direction.
        var cell = new Vector2(m_CellSize.X > 0 ? m_CellSize.X : view.X, m_CellSize.Y > 0 ? m_CellSize.Y : view.Y);
        var isRowwise = m_StartAxis == Axis.Horizontal;
        var perLine = CellsPerLine(view, cell);
        var filled = Math.Min(perLine, m_itemCount);
        var lines = (int)MathF.Ceiling((float)m_itemCount / perLine);
        var (columns, rows) = isRowwise ? (filled, lines) : (lines, filled);

        // The last cell has no gap after it: 3 columns of 100 with spacing 10 need 330 - 10 = 320.
        var required = new Vector2(columns, rows) * (cell + m_Spacing) - m_Spacing;
        m_contentSize = isRowwise
            ? view with { Y = Math.Max(view.Y, required.Y + Padding.Vertical) }
            : view with { X = Math.Max(view.X, required.X + Padding.Horizontal) };
        for (var axis = 0; axis < 2; axis++)
        {
            RectTransform.SetSize(axis, m_contentSize[axis]);
            SetLayoutInputForAxis(m_contentSize[axis], m_contentSize[axis], 1, axis);
        }

        var offset = new Vector2(GetStartOffset(0, required.X), GetStartOffset(1, required.Y));
        grid = new(cell, m_Spacing, offset, columns, rows, perLine, m_StartAxis, m_StartCorner);
        m_isDirty = true;
    }

    /// <summary>Items in a row, or in a column when those are filled first.</summary>
    private int CellsPerLine(Vector2 view, Vector2 cell)
    {
        var line = m_StartAxis == Axis.Horizontal ? 0 : 1;
        var fixedCount = Math.Max(m_ConstraintCount, 1);
        if (m_Constraint == (line == 0 ? Constraint.FixedColumnCount : Constraint.FixedRowCount))
            return fixedCount;
        // Here the number of lines is fixed instead: 10 items in 3 lines give 4 per line, and 9
        // give 3.
        if (m_Constraint != Constraint.Flexible)
            return Math.Max((int)MathF.Ceiling((float)m_itemCount / fixedCount - Tolerance), 1);

        var room = view[line] - (line == 0 ? Padding.Horizontal : Padding.Vertical);
        // One spacing is added because the last cell needs none: room for 320 with cells of 100
        // and spacing 10 gives 330 / 110 = 3. A cell wider than the room still gets a line.
        return Math.Max((int)MathF.Floor((room + m_Spacing[line] + Tolerance) / (cell[line] + m_Spacing[line])), 1);
    }

    private (int Min, int Max) VisibleItems()
    {
        if (m_itemCount == 0 || !m_ScrollView.Exists())
            return default;

        var isRowwise = m_StartAxis == Axis.Horizontal;
        var (along, lines) = isRowwise ? (1, grid.Rows) : (0, grid.Columns);
        var view = ViewSize[along];
        var scrolled = isRowwise ? 1 - m_ScrollView.NormalizedY : m_ScrollView.NormalizedX;
        // Distance from the first cell to the edge of the view. With 12 lines of 100, spacing 10,
        // no offset or cache and a view of 310, half scrolled gives 500, so first is 4 and end is
        // 8.
        var start = Math.Max(m_contentSize[along] - view, 0) * scrolled - grid.Offset[along];
        var pitch = grid.Cell[along] + grid.Spacing[along];
        var first = Math.Max((int)MathF.Floor((start - m_CachaeSize) / pitch), 0);
        var end = Math.Min((int)MathF.Ceiling((start + view + m_CachaeSize) / pitch), lines);

        var isMirrored = isRowwise ? m_StartCorner >= Corner.LowerLeft : m_StartCorner is Corner.UpperRight or Corner.LowerRight;
        if (isMirrored)
            (first, end) = (lines - end, lines - first);

        // At least one item stays in the range, and a last line that is partly filled is cut off:
        // 10 items at 3 per line end at 10, not 12.
        var min = Math.Clamp(first * grid.CellsPerLine, 0, m_itemCount - 1);
        return (min, Math.Clamp(end * grid.CellsPerLine, min + 1, m_itemCount));
    }

    private void RecycleOutside(int min, int max, bool refill)
    {
        // Runs backwards, because RemoveAt shifts the entries behind the removed one.
        for (var i = m_useItemTrans.Count - 1; i >= 0; i--)
        {
            var cell = m_useItemTrans[i];
            if (cell.index < min || cell.index >= max)
            {
                m_unUseItemTrans.Push(cell);
                cell.Deactive();
                m_useItemTrans.RemoveAt(i);
            }
            else if (refill)
            {
                var same = cell;
                Fill(ref same, cell.index);
            }
        }
    }

    private void Show(int index)
    {
        // With no idle cell this passes null, and the callback can supply one through the
        // reference; if it doesn't, nothing is shown.
        m_unUseItemTrans.TryPop(out var cell);
        Fill(ref cell, index);
        if (cell == null)
            return;

        // Must precede Place, which derives the position from the index.
        cell.index = index;
        m_useItemTrans.Add(cell);
        Place(cell);
    }

    // A cell whose filling fails stays in use: otherwise each try would leave another one behind.
    private void Fill(ref CTableCell? cell, int index)
    {
        try
        {
            onInitItem?.Invoke(ref cell, index, grid.CellsPerLine);
        }
        catch (Exception e)
        {
            LogFailure(e, $"item {index}");
        }
    }

    private void Place(CTableCell cell)
    {
        var (line, inLine) = Math.DivRem(cell.index, grid.CellsPerLine);
        var (column, row) = grid.Axis == Axis.Horizontal ? (inLine, line) : (line, inLine);
        if (grid.Corner is Corner.UpperRight or Corner.LowerRight)
            column = grid.Columns - 1 - column;
        if (grid.Corner is Corner.LowerLeft or Corner.LowerRight)
            row = grid.Rows - 1 - row;

        var inset = grid.Offset + (grid.Cell + grid.Spacing) * new Vector2(column, row);
        SetChildAlongAxis(cell.trans, 0, inset.X, grid.Cell.X);
        SetChildAlongAxis(cell.trans, 1, inset.Y, grid.Cell.Y);
    }
}
