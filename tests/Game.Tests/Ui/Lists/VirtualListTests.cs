/*
 * Checks a list of 1000 rows that fills those in and around its view and takes its objects back
 * into use. The refresh callback notes each row's object by index, so clearing that record before
 * a move shows what the move alone refreshed.
 */
using GameCore.UI;
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Lists;

public class VirtualListTests : ListTest
{
    [Fact]
    public void ShowsTheViewAndARowAtEachEnd()
    {
        var list = Open<UIVirtualList>("<ScrollView content='Content'/>", "<UIVirtualList scrollRect='..' itemTemplate='Row' padding='10 10 20 0'/>",
            contentChildren: "<Object name='Row' size='300 100'/>");
        Dictionary<int, RectTransform> rows = [];
        list.onItemRefresh = row => rows[row.itemIndex] = row.rect;
        list.SetItemCount(1000);
        Step();

        // Rows 0 to 4 reach into the view of 500, and row 5 waits below it.
        Assert.Equal(Enumerable.Range(0, 6), rows.Keys.Order());
        Assert.Equal(100_020, Content.Size.Y);
        Assert.All(rows, row => Assert.Equal((true, $"10 {row.Key * 100 + 20}", 280), (row.Value.SceneObject.ActiveInTree, PlaceOf(row.Value), row.Value.Size.X)));

        rows.Clear();
        Content.AnchoredPosition = new(0, 1000);
        Step();
        // Row 9 spans 920 to 1020 and still shows at the top; row 15 starts at 1520, just below
        // the view's end at 1500.
        Assert.Equal(Enumerable.Range(9, 7), rows.Keys.Order());

        // A row that comes back gets its old object, and is filled again.
        var ninth = rows[9];
        foreach (var y in (ReadOnlySpan<float>)[1050, 1100, 1050])
        {
            rows.Clear();
            Content.AnchoredPosition = new(0, y);
            Step();
        }

        Assert.Equal(ninth, Assert.Single(rows).Value);
    }
}
