/*
 * Runs four kinds of long lists through the same tests: scrolling, counts that change during
 * filling or between jumps, and rows whose filling throws. Open builds the list of the given kind,
 * connects its fill callback to Fill and its setter to setCount, and only then sets the count, so
 * that the first rows are filled too. Fill writes the caption and calls the optional hook filled,
 * through which a test steps in. IsViewFull and Shown read the result from the children of the
 * content.
 */
using GameCore.UI;
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Ui.Lists;

/// <summary>10,000 rows, each 100 high, behind a view that is 500 high.</summary>
public class LongListTests : ListTest
{
    private const int Count = 10_000;

    /// <summary>
    /// Made beforehand, so that filling a row builds no string and the allocation check measures
    /// the list alone.
    /// </summary>
    private static readonly string[] captions = [.. Enumerable.Range(0, Count).Select(i => $"Row {i}")];

    private Action<int> setCount = null!;
    private Action<int>? filled;

    public enum Kind
    {
        List,
        ListView,
        Table,
        VirtualList,
    }

    public static TheoryData<Kind> Kinds => new(Enum.GetValues<Kind>());

    // What fits, the margin that the kind keeps, and one row at each edge.
    [Theory]
    [InlineData(Kind.List, 5 + 2)]
    [InlineData(Kind.ListView, 5 + 2)]
    [InlineData(Kind.Table, 3 * (5 + 2 + 2))]
    [InlineData(Kind.VirtualList, 5 + 2 + 2)]
    public void ScrollingKeepsTheViewFullAndAllocatesNothing(Kind kind, int mostElements)
    {
        Open(kind);
        Step(2);

        View.Velocity = new(0, 3000);
        for (var i = 0; i < 60; i++)
        {
            Step();
            Assert.True(IsViewFull(), $"Gap at {Content.AnchoredPosition.Y}");
        }

        View.Stop();
        var end = Content.Size.Y - 500;
        // Jumps of 470 leave only 30 of the previous view, so nearly all that is shown has to
        // change at once.
        for (var y = Content.AnchoredPosition.Y; y < end; y += 470)
        {
            Content.AnchoredPosition = new(0, y);
            Step();
            Assert.True(IsViewFull(), $"Gap at {y}");
        }

        // ChildCount includes inactive children, so elements kept for reuse fall under the limit
        // as well.
        Assert.InRange(Content.ChildCount, 5, mostElements);

        // The first 100 frames let one-time costs pass before the 300 measured ones. IsViewFull
        // allocates lists itself and therefore stays outside the measured stretch.
        ScrollUp(100);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        ScrollUp(300);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Assert.True(IsViewFull());
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void AnOwnerMayAddRowsWhileItFillsOne(Kind kind)
    {
        Open(kind);
        filled = index =>
        {
            if (index != 2)
                return;
            // Cleared before the nested call, which may fill row 2 again and would then call
            // itself without end.
            filled = null;
            setCount(4);
        };
        setCount(3);
        Step(3);
        Assert.Equal(captions[..4], Shown());
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void ANewCountBetweenTwoJumpsLeavesNoGap(Kind kind)
    {
        Open(kind);
        Step(2);
        // No step runs between the two jumps, so the new count arrives while the content stands
        // far beyond the four rows.
        Content.AnchoredPosition = new(0, 50_000);
        setCount(4);
        Content.AnchoredPosition = new(0, 0);
        Step(2);
        Assert.Equal(captions[..4], Shown());
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void ARowThatCannotBeFilledCostsNoMoreThanItself(Kind kind)
    {
        Open(kind);
        filled = static index =>
        {
            // At 4000 the top row has index 40, or 120 in the table with its three cells to a row,
            // so jumps there meet a row that throws. If each of the 50 jumps left an element
            // behind, the children would soon exceed the limit of 27.
            if (index is 40 or 120)
                throw new InvalidOperationException("Its data is missing.");
        };
        for (var i = 0; i < 100; i++)
        {
            Content.AnchoredPosition = new(0, i % 2 == 0 ? 4000 : 3000);
            Step(2);
            Assert.True(IsViewFull());
        }

        Assert.InRange(Content.ChildCount, 5, 3 * (5 + 2 + 2));
    }

    [Fact]
    public void ATemplateAsksForAThousandRowsAtMost() =>
        Assert.Equal(1000, Open<CUIList>("<ScrollView content='Content'/> <CUIList m_elementAmount='2000000000'/>").GetElementAmount());

    /// <summary>
    /// Sorted because the children need not stand in the order of their index. Inactive ones and
    /// those placed outside the width of 300 do not count.
    /// </summary>
    private IEnumerable<string> Shown() => Content.Children
        .Where(child => child.SceneObject.ActiveSelf && ((RectTransform)child).AnchoredPosition.X is >= 0 and < 300)
        .Select(child => child.SceneObject.GetBelow<Label>()!.Text).Order();

    private void ScrollUp(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Content.AnchoredPosition -= new System.Numerics.Vector2(0, 47);
            Step();
        }
    }

    private void Open(Kind kind)
    {
        const string Row = "<Image/> <Object name='Caption' size='90 30'> <Label/> </Object>";
        switch (kind)
        {
            case Kind.List:
                var list = Open<CUIList>("<ScrollView content='Content'/> <CUIList m_elementTemplate='Row' m_useOptimized='true'/>",
                    children: $"<Object name='Row' active='false' size='300 100'> {Row} <CUIListElement/> </Object>");
                list.onInitElement += (_, index, element) => Fill(element!.Transform, index);
                setCount = list.SetCount;
                break;
            case Kind.ListView:
                var listView = Open<CUIListView>(
                    "<ScrollView content='Content'/> <CUIListView m_cellTemplate='Row' m_content='Content' m_pivot='Content' m_useOptimized='true'/>",
                    children: $"<Object name='Row' active='false' size='300 100'> {Row} <CUIListCell/> </Object>");
                listView.onInitElement += (_, index, cell) => Fill(cell!.Transform, index);
                setCount = listView.SetCount;
                break;
            case Kind.Table:
                var table = Open<CUITableView>("<ScrollView content='Content' horizontal='false'/>", "<CUITableView/>",
                    $"<Object name='Row' active='false' size='100 100'> {Row} </Object>");
                var template = View.Transform.FindChild("Row")!.SceneObject;
                // A null cell gets a copy of the template, and a cell that comes back is only
                // filled anew. The template is inactive, so its copy has to be switched on.
                table.onInitItem = (ref cell, index, _) =>
                {
                    cell ??= new(index, (RectTransform)SceneObject.Copy(template, table.Transform).Transform);
                    cell.trans.SceneObject.ActiveSelf = true;
                    Fill(cell.trans, index);
                };
                setCount = table.SetItemCount;
                break;
            case Kind.VirtualList:
                var virtualList = Open<UIVirtualList>("<ScrollView content='Content' horizontal='false'/>",
                    "<UIVirtualList scrollRect='..' itemTemplate='../Row'/>", $"<Object name='Row' size='300 100'> {Row} </Object>");
                virtualList.onItemRefresh = row => Fill(row.rect, row.itemIndex);
                setCount = virtualList.SetItemCount;
                break;
        }

        setCount(Count);
    }

    private void Fill(Transform row, int index)
    {
        row.SceneObject.GetBelow<Label>()!.Text = captions[index];
        // Called after the caption is set, so a row whose hook throws has its text already.
        filled?.Invoke(index);
    }

    /// <summary>Whether elements cover the left, the middle and the right of the view from top to bottom.</summary>
    private bool IsViewFull()
    {
        var elements = Content.Children.Where(child => child.SceneObject.ActiveSelf).Cast<RectTransform>()
            .Select(rect => (Left: rect.LocalPosition.X + rect.Rect.XMin, Top: -rect.LocalPosition.Y - rect.Rect.YMax, rect.Size))
            .OrderBy(element => element.Top).ToList();
        // One x for each third of the width, since the cells of the table are only 100 wide.
        foreach (var x in (ReadOnlySpan<float>)[10, 150, 290])
        {
            // Goes down from the upper edge of the view; an element extends the covered stretch
            // only if it begins at or above its end. With the view at 3000, rows at 3000 and 3100
            // cover up to 3200. If the next one began at 3300, covered would stay at 3200, short
            // of 3500.
            var covered = Content.AnchoredPosition.Y;
            foreach (var (left, top, size) in elements)
            {
                if (x >= left && x <= left + size.X && top <= covered)
                    covered = Math.Max(covered, top + size.Y);
            }

            if (covered < Content.AnchoredPosition.Y + 500)
                return false;
        }

        return true;
    }
}
