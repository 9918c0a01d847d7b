/*
 * Opens a paged view of five pages, each 300 wide, and checks where it comes to rest after swipes,
 * hidden pages and timed turns. OpenPages builds the view and Drag plays one finger movement
 * through PointerInput. Frames pass in Step alone, so a test steps after a change before it reads
 * the page index, the content's offset or the dots.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Lists;

public class PageViewTests : ListTest
{
    [Theory]
    // A quick swipe turns one page, in whichever direction the last step went.
    [InlineData(2, -60, 0, 0, 3)]
    [InlineData(2, 60, 0, 0, 1)]
    [InlineData(0, 60, 0, 0, 0)]
    // At rest before the release, or mainly up or down: the nearest page.
    [InlineData(2, -60, 0, 30, 2)]
    [InlineData(2, -200, 0, 30, 3)]
    [InlineData(2, -60, 90, 0, 2)]
    public void AReleasedDragEndsOnAPage(int start, float right, float up, int framesAtRest, int end)
    {
        var page = OpenPages("");
        page.MoveToIndex(start);
        Step(60);
        Drag(new(right, up), framesAtRest);
        Step(60);

        Assert.Equal(end, page.Index);
        // Page n rests with the content at -300 * n, so page 3 is at -900.
        Assert.Equal(-300 * end, Content.AnchoredPosition.X, 0.1f);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(4, 2)]
    public void StaysOnItsPageWhileLaterOnesAreHidden(int before, int after)
    {
        var page = OpenPages("");
        page.Index = before;
        Step(60);
        // Pages 3 and 4 go, which leaves 2 as the last. A view on 4 must fall back to it, from
        // -1200 to -600, while a view on 2 must not move.
        foreach (var hidden in Content.Children.Skip(3))
            hidden.SceneObject.ActiveSelf = false;
        Step(60);

        Assert.Equal((after, -300 * after), (page.Index, MathF.Round(Content.AnchoredPosition.X)));
    }

    [Fact]
    public void PullingOverTheEndReportsNoPageThatIsNotThere()
    {
        var page = OpenPages("needUpdate='true'");
        List<int> reported = [];
        page.Init((now, _) => reported.Add(now), 0);
        page.MoveToIndex(4);
        Step(60);
        Drag(new(-280, 0), 10);
        Step(60);

        // Each page is reported once on the way from 0 to 4. The pull past the end adds neither a
        // 5 nor a second 4.
        Assert.Equal([0, 1, 2, 3, 4], reported);
    }

    [Fact]
    public void TurnsThePagesAndShowsADotForEach()
    {
        var page = OpenPages("", "<ScrollViewPageBar playInterval='1' tipsRoot='Dots' tipsItemTemplate='Dots/Dot'/>");
        var bar = page.SceneObject.Get<ScrollViewPageBar>()!;
        // Two calls in a row must end with five dots and not eight, which the five digits below
        // prove.
        bar.SetTipsCount(3);
        bar.SetTipsCount(5);

        Assert.Equal("10000", Dots());
        Step(70);
        Assert.Equal("01000", Dots());
        // The finger is held for 70 frames, as long as the wait that turned a page above, yet the
        // view moves on by one page: the bar turns nothing under a finger.
        Drag(new(-200, 0), 70);
        Assert.Equal("00100", Dots());
        Step(55);
        Assert.Equal("00100", Dots());
        // From page 2 the bar goes on past the last page and starts again at 0.
        Step(150);
        Assert.Equal((0, "10000"), (page.Index, Dots()));

        // Inactive dots are left out, so the string's length is the number of dots shown.
        string Dots() => string.Concat(bar.tipsRoot!.Children.Where(dot => dot.SceneObject.ActiveSelf).Select(dot => dot.SceneObject.Get<Toggle>()!.IsOn ? 1 : 0));
    }

    private ScrollViewPage OpenPages(string settings, string bar = "")
    {
        var pages = string.Concat(Enumerable.Range(0, 5).Select(i => $"<Object name='{i}' size='300 500'/>"));
        return Open<ScrollViewPage>($"<ScrollViewPage content='Content' vertical='false' {settings}/> {bar}", "<RowGroup/> <SizeFitter width='Preferred'/>",
            "<Object name='Dots'> <ToggleGroup/> <Object name='Dot'> <Toggle group='..'/> </Object> </Object>", pages);
    }

    /// <summary>
    /// Moves in ten equal steps, one frame each, so a way of -60 makes 6 a frame. With no frames at
    /// rest the release follows the last movement directly, which makes it a swipe.
    /// </summary>
    private void Drag(Vector2 way, int framesAtRest)
    {
        var start = new Vector2(375, 667);
        PointerInput.MoveTo(start);
        PointerInput.Press();
        Step();
        for (var i = 1; i <= 10; i++)
        {
            PointerInput.MoveTo(start + way * i / 10);
            Step();
        }

        Step(framesAtRest);
        PointerInput.Release();
        Step();
    }
}
