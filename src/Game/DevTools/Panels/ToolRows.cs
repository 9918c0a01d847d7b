using Hushery.Engine;

/// <summary>What the tools' lists share.</summary>
internal static class ToolRows
{
    // More never fits a row, and a line of the log can be as long as a server's reply.
    private const int LongestRow = 110;
    private const int CutStep = 6;

    /// <summary>The object of a table's cell. A missing cell is made from the template first.</summary>
    public static SceneObject CellFrom(this CUITableView table, SceneObject template, ref CTableCell? cell, int index)
    {
        cell ??= new CTableCell(index, (RectTransform)SceneObject.Copy(template, table.Transform).Transform);
        cell.trans.SceneObject.ActiveSelf = true;
        return cell.trans.SceneObject;
    }

    /// <summary>Shows as much of a text as the label has room for, as one paragraph.</summary>
    public static void ShowBeginning(this Label label, string text)
    {
        var room = label.RectTransform.Size;
        for (var length = Math.Min(text.Length, LongestRow); ; length -= CutStep)
        {
            var end = length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length;
            label.Text = text[..end].ReplaceLineEndings(" ") + (end < text.Length ? "…" : "");
            if (length <= CutStep || label.HeightAt(room.X) <= room.Y)
                return;
        }
    }
}
