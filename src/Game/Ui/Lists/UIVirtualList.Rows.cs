/*
 * Keeps rows in use only around the visible part of the list. Refresh turns the scroll position
 * into a range of items, pools rows outside it, then takes idle rows or copies the template for
 * items that lack one. onItemRefresh fills a row, and the layout pass places it by its itemIndex.
 */
using Hushery.Engine;

namespace GameCore.UI;

public partial class UIVirtualList
{
    private void Refresh()
    {
        var top = ScrolledDistance();
        var bottom = top + ((RectTransform)scrollRect.Transform).Size.Y;
        // With rows 50 high, a top of 120 and a bottom of 320, first is 2 - 1 = 1 and last is 7 +
        // 1 = 8, so the loop below fills items 1 to 7.
        var first = Math.Max((int)MathF.Floor(top / RowHeight) - EXTRA_ROW_COUNT, 0);
        var last = Math.Min(itemCount, (int)MathF.Ceiling(bottom / RowHeight) + EXTRA_ROW_COUNT);

        var hasChanged = false;
        // Backwards, because PoolRow removes the entry at i.
        for (var i = m_visibleRows.Count - 1; i >= 0; i--)
        {
            if (m_visibleRows[i].itemIndex >= first && m_visibleRows[i].itemIndex <= last)
                continue;
            PoolRow(i);
            hasChanged = true;
        }

        for (var i = first; i < last; i++)
        {
            if (IndexOf(m_visibleRows, i) >= 0)
                continue;
            m_visibleRows.Add(GetRow(i));
            hasChanged = true;
        }

        // The counts also differ when ClearItems has pooled the rows and none came back, as with
        // no items.
        if (hasChanged || m_visibleRows.Count != m_visibleRowCount)
            LayoutQueue.MarkDirty(RectTransform);
        m_visibleRowCount = m_visibleRows.Count;
    }

    private float ScrolledDistance()
    {
        var content = scrollRect.Content;
        // Where the list is itself the content, its position must count only once.
        if (!content.Exists() || content == RectTransform)
            return RectTransform.AnchoredPosition.Y;
        return content.AnchoredPosition.Y + RectTransform.AnchoredPosition.Y;
    }

    /// <summary>Takes an idle row, best the one that showed the item before.</summary>
    private Row GetRow(int itemIndex)
    {
        var at = IndexOf(m_poolRows, itemIndex);
        if (at < 0)
            at = m_poolRows.Count - 1;

        Row row;
        if (at < 0)
        {
            row = CreateRow();
        }
        else
        {
            row = m_poolRows[at];
            m_poolRows.RemoveAt(at);
        }

        row.rect.SceneObject.ActiveSelf = true;
        SetRow(row, itemIndex);
        return row;
    }

    private void SetRow(Row row, int itemIndex)
    {
        row.itemIndex = itemIndex;
        // A handler that throws must not keep the remaining rows from being filled.
        try
        {
            onItemRefresh?.Invoke(row);
        }
        catch (Exception e)
        {
            LogFailure(e, $"item {itemIndex}");
        }
    }

    private Row CreateRow() => new() { rect = (RectTransform)SceneObject.Copy(itemTemplate, Transform).Transform };

    private void PoolRow(int visibleIndex)
    {
        m_poolRows.Add(m_visibleRows[visibleIndex]);
        m_visibleRows.RemoveAt(visibleIndex);
    }

    private static int IndexOf(List<Row> rows, int itemIndex)
    {
        for (var i = 0; i < rows.Count; i++)
        {
            if (rows[i].itemIndex == itemIndex)
                return i;
        }

        return -1;
    }
}
