/*
 * Exercises the mock payment panel and the picker of virtual accounts on the real MockPanels
 * template. Each is shown with callbacks that write to Heard, is operated through its buttons, and
 * has to hide the panels once it is done.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Modules.Mock;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.Sdk.Tests.Panels;

public sealed class MockPanelTests : PanelTest
{
    [Fact]
    public void EachScenarioRunsItsAction()
    {
        var panel = ModulesManager.ShareInstance().GetModuleMocker(Open("MockPanels")).GetMockPaymentBehaviour()!;
        // Indexes 0 to 5 press PayItem and 6 closes the panel. Seven rounds leave six notes, so
        // not every round reports something.
        for (var index = 0; index <= 6; index++)
        {
            panel.Show(new TrelvanGameItem(), Note("started"), Note("recurring"), Note("finished"), Note("platform"), Note("gateway"), Note("cancel"));
            var scenarios = Shown<DropDown>("MockSences");
            scenarios.Add("One too many");
            scenarios.Index = index;
            Click(index < 6 ? "PayItem" : "Close");
            Assert.False(IsShown("MockPanels"));
        }
        Assert.Equal(["finished", "platform", "gateway", "started", "recurring", "cancel"], Heard);
    }

    [Fact]
    public void WithoutAPanelThereIsNoMockPayment()
    {
        Assert.Null(Player.Sdk.GetPreparedModuleMocker().GetMockPaymentBehaviour());
        Assert.Empty(Errors);
    }

    [Fact]
    public void ThePickerTakesItsSiblingsPlaceAndLeavesOtherButtonsAlone()
    {
        // A button with the common name OK stands first in the scene; a picker that looked beyond
        // its own panel would attach itself to this one.
        var stranger = new SceneObject("OK").AddComponent<Button>();
        stranger.Transform.MoveToFirst();
        stranger.Clicked.Add(Note("stranger"));
        var panels = Open("MockPanels");
        panels.FindBelow("MockPayment")!.ActiveSelf = true;
        var picker = panels.GetBelow<TrelvanVirtualPlatformAccountsBehaviour>()!;

        picker.Show("facebook", [], Heard.Add);
        // With no accounts there is nothing to pick, so OK leaves the picker open and reports
        // nothing.
        Click("Buttons/OK");
        Assert.Equal((true, false, true), (IsShown("VirtualAccounts"), IsShown("MockPayment"), IsShown("DevTip")));

        picker.Show("line", ["first", "second"], Heard.Add);
        Assert.Equal("Facebook 登录", TextOf("Type"));
        Click("Buttons/OK");
        stranger.Clicked.Invoke();
        // OK without a choice takes the first account. The stranger's click adds only its own
        // note, so its handlers were neither replaced nor extended.
        Assert.Equal(["first", "stranger"], Heard);
        Assert.False(IsShown("MockPanels"));
    }
}
