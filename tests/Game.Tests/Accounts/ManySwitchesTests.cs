using System.Collections;
using System.Reflection;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Game.Tests.Accounts;

public sealed class ManySwitchesTests : AccountRoad
{
    [Fact]
    public void TwentySwitchesLeaveAsMuchBehindAsTwo()
    {
        var own = StartAsSaver();
        NativeStandIns.Google = new GivenToken(Services.Publisher.TokenFor(LocalServices.Providers.Google, "Ann"));

        Assert.Equal(RemainsAfter(2), RemainsAfter(18));
        IsWholly(own);
        Client.LoggedNoError();
    }

    private static object Hidden(object owner, string field) =>
        (owner as Type ?? owner.GetType()).GetField(field, BindingFlags.Static | BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(owner)!;

    private static int Listeners(object lists) => ((IDictionary)lists).Values.Cast<ListenerList>().Sum(list =>
    {
        var count = 0;
        foreach (var _ in list.InOrder)
            count++;
        return count;
    });

    private static int Entries(IEnumerable lists) => lists.Cast<ICollection>().Sum(list => list.Count);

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
        return new(
            ObjectRegistry.All<SceneObject>().Count,
            Listeners(Hidden(typeof(EventDispatcher), "observers")) + Listeners(Hidden(Hidden(typeof(Dispatcher), "command"), "_callerMapOne")),
            Entries(((IDictionary)Hidden(TrelvanNotificationCenter.SharedInstance(), "observers")).Values),
            Entries((IEnumerable)Hidden(CTimerManager.Instance, "m_timers")),
            ((ICollection)Hidden(typeof(SdkMainThreadHost).GetField("timers", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(TrelvanSDKMain.Host)!, "tasks")).Count);
    }

    private sealed record Remains(int Objects, int Listeners, int SdkObservers, int Timers, int SdkTimers);
}
