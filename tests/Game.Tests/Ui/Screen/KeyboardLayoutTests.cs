/*
 * Checks that a form makes way for the on-screen keyboard, either by raising a panel or by
 * standing a bar on top of it. Each test registers a form's markup with Give and opens it. It then
 * writes a keyboard height in pixels to Device.Facts and steps a frame, after which the position
 * is read in canvas units.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Ui.Forms;

namespace Hushery.Game.Tests.Ui.Input;

public class KeyboardLayoutTests : FormTest
{
    [Fact]
    public void APanelRisesUntilItsFieldClearsTheKeyboard()
    {
        Give("Chat", """
            <Object layer="UI"> <Canvas/> <CanvasScaler reference="375 667"/> <Raycaster/> <CUIForm/>
              <Object name="Panel" anchors="0 0 1 1">
                <Object name="Field" anchors="0.5 0 0.5 0" pivot="0.5 0" position="0 100" size="300 40"> <Image/> <InputField/> </Object>
              </Object>
              <InputFieldLayoutX inputField="Panel/Field" inputFieldRect="Panel/Field" moveRect="Panel"/>
            </Object>
            """);
        var form = Manager.OpenForm("Chat", false, true, false)!;
        var panel = (RectTransform)form.Transform.FindChild("Panel")!;
        var field = form.SceneObject.GetBelow<InputField>()!;
        Step();

        // The canvas has half as many units as the screen has pixels.
        EventSystem.Current!.Selected = field.SceneObject;
        // The field's lower edge is at 100 units. A keyboard of 150 pixels is 75 units high and
        // moves nothing; 500 pixels are 250 units, so the panel rises by 150. The second 600
        // proves that the rise is measured from the resting place and does not add up.
        foreach (var (keyboard, risen) in new[] { (0, 0), (150, 0), (500, 150), (600, 200), (600, 200) })
        {
            Device.Facts = Device.Facts with { KeyboardHeight = keyboard };
            Step();
            Assert.Equal(risen, panel.AnchoredPosition.Y, 0.1f);
        }

        // The keyboard still measures 600 here, so losing the selection is enough to bring the
        // panel down.
        EventSystem.Current.Selected = null;
        Step();
        Assert.Equal(0, panel.AnchoredPosition.Y);
    }

    [Fact]
    public void ABarStandsOnTheKeyboard()
    {
        Give("Reply", """
            <Object layer="UI"> <Canvas/> <CanvasScaler reference="375 667"/> <Raycaster/> <CUIForm/>
              <Object name="Bar" anchors="0.5 0 0.5 0" pivot="0.5 0" position="0 24" size="300 40"> <Image/> </Object>
              <InputFieldLayout mainInputTrans="Bar"/>
            </Object>
            """);
        var bar = (RectTransform)Manager.OpenForm("Reply", false, true, false)!.Transform.FindChild("Bar")!;
        Step();
        // The bar's own 24 is not added to the keyboard's height, but it comes back once the
        // keyboard is gone.
        foreach (var (keyboard, bottom) in new[] { (500, 250), (600, 300), (0, 24) })
        {
            Device.Facts = Device.Facts with { KeyboardHeight = keyboard };
            Step();
            Assert.Equal(bottom, bar.AnchoredPosition.Y, 0.1f);
        }
    }
}
