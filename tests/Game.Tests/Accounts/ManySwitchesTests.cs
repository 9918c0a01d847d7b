using Hushery.Game.Tests.Integration;
using Trelvan.SDK.Core;

namespace Hushery.Game.Tests.Accounts;

public sealed class ManySwitchesTests : AccountRoad
{
    [Fact]
    public void TwentySwitchesLeaveAsMuchBehindAsTwo()
    {
        var own = StartAsSaver();
        NativeStandIns.Google = new GivenToken(Services.Publisher.TokenFor(LocalServices.Providers.Google, "Ann"));

        var (early, late) = (RemainsAfter(2), RemainsAfter(18));

        // A template that was loaded early may have been swept meanwhile.
        Assert.InRange(late.Scene.Objects, 0, early.Scene.Objects);
        Assert.Equal(early, late with { Scene = late.Scene with { Objects = early.Scene.Objects } });
        IsWholly(own);
        Client.LoggedNoError();
    }

    private Remains RemainsAfter(int switches)
    {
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
        return new(Leftovers.Count(), TrelvanNotificationCenter.SharedInstance().observers.Values.Sum(list => list.Count));
    }

    private sealed record Remains(Leftovers Scene, int SdkObservers);
}
