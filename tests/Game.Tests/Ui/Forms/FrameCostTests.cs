/*
 * Opens the loading form, the tips, an alert and the network display, then demands that one whole
 * frame allocates nothing.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Ui.Forms;

public class FrameCostTests : FormTest
{
    [Fact]
    public void OpenFormsAllocateNothing()
    {
        Manager.OpenForm(UIFormName.LoadingForm, false, true, false);
        UITipsMgr.Open();
        UIAlertMgr.Instance.Show("Tips", "Saved.", AlertType.Sure, null, "", "OK", "");
        new SceneObject().AddComponent<UINetLoadingMgr>().Show2();
        // Runs 8 s of frames first, so that what is set up at the start isn't counted.
        for (var i = 0; i < 400; i++)
            Step();
        Assert.Equal(0, Allocations.Of(static () => Step()));
    }
}
