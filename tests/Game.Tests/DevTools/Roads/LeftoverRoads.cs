using System.Collections;
using System.Reflection;
using Hushery.Engine;

namespace Hushery.Game.Tests.DevTools.Roads;

public class LeftoverRoads : ToolRoad
{
    [Fact]
    public void OpeningAndClosingEveryToolLeavesNoObjectTimerOrSecondListener()
    {
        // The first round fills the pools.
        Round();
        var before = Count();
        for (var round = 0; round < 3; round++)
            Round();
        Assert.Equal(before, Count());
        Assert.Single(Private<List<ILogSink>>(typeof(Log), "sinks").OfType<LogHistory>());
        Client.LoggedNoError();
    }

    private static T Private<T>(Type type, string field, object? of = null) =>
        (T)type.GetField(field, BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance)!.GetValue(of)!;

    private (string Objects, int Timers, int Routines, int Tweens) Count()
    {
        // Until the banner of the start and the buttons' tweens are over.
        Client.Pass(20);
        var inScene = ObjectRegistry.All<SceneObject>().Where(one => !one.IsTemplate && one.GetInAncestors<CUITableView>() == null);
        return (
            string.Join('\n', inScene.Select(one => one.Path).Order()),
            Private<List<CTimer>[]>(typeof(CTimerManager), "m_timers", CTimerManager.Instance).Sum(timers => timers.Count),
            Private<ICollection>(typeof(Component).Assembly.GetType("Hushery.Engine.Routines")!, "running").Count,
            Private<ICollection>(typeof(Tweens), "running").Count);
    }

    private void Round()
    {
        OpenTestPanel();
        Visit("资源检测", CUIID.Canvas_Dump_Res, () => Client.Tap("Search"));
        Visit("Google SDK", CUIID.Canvas_GoogleSDK);
        Visit("Keyboard", "Assets/Bundle/Debug/Story_Keyboard.prefab");
        Visit("Lua面板", CUIID.Canvas_Lua, () =>
        {
            Client.Tap("Frame/Log");
            Client.Tap("Window/Close");
        });
        Close(CUIID.Canvas_Test);
        Client.TapRow("Debug badge");

        Client.TapRow("Rebuild reporter");
        Client.TapRow("Rebuild reporter");
        Visit("Shaders", CUIID.Canvas_Dump_AB);
        Visit("Server selection", UIFormName.ServiceSelectForm);
        Visit("Demos", CUIID.Canvas_Demos, () => Client.Tap("Animation/Start"));
    }

    private void Visit(string row, string path, Action? use = null)
    {
        Client.TapRow(row);
        Client.Until(() => IsOpen(path));
        use?.Invoke();
        Close(path);
    }
}
