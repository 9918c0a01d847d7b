/*
 * Checks that CUILocalization replaces a label's text by the one of its key as the form opens, and
 * leaves the label alone when it has no key.
 */
using Hushery.Engine;

namespace Hushery.Game.Tests.Ui.Forms;

public class LocalizationTests : FormTest
{
    [Fact]
    public void ALabelShowsTheTextOfItsKey()
    {
        Give("News", """
            <Object layer="UI"> <Canvas/> <CanvasScaler/> <Raycaster/> <CUIForm/>
              <Object name="Known"> <Label text="fixed"/> <CUILocalization m_key="274"/> </Object>
              <Object name="Free"> <Label text="fixed"/> <CUILocalization/> </Object>
            </Object>
            """);
        var form = Manager.OpenForm("News", false, true, false)!.Transform;
        // Both labels start as "fixed", so a changed text can come from the key alone.
        Assert.Equal((CTextManager.Instance.GetText(274), "fixed"), (TextOf("Known"), TextOf("Free")));

        string TextOf(string name) => form.FindChild(name)!.SceneObject.Get<Label>()!.Text;
    }
}
