/*
 * Switches accounts back and forth and checks that what remains in the scene and among the SDK's
 * observers does not grow with the number of switches. RemainsAfter runs twice on the same client,
 * so the second count comes after 2 + 18 = 20 switches.
 */
using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Core;

namespace Hushery.Game.Tests.Accounts;

public sealed class ManySwitchesTests : AccountRoad
{
    [Fact]
    public void TwentySwitchesLeaveAsMuchBehindAsTwo()
    {
        var own = StartAsSaver();
        // Answers at once with Ann's token, so no sheet opens and the question can be confirmed
        // right after the call.
        NativeStandIns.Google = new GivenToken(Services.Publisher.TokenFor(LocalServices.Providers.Google, "Ann"));

        Assert.Equal(RemainsAfter(2), RemainsAfter(18));
        IsWholly(own);
        Client.LoggedNoError();
    }

    private Remains RemainsAfter(int switches)
    {
        // Even turns go to Google and odd ones back to the device, so an even number of switches
        // ends on the account that IsWholly expects.
        for (var i = 0; i < switches; i++)
        {
            Client.Lua($"host.TrelvanSDKManager.Instance:{(i % 2 == 0 ? "GoogleLogin" : "DeviceLogin")}()");
            Client.Confirm();
            Client.SeesANewStart();
        }

        // The banner comes and goes by the clock.
        Client.Pass(2);
        UGUI.CUIManager.Instance.CloseForm(UIFormName.BroadcastTipForm);
        Client.Step();
        UGUI.CUIManager.Instance.ClearFormPool();
        Client.Step();
        // Templates that nobody holds count until a sweep and a collection have come.
        ABSystem.Instance.GC();
        return new(Leftovers.Count(), TrelvanNotificationCenter.SharedInstance().observers.Values.Sum(list => list.Count));
    }

    private sealed record Remains(Leftovers Scene, int SdkObservers);
}
