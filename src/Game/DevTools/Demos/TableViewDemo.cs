/*
 * Feeds a CUITableView from a template: the table asks OnInitItem for an item by index, and
 * CellFrom supplies it for naming and numbering.
 */
using System.Globalization;
using Hushery.Engine;

/// <summary>Fills a table with numbered items.</summary>
public class TableViewDemo : Component
{
    [Setting(Required = true)] public CUITableView table = null!;
    [Setting(Required = true)] public SceneObject itemPfb = null!;
    [Setting] public int count;

    public void OnInitItem(ref CTableCell? cell, int index, int cellNum)
    {
        var item = table.CellFrom(itemPfb, ref cell, index);
        item.Name = $"Item_{index}";
        item.Transform.FindChild("Text")!.SceneObject.Get<Label>()!.Text = index.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        itemPfb.ActiveSelf = false;
        // Subscribed before the count is set, so that the handler is in place when the table first
        // asks for items.
        table.onInitItem += OnInitItem;
        table.SetItemCount(count);
    }
}
