/*
 * Checks how a ScrollView moves its content by drag, glide, spring, wheel, scroll bar and code.
 * The view is 200 by 400, the content 1000 high unless a test resizes it, which leaves 600 to
 * scroll. Input is queued through PointerInput and acts in the next Loop.Step, so the helpers at
 * the end step after each move. Several tests set the content's position directly and expect the
 * view to take up from there.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class ScrollViewTests : IDisposable
{
    private const float Frame = 1 / 60f;

    private readonly ScrollView view;
    private readonly RectTransform content;

    public ScrollViewTests()
    {
        new SceneObject("Events").AddComponent<EventSystem>();
        var rect = Rects.Add("View", Rects.AddCanvas("Canvas"), new(200, 400), new(300, 600));
        rect.SceneObject.AddComponent<HitArea>();
        content = Rects.Add("Content", rect, new(200, 1000));
        // Anchored and turned about its upper left corner, the content rests at zero, and a
        // growing Y moves it up to show what is further down.
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0, 1);
        view = rect.SceneObject.AddComponent<ScrollView>();
        view.Content = content;
        Loop.Step(Frame);
    }

    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// Y runs from 1 at the top to 0 at the bottom: 600 of 600 gives 0, and 660 is 60 too far and
    /// gives 1 - 660 / 600 = -0.1. Content that fits has nowhere to go and gives 0 and 1 wherever
    /// it stands.
    /// </summary>
    [Theory]
    [InlineData(200, 1000, 0, 0, 0, 1)]
    [InlineData(200, 1000, 0, 600, 0, 0)]
    [InlineData(200, 1000, 0, 660, 0, -0.1f)]
    [InlineData(500, 1000, -150, 300, 0.5f, 0.5f)]
    [InlineData(200, 300, 0, 50, 0, 1)]
    [InlineData(200, 400, 0, 0, 0, 1)]
    public void NormalizedPositionFollowsTheContentAtOnce(float width, float height, float x, float y, float normalX, float normalY)
    {
        (content.SizeDelta, content.AnchoredPosition) = (new(width, height), new(x, y));
        Near(new(normalX, normalY), view.NormalizedPosition, 0.001f);

        // Content that fits can't be placed by a normalized position, so there is no way back to
        // check.
        if (width <= 200 && height <= 400)
            return;
        // It is moved elsewhere first, so that the setter has to do the work and the values above
        // can't pass by themselves.
        content.AnchoredPosition = new(-7, 13);
        view.NormalizedPosition = new(normalX, normalY);
        Near(new(x, y), content.AnchoredPosition, 0.01f);
    }

    /// <summary>
    /// The rest position matters only for content no larger than the view; at a height of 400 it
    /// comes to rest at -50. Larger content stays where it is between 0 and 600 and is pulled back
    /// only from beyond.
    /// </summary>
    [Theory]
    [InlineData(1000, 250, 0, 250)]
    [InlineData(1000, 700, 0, 600)]
    [InlineData(1000, -80, 0, 0)]
    [InlineData(300, 40, 0, 0)]
    [InlineData(400, 0, -50, -50)]
    [InlineData(400, -200, -50, -50)]
    public void OnlyWhatLiesOutsideTheBoundsIsPulledBack(float height, float y, float restAt, float expected)
    {
        (content.SizeDelta, content.AnchoredPosition) = (new(200, height), new(0, y));
        view.RestPosition = new(0, restAt);
        Wait(2);
        Assert.Equal(expected, content.AnchoredPosition.Y, 0.001f);
        Assert.Equal(Vector2.Zero, view.Velocity);
    }

    [Fact]
    public void ADragMovesTheContentWhichGlidesOnUntilAPressStopsIt()
    {
        Press(500);
        // The first 10 only turn the press into a drag and don't move the content, so 110 of
        // pointer travel gives 100.
        Drag(510, 610);
        Assert.Equal(100, content.AnchoredPosition.Y, 0.01f);
        Release();
        var released = content.AnchoredPosition.Y;
        Wait(0.1f);
        Assert.InRange(content.AnchoredPosition.Y, released + 20, 599);

        // The press alone has to end the glide, without any drag.
        Press(500);
        var stopped = content.AnchoredPosition.Y;
        Wait(0.2f);
        Assert.Equal(stopped, content.AnchoredPosition.Y);
    }

    [Fact]
    public void APullOverTheEdgeGivesWayLessAndLessAndCanBeTakenUpWithoutAJump()
    {
        Press(700);
        // The pointer pulls the content down from its top edge. The first 110 move it by less than
        // 99, and the next 100 by less than the first did.
        Drag(690, 580);
        var first = -content.AnchoredPosition.Y;
        Drag(480);
        var second = -content.AnchoredPosition.Y - first;
        Assert.InRange(second, 1, first - 1);
        Assert.InRange(first, 1, 99);

        Release();
        // The content is caught while it is still beyond the edge. Its distance there is already
        // weakened, so a new drag must start from the pull that belongs to it; weakening it a
        // second time would make it jump.
        Press(480);
        var held = content.AnchoredPosition.Y;
        Drag(470, 470);
        Drag(471);
        Assert.Equal(held, content.AnchoredPosition.Y, 2f);
        Release();
        Wait(2);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.001f);
    }

    [Fact]
    public void ADragGoesOnAfterItWasBegunAgainOrTheViewWasOff()
    {
        Press(500);
        Drag(510, 530);
        Assert.Equal(20, content.AnchoredPosition.Y, 0.01f);

        content.AnchoredPosition = new(0, 300);
        // A second beginning without a release must take the content's new place, 300, as its
        // start. The velocity set next must not add to the drag: 10 of pointer travel gives
        // exactly 310.
        view.OnBeginDrag(new() { Position = new(300, 530) });
        view.Velocity = new(0, 60);
        Drag(540);
        Assert.Equal(310, content.AnchoredPosition.Y, 0.01f);

        view.Enabled = false;
        Drag(650);
        Assert.Equal(310, content.AnchoredPosition.Y, 0.01f);
        view.Enabled = true;
        // The pointer went from 540 to 650 while the view was off. That way is not made up for;
        // only the 5 after it count.
        Drag(655);
        Assert.Equal(315, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void ListenersHearOfEveryCauseOnceAndMayResizeTheContent()
    {
        var heard = new List<float>();
        view.Changed.Add(at =>
        {
            heard.Add(at.Y);
            // The listener changes the very thing it hears about. At 300 of 600 the position is
            // 0.5; with a height of 1600 the same place is 300 of 1200, or 0.75, which is told in
            // a later step. After that the size stays the same and the telling ends.
            content.SetSize(1, 1600);
        });
        Loop.Step(Frame);
        Assert.Empty(heard);

        content.AnchoredPosition = new(0, 300);
        Loop.Step(Frame);
        Assert.Equal([0.5f], heard);
        Wait(0.1f);
        Assert.Equal([0.5f, 0.75f], heard);

        ((RectTransform)view.Transform).SetSize(1, 800);
        Wait(0.1f);
        // The higher view changes the scrollable length again, and so the position, though the
        // content didn't move: one more event, not one for each step.
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void AScrollBarShowsAndMovesTheContent()
    {
        var track = Rects.Add("Bar", view.Transform, new(20, 400), new(90, 0));
        track.SceneObject.AddComponent<HitArea>();
        var bar = track.SceneObject.AddComponent<Scrollbar>();
        bar.Direction = BarDirection.BottomToTop;
        bar.Handle = Rects.Add("Handle", track, Vector2.Zero);
        view.VerticalBar = bar;
        view.VerticalBarVisibility = BarVisibility.Hide;
        // The bar is right as soon as it is connected, before any step: 400 of 1000 are visible,
        // so the handle takes 0.4 of the 400 long track, or 160.
        Assert.Equal((1, 0.4f), (bar.Value, bar.Size));
        Assert.Equal("0 0 20 160", Rects.FromTopLeft(bar.Handle));

        // The view's top edge is at 800; the handle follows the pointer that holds it.
        Press(750, 390);
        // The handle has 400 - 160 = 240 to move in. Going down by 120 is half of that, and half
        // of 600 is 300.
        Drag(630);
        Assert.Equal(300, content.AnchoredPosition.Y, 0.1f);
        Release();

        // Among thousands of things it can still be held, and leads to the last.
        content.SetSize(1, 100_000);
        bar.Value = 1;
        // In proportion the handle would be less than 4 units long, so a smallest length of 64
        // applies, whatever the length of the track.
        foreach (var way in (int[])[800, 400])
        {
            track.SetSize(1, way);
            Loop.Step(Frame);
            Assert.Equal(64, bar.Handle.Size.Y, 0.01f);
        }
        Press(750, 390);
        // The way left to the handle is 400 - 64 = 336, just what the pointer moves here, so the
        // content must reach its end at 100,000 - 400.
        Drag(414);
        Assert.Equal(99_600, content.AnchoredPosition.Y, 1);
        Release();

        var viewport = Rects.Add("Viewport", view.Transform, Vector2.Zero);
        (viewport.AnchorMin, viewport.AnchorMax) = (Vector2.Zero, Vector2.One);
        (view.Viewport, view.VerticalBarVisibility) = (viewport, BarVisibility.HideAndWiden);
        // While the bar shows, the viewport gives up its width of 20; content that fits hides the
        // bar and gets the full 200 back.
        foreach (var (height, isShown, width) in new[] { (900, true, 180), (100, false, 200) })
        {
            content.SetSize(1, height);
            Loop.Step(Frame);
            Assert.Equal((isShown, width), (bar.SceneObject.ActiveSelf, viewport.Size.X));
        }
    }

    [Fact]
    public void TheWheelMovesTheNearestViewWithinItsBounds()
    {
        PointerInput.MoveTo(new(300, 600));
        PointerInput.Wheel(-2);
        Loop.Step(Frame);
        Assert.Equal(2 * view.WheelStep, content.AnchoredPosition.Y);
        // This is far more than the way back, and the content must stop at the edge at once
        // instead of springing back from beyond it.
        PointerInput.Wheel(100);
        Loop.Step(Frame);
        Assert.Equal(0, content.AnchoredPosition.Y);
    }

    private static void Press(float y, float x = 300)
    {
        PointerInput.MoveTo(new(x, y));
        PointerInput.Press();
        Loop.Step(Frame);
    }

    /// <summary>
    /// Only Y changes, so a drag begun on the scroll bar at 390 stays there. Each position gets a
    /// step of its own, as the first one merely begins the drag.
    /// </summary>
    private static void Drag(params ReadOnlySpan<float> ys)
    {
        foreach (var y in ys)
        {
            PointerInput.MoveTo(PointerInput.Position with { Y = y });
            Loop.Step(Frame);
        }
    }

    private static void Release()
    {
        PointerInput.Release();
        Loop.Step(Frame);
    }

    private static void Wait(float seconds)
    {
        for (; seconds > 0; seconds -= Frame)
            Loop.Step(Frame);
    }

    private static void Near(Vector2 expected, Vector2 actual, float tolerance) =>
        Assert.True(Vector2.Distance(expected, actual) <= tolerance, $"{actual} should be {expected}");
}
