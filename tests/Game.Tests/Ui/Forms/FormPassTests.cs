/*
 * Counts late passes to check work that a form does for a limited time: holding a widget,
 * returning to the world after a change of screen size, and finding moved targets again. Step and
 * Pass drive the frames, and PassCounter records which passes reach a component.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Forms;

/// <summary>What a form does for a counted number of late passes.</summary>
public class FormPassTests : FormTest
{
    [Fact]
    public void AWidgetIsHeldAtItsLatestPlaceForTwoPasses()
    {
        var form = Open("A");
        Step();
        var widget = new SceneObject("Widget", form.Transform);
        var place = form.Transform.Position + Vector3.One;
        form.InitializeWidgetPosition(widget, place * 2);
        // The second call for the same widget replaces the first place, so the widget must be held
        // at place and not at place * 2.
        form.InitializeWidgetPosition(widget, place);
        // Each round pulls the widget to zero and then steps, so a true means that this very pass
        // put it back. The query is lazy: the four steps run while Assert.Equal reads it.
        var held = Enumerable.Range(0, 4).Select(_ =>
        {
            widget.Transform.Position = Vector3.Zero;
            Step();
            return Vector3.Distance(widget.Transform.Position, place) < 0.01f;
        });
        Assert.Equal([true, true, false, false], held);
    }

    [Fact]
    public void ComponentsOnInactiveObjectsGetNoPasses()
    {
        Give("A", "<Object layer='UI'> <Canvas/> <CUIForm/> <Object name='Part'> <PassCounter m_customUpdateFlags='eAll'/> </Object> </Object>");
        var counter = Manager.OpenForm("A", false, true, false)!.SceneObject.GetBelow<PassCounter>()!;
        Step();
        counter.SceneObject.ActiveSelf = false;
        Step();
        // The first step brings one update and one late update, which makes 2; the step after the
        // object was switched off adds nothing.
        Assert.Equal(2, counter.Passes);
    }

    [Fact]
    public void ACanvasInTheWorldTakesANewScreenSizeAndReturns()
    {
        var form = Open("A");
        form.ChangeRenderMode(CanvasMode.World);
        Manager.OnScreenResolutionChanged();
        Pass(20);
        // The second change starts the count anew. After 20 + 29 = 49 passes the canvas is still
        // in camera mode, and the 30th pass after this call brings it back to the world. Counted
        // from the first change, it would have returned 10 passes after this one.
        Manager.OnScreenResolutionChanged();
        Pass(29);
        Assert.Equal(CanvasMode.Camera, form.GetRenderMode());
        Pass(1);
        Assert.Equal(CanvasMode.World, form.GetRenderMode());
    }

    [Fact]
    public void TargetsThatMoveInTheFirstFrameAreFoundAgain()
    {
        Give("Map", """
            <Object layer="UI"> <Canvas/> <SGameGraphicRaycaster raycastMode="Sgame_tile"/> <CUIForm/>
              <Object name="Town" size="100 100"> <Image/> <CUIEventScript/> </Object>
            </Object>
            """);
        var form = Manager.OpenForm("Map", false, true, false)!;
        // Runs the engine's frame without the manager's passes, so Town moves after its first
        // frame but before the form's late passes.
        Loop.Step(0.02f);
        ((RectTransform)form.Transform.GetChild(0)).AnchoredPosition = new(-300, -600);
        form.RequestSGameGraphicRaycasterUpdateTiles();
        Pass(3);

        var hits = new List<RaycastHit>();
        // The point is Town's centre after the move: on a screen of 750 by 1334 that is (375 -
        // 300, 667 - 600) = (75, 67).
        form.graphicRaycaster!.Raycast(new PointerEvent { Position = new(75, 67) }, hits);
        Assert.Single(hits);
    }

    private static void Pass(int passes)
    {
        for (var i = 0; i < passes; i++)
            Step();
    }

    private sealed class PassCounter : UGUI.CUIComponent
    {
        public int Passes { get; private set; }

        public override void CustomUpdate() => Passes++;
        public override void CustomLateUpdate() => Passes++;
    }
}
