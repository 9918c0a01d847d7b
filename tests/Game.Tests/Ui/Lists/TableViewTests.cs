/*
 * Checks a grid that has cells just for the rows in and near its view. OpenTable supplies the
 * callback that makes a cell or keeps the one it is handed. The tests then set a count, move the
 * content or change the grid, and step a frame before they read GetItems.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Lists;

public class TableViewTests : ListTest
{
    [Fact]
    public void ShowsTheViewAndItsMargin()
    {
        var table = OpenTable("");
        table.SetItemCount(1000);
        Step();

        // Three cells of 100 fill a row of 300, so 1000 items need 334 rows, or 33,400. Cells 0 to
        // 17 are six rows: five for the view's height of 500 and one as margin.
        Assert.Equal(33_400, Content.Size.Y);
        Assert.Equal(Enumerable.Range(0, 18), table.GetItems().Select(cell => cell.index));

        table.SetItemCount(0);
        Step();
        Assert.Empty(table.GetItems());
        // Without items the content keeps the height of the view instead of shrinking to 0.
        Assert.Equal(500, Content.Size.Y);
    }

    /// <summary>
    /// The padding of 30 left and 10 right leaves 260 of 300, room for two columns. Centred, half
    /// of the spare 60 is added on the left: 30 + 30 = 60.
    /// </summary>
    [Theory]
    [InlineData("", "0 0, 100 0")]
    [InlineData("m_StartCorner='LowerRight'", "200 400, 100 400")]
    [InlineData("m_StartCorner='UpperRight' m_StartAxis='Vertical'", "200 0, 200 100")]
    [InlineData("padding='30 10 5 0'", "30 5, 130 5")]
    [InlineData("padding='30 10 5 0' childAlignment='UpperCenter'", "60 5, 160 5")]
    public void ItemsStartInTheirCorner(string settings, string firstTwo)
    {
        var table = OpenTable(settings);
        table.SetItemCount(15);
        Step();

        Assert.Equal(firstTwo, string.Join(", ", table.GetItems().Take(2).Select(cell => PlaceOf(cell.trans))));
    }

    [Theory]
    [InlineData("UpperLeft")]
    [InlineData("LowerRight")]
    public void HighRowsCoverTheViewWhereverItIs(string corner)
    {
        var table = OpenTable($"m_StartCorner='{corner}' m_CellSize='300 300'");
        table.SetItemCount(1000);
        Step();

        // The stride is no multiple of the row height of 300, so the view's top falls on varying
        // points within a row.
        for (var y = 0f; y < 300 * 1000 - 500; y += 7919)
        {
            Content.AnchoredPosition = new(0, y);
            Step();
            // Turns positions that grow upwards into depths below the content's top, to compare
            // them with y.
            var tops = table.GetItems().Select(cell => -cell.trans.LocalPosition.Y - cell.trans.Rect.YMax).Order().ToList();
            Assert.InRange(tops[0], y - 700, y);
            Assert.InRange(tops[^1] + 300, y + 500, y + 1200);
            // The distance from first to last row is that of rows without a gap or a double.
            Assert.Equal(300 * (tops.Count - 1), tops[^1] - tops[0]);
        }
    }

    [Fact]
    public void CellsMoveWhenTheGridChanges()
    {
        var table = OpenTable("");
        table.SetItemCount(20);
        Step();
        table.cellSize = new(140, 50);
        Step();

        Assert.Equal("0 0, 140 0, 0 50, 140 50, 0 100", string.Join(", ", table.GetItems().Take(5).Select(cell => PlaceOf(cell.trans))));
        Assert.All(table.GetItems(), cell => Assert.Equal(new Vector2(140, 50), cell.trans.Size));
    }

    [Fact]
    public void ARefillThatIsAskedForWhileFillingIsNotLost()
    {
        var table = OpenTable("");
        var fills = 0;
        table.onInitItem += (ref _, _, _) =>
        {
            if (++fills == 2)
                table.UpdateItems();
        };
        table.SetItemCount(3);
        Step(5);
        // Three cells are filled twice. The request made during the second fill leads to one more
        // full pass, and as the count equals 2 just once, that pass asks for no other.
        Assert.Equal(6, fills);
    }

    private CUITableView OpenTable(string settings)
    {
        var table = Open<CUITableView>("<ScrollView content='Content'/>", $"<CUITableView {settings}/>");
        // A cell is made when the table hands over null; one that comes back is kept.
        table.onInitItem = (ref cell, index, _) => cell ??= new(index, (RectTransform)SceneObject.WithRect("Cell", table.Transform).Transform);
        return table;
    }
}
