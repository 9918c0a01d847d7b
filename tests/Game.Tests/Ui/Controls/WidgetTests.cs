/*
 * Checks small controls by real pointer input: links, pressed buttons, nested scrolling and
 * highlight areas. Most tests give FormTest a form as markup, open it through Manager, step once
 * so that it is laid out, and then move PointerInput and step again for each change. The highlight
 * test needs no form and builds its objects directly.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Input;

public class WidgetTests : FormTest
{
    /// <summary>
    /// The controls under test have a size but no position of their own, and this point must lie on
    /// them.
    /// </summary>
    private static readonly Vector2 Middle = new(375, 667);

    [Fact]
    public void AnyLinkOpensTheOneAddress()
    {
        // The link's own target, x, differs from the address in JumpURL, so the test can tell
        // which of the two is opened.
        Give("Terms", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Text" size="600 100"> <LinkLabel text="&lt;a href='x'&gt;Terms of use&lt;/a&gt;" alignment="MiddleCenter"/> </Object>
              <JumpURL hypertext="Text" _url="https://terms.example/"/>
            </Object>
            """);
        Manager.OpenForm("Terms", false, true, false);
        Step();
        Arrivals.Clear();
        Click();
        Assert.Equal("https://terms.example/", Assert.Single(((SilentDeviceActions)Device.Actions).Opened).AbsoluteUri);
    }

    [Fact]
    public void APressedControlIsSmaller()
    {
        Give("Control", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Control" size="600 100" scale="2 2 2"> <Image/> <UIButtonTween/> </Object>
            </Object>
            """);
        var control = Manager.OpenForm("Control", false, true, false)!.Transform.FindChild("Control")!;
        Step();
        Arrivals.Clear();
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        Step();
        // The pressed scale is a fixed 0.9 and not a share of the control's own: a scale of 2 does
        // not become 1.8. Releasing must bring back the 2 on all three axes.
        Assert.Equal(new Vector3(0.9f, 0.9f, 1), control.LocalScale);
        PointerInput.Release();
        Step();
        Assert.Equal(new Vector3(2), control.LocalScale);
    }

    /// <summary>A row that scrolls sideways inside a page that scrolls up and down.</summary>
    [Theory]
    [InlineData(-80, 40, true, false)]
    [InlineData(-30, 80, false, true)]
    public void ADragMovesTheViewThatRunsAlongIt(float x, float y, bool movesRow, bool movesPage)
    {
        // Books is wider than the page and hangs at its left, and Content is higher and hangs at
        // its top, so both have room to move in the direction of the drags. Touch comes last and
        // covers the page, so it receives the pointer and passes the drag on.
        Give("Shelf", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Page" size="600 600"> <ScrollView content="Content" horizontal="false"/>
                <Object name="Content" size="600 2000" anchors="0.5 1 0.5 1" pivot="0.5 1">
                  <Object name="Row" anchors="0 0 1 1"> <ScrollView content="Books" vertical="false"/>
                    <Object name="Books" size="3000 600" anchors="0 1 0 1" pivot="0 1"/>
                  </Object>
                </Object>
              </Object>
              <Object name="Touch" size="600 600"> <Image/> <UIDoubleScrollRect hScroll="../Page/Content/Row" vScroll="../Page"/> </Object>
            </Object>
            """);
        var touch = Manager.OpenForm("Shelf", false, true, false)!.SceneObject.GetBelow<UIDoubleScrollRect>()!;
        Step();
        RectTransform books = touch.hScroll!.Content!, page = touch.vScroll!.Content!;
        var (row, top) = (books.AnchoredPosition, page.AnchoredPosition);
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        // The pointer moves in four steps, each with a frame before it, so that press and moves
        // are seen one after another as a drag. The step after the loop handles the last move.
        for (var i = 1; i <= 4; i++)
        {
            Step();
            PointerInput.MoveTo(Middle + new Vector2(x, y) * i);
        }

        Step();
        Assert.Equal((movesRow, movesPage), (books.AnchoredPosition != row, page.AnchoredPosition != top));
        PointerInput.Release();
        Step();
        // Whatever the drag did to hold one view still must be undone on release, or the next drag
        // could not move it.
        Assert.True(touch.hScroll.Enabled && touch.vScroll.Enabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAreaStartsTheHighlightOfTheOneItReaches(bool isPlay)
    {
        // Line and Box both stay at the default position, so their areas meet as soon as Box
        // exists. Before that, the first Step shows that an area alone starts nothing.
        var line = new SceneObject("Line");
        var animator = line.AddComponent<Animator>();
        animator.Controller = new AnimatorController([new("Keyline", new AnimationClip("Keyline", 1))]);
        animator.Enabled = false;
        line.AddComponent<KeylineBox>().isPlay = isPlay;
        line.AddComponent<TriggerArea>();
        Step();
        Assert.False(animator.Enabled);
        new SceneObject("Box").AddComponent<TriggerArea>();
        Step();
        // Reaching the area enables the animator in both cases; isPlay decides whether the clip
        // also plays.
        Assert.Equal((true, isPlay), (animator.Enabled, animator.IsPlaying));
    }

    /// <summary>
    /// Press and release get a frame each, so that the control sees both.
    /// </summary>
    private static void Click()
    {
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        Step();
        PointerInput.Release();
        Step();
    }
}
