/*
 * Checks where list elements stand, how the content is sized and moved, and what selection and
 * dragging do. OpenList builds a CUIList with rows of 100 × 80 in a view of 300 × 500, and
 * SetCount fills it; the tests then read the position of Content, the places of the elements or
 * which elements exist. Where the content or the scrollbar was moved, a step runs before the
 * elements are looked at. Click sends pointer input and serves as a drag when its two points
 * differ.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

namespace Hushery.Game.Tests.Ui.Lists;

/// <summary>Where the elements stand, the selection and the moves. Both lists share this code.</summary>
public class ListLayoutTests : ListTest
{
    private const string Row = "<Object name='Row' active='false' size='100 80'> <HitArea/> <CUIListElement m_autoAddUIEventScript='true'/> </Object>";

    [Theory]
    // The wrap of a grid leads back to 0, not to the offset.
    [InlineData("m_listType='VerticalGrid' m_elementSpacing='10 10' m_elementLayoutOffset='-30'", 3, "0 30, 110 30, 0 120", "300 500")]
    [InlineData("m_listType='HorizontalGrid' m_elementSpacing='10 10' m_elementLayoutOffset='20'", 7, "20 0, 20 90, 20 180, 20 270, 20 360, 130 0, 130 90", "300 500")]
    // What fits exactly stays in its line.
    [InlineData("m_listType='VerticalGrid'", 4, "0 0, 100 0, 200 0, 0 80", "300 500")]
    [InlineData("m_listType='HorizontalGrid' m_elementSpacing='0 130'", 4, "0 0, 0 210, 0 420, 100 0", "300 500")]
    [InlineData("m_listType='Horizontal' m_elementSpacing='10 10'", 4, "0 0, 110 0, 220 0, 330 0", "430 500")]
    [InlineData("m_elementSpacing='0 10'", -3, "", "300 500")]
    public void ElementsStandInTheirOrder(string settings, int count, string places, string contentSize)
    {
        var list = OpenList(settings);
        list.SetCount(count);

        Assert.Equal(places, Places(list));
        Assert.Equal(contentSize, $"{Content.Size.X} {Content.Size.Y}");
    }

    [Fact]
    public void EachElementMayHaveItsOwnSize()
    {
        var list = OpenList("m_elementSpacing='0 10' m_elementLayoutOffset='-20'");
        List<Vector2> sizes = [new(0, 50), new(0, 520)];
        list.SetCount(2, sizes);
        // There is no size for a third element, so the amount stays at two. The second starts at
        // 20 + 50 + 10 = 80 and ends at 600, the height of the content.
        list.SetCount(3, sizes);

        Assert.Equal("0 20, 0 80", Places(list));
        Assert.Equal(new(300, 600), Content.Size);

        list.UnInitialize();
        // The list must not clear the sizes, which belong to its caller.
        Assert.Equal(2, sizes.Count);
    }

    /// <summary>
    /// Two rows take 160 of 500, which leaves 170 above them, and a width of 100 leaves 100 on each
    /// side. The grid centres a full line even for one element: two columns and a gap make 210, so
    /// 45 is left. Twenty rows are higher than the view and start at 0.
    /// </summary>
    [Theory]
    [InlineData("m_listType='Vertical'", 2, 0, -170)]
    [InlineData("m_listType='Vertical' m_autoCenteredBothSides='true'", 2, 100, -170)]
    [InlineData("m_listType='VerticalGrid' m_elementSpacing='10 10'", 1, 45, 0)]
    [InlineData("m_listType='Vertical'", 20, 0, 0)]
    public void FewElementsRestInTheMiddle(string settings, int count, float x, float y)
    {
        var list = OpenList($"{settings} m_autoCenteredElements='true'");
        list.SetCount(count);
        Assert.Equal(new(x, y), Content.AnchoredPosition);

        Step(30);
        Assert.Equal(new(x, y), Content.AnchoredPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AListThatOutgrowsTheViewBeginsAtItsFirstElement(bool isReset)
    {
        var list = OpenList("m_autoCenteredElements='true'");
        list.SetCount(2);
        Step();
        if (isReset)
            list.ResetContentPosition();
        list.SetCount(20);
        Assert.Equal(Vector2.Zero, Content.AnchoredPosition);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void MovesTheLeastWayToAnElement(bool isOptimised)
    {
        var list = OpenList($"m_useOptimized='{isOptimised}'");
        list.SetCount(20);

        // Element 10 ends at 880, so the content moves to 380, just far enough to show its lower
        // edge. Element 8 stands at 640 to 720, already in view, and moves nothing. MoveContent
        // stops at the end, 1600 - 500 = 1100.
        list.MoveElementInScrollArea(10, moveImmediately: true);
        Assert.Equal(11 * 80 - 500, Content.AnchoredPosition.Y);
        list.MoveElementInScrollArea(8, moveImmediately: false);
        Step(15);
        Assert.Equal(11 * 80 - 500, Content.AnchoredPosition.Y);
        list.MoveElementInScrollArea(0, moveImmediately: false);
        Step(15);
        Assert.Equal(0, Content.AnchoredPosition.Y);

        list.MoveContent(new(0, 5000));
        Assert.Equal(20 * 80 - 500, Content.AnchoredPosition.Y);
        Step();
        Assert.Equal(19, list.GetMaxIndexInScrollArea());
    }

    [Theory]
    [InlineData("m_listType='Vertical' m_elementSpacing='0 7'")]
    [InlineData("m_listType='Horizontal'")]
    [InlineData("m_listType='VerticalGrid'")]
    [InlineData("m_listType='HorizontalGrid' m_elementSpacing='20 20'")]
    // Each element stands above the one before.
    [InlineData("m_listType='Vertical' m_elementSpacing='0 -90' m_elementLayoutOffset='-2000'")]
    public void OptimisedListsHaveExactlyTheElementsInView(string settings)
    {
        var list = OpenList($"m_useOptimized='true' {settings}");
        list.SetCount(200);
        // Steps of 333 let the view's edges fall at changing places within the rows, and the way
        // runs past the end of the shorter lists too.
        for (var way = 0f; way < 20_000; way += 333)
        {
            Content.AnchoredPosition = settings.Contains("='Horizontal") ? new(-way, 0) : new(0, way);
            Step();

            Assert.Equal(Enumerable.Range(0, 200).Where(list.IsElementInScrollArea), list.m_usedElementList.Select(element => element.m_index).Order());
        }
    }

    [Fact]
    public void ADraggedElementStaysWhenItIsOutOfView()
    {
        var list = OpenList("m_useOptimized='true'");
        list.SetCount(100);
        list.SetCurrentDraggedElementIndex(1);
        list.MoveContent(new(0, 4000));
        Step();

        // Both elements are out of view; being dragged is what keeps element 1.
        Assert.NotNull(list.GetElemenet(1));
        Assert.Null(list.GetElemenet(2));
    }

    [Theory]
    [InlineData("Vertical", 1, 500f / 1600, 0, 1100)]
    [InlineData("Horizontal", 0, 300f / 2000, -1700, 0)]
    public void TheScrollbarBelowTheListMovesIt(string type, float start, float size, float endX, float endY)
    {
        var list = Open<CUIList>($"<ScrollView content='Content'/> <CUIList m_elementTemplate='Row' m_listType='{type}' m_useOptimized='true'/>",
            children: Row + "<Object name='Bar'> <Scrollbar handle='Handle'/> <Object name='Handle'/> </Object>");
        list.SetCount(20);
        Step();
        var bar = list.m_scrollBar!;
        // A vertical bar starts at 1 and reaches the end of the list at 0; a horizontal one runs
        // the other way. The size is the visible share, 500 of 1600 or 300 of 2000.
        Assert.Equal((start, size), (bar.Value, bar.Size));

        bar.Value = 1 - start;
        Step();
        Assert.Equal(new(endX, endY), Content.AnchoredPosition);
        Assert.NotNull(list.GetElemenet(19));
    }

    [Fact]
    public void AListRightBelowMyBooksStaysEmpty()
    {
        // The outer view gets no ScrollView here, so View and Content are those of the inner list.
        // Its content is sized for ten rows of 80, yet no element is made.
        var list = Open<CUIList>("", children: Row + """
            <Object name="MyBooks">
              <Object name="List" size="300 500"> <ScrollView content="Content"/> <CUIList m_elementTemplate="../../Row"/> <Object name="Content"/> </Object>
            </Object>
            """);
        var filled = 0;
        list.onInitElement += (_, _, _) => filled++;
        list.SetCount(10);

        Assert.Equal((800, 0, 0), (Content.Size.Y, Content.ChildCount, filled));
    }

    [Fact]
    public void ASelectedCellIsTold()
    {
        var list = Open<CUIListView>("<ScrollView content='Content'/> <CUIListView m_cellTemplate='Row' m_content='Content' m_pivot='Content'/>",
            children: Row.Replace("CUIListElement", "CUIListCell"));
        list.SetCount(3);
        var told = 0;
        list.GetElemenet(2)!.onSelected += () => told++;

        list.GetElemenet(2)!.OnSelected(null);
        list.GetElemenet(2)!.OnSelected(null);

        // Selecting the same cell again makes it the last selected one too, but onSelected is not
        // called a second time.
        Assert.Equal((2, 2, 1), (list.GetSelectedIndex(), list.GetLastSelectedIndex(), told));
        Assert.Equal("cell_2", list.GetSelectedElement()!.Name);
    }

    [Fact]
    public void DraggingAnElementScrollsAndClicksNothing()
    {
        var list = OpenList("");
        list.SetCount(20);
        var clicks = 0;
        for (var i = 0; i < 20; i++)
        {
            UIEventListener.AddOnClickListener(list.GetElemenet(i)!.SceneObject, _ => clicks++);
            UIEventListener.AddOnItemClickListener(list.GetElemenet(i)!.SceneObject, _ => clicks++);
        }

        var at = new Vector2(275, 600);
        Click(at, at + new Vector2(0, 150));
        Assert.Equal(0, clicks);
        Assert.InRange(Content.AnchoredPosition.Y, 100, 1000);

        // Two seconds let the glide of the drag run out. The tap then gives two calls, one from
        // each kind of listener.
        Step(120);
        Click(at, at);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void TheDragGoesOnWhenItsElementLeavesTheView()
    {
        var list = OpenList("m_useOptimized='true'");
        list.SetCount(100);
        // The press lands 67 below the view's top edge at 917, on element 0, which is out of view
        // after 80 of the 400. The drag must still go the whole way, with up to 30 more for the
        // glide.
        Click(new(275, 850), new(275, 1250));
        Assert.InRange(Content.AnchoredPosition.Y, 400, 430);
    }

    private void Click(Vector2 from, Vector2 to)
    {
        PointerInput.MoveTo(from);
        PointerInput.Press();
        Step();
        for (var i = 1; i <= 10; i++)
        {
            PointerInput.MoveTo(Vector2.Lerp(from, to, i / 10f));
            Step();
        }

        PointerInput.Release();
        Step();
    }

    private CUIList OpenList(string settings) =>
        Open<CUIList>($"<ScrollView content='Content'/> <CUIList m_elementTemplate='Row' {settings}/>", children: Row);

    /// <summary>
    /// The amount is held to zero or more because Enumerable.Range throws on a negative count.
    /// </summary>
    private static string Places(CUIList list) => string.Join(", ",
        Enumerable.Range(0, Math.Max(list.GetElementAmount(), 0)).Select(i => PlaceOf((RectTransform)list.GetElemenet(i)!.Transform)));
}
