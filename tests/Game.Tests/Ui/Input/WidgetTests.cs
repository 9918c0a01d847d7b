/*
 * Tests a link label, a shrinking control and a highlight area, each in a small scene of its own.
 * The first two send pointer input to the middle of the screen, with a loop step after press and
 * release so that the two are handled apart; the third adds two areas one after the other and lets
 * the loop find them.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Input;

public class WidgetTests : FormTest
{
    private static readonly Vector2 Middle = new(375, 667);

    [Fact]
    public void AnyLinkOpensTheOneAddress()
    {
        Give("Terms", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Text" size="600 100"> <LinkLabel text="&lt;a href='x'&gt;Terms of use&lt;/a&gt;" alignment="MiddleCenter"/> </Object>
              <JumpURL hypertext="Text" _url="https://terms.example/"/>
            </Object>
            """);
        Manager.OpenForm("Terms", false, true, false);
        Step();
        Click();
        // The href of the link is x, yet what opens is the _url of JumpURL, and it opens once.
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
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        Step();
        // The pressed scale is a fixed 0.9, not 0.9 of the control's own 2, and the release must
        // bring back that 2, in z as well.
        Assert.Equal(new Vector3(0.9f, 0.9f, 1), control.LocalScale);
        PointerInput.Release();
        Step();
        Assert.Equal(new Vector3(2), control.LocalScale);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAreaStartsTheHighlightOfTheOneItReaches(bool isPlay)
    {
        var line = new SceneObject("Line");
        var animator = line.AddComponent<Animator>();
        animator.Controller = new AnimatorController([new("Keyline", new AnimationClip("Keyline", 1))]);
        animator.Enabled = false;
        line.AddComponent<KeylineBox>().isPlay = isPlay;
        line.AddComponent<TriggerArea>();
        // A lone area starts nothing. The second one, made at the same default place, enables the
        // animator in both cases, but it plays only with isPlay.
        Step();
        Assert.False(animator.Enabled);
        new SceneObject("Box").AddComponent<TriggerArea>();
        Step();
        Assert.Equal((true, isPlay), (animator.Enabled, animator.IsPlaying));
    }

    private static void Click()
    {
        PointerInput.MoveTo(Middle);
        PointerInput.Press();
        Step();
        PointerInput.Release();
        Step();
    }
}
