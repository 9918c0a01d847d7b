/*
 * Opens and closes the developer tools round after round and compares what is left over. One round
 * warms the pools, a count follows, and after three more rounds the count must be the same. Round
 * does the tour, Visit handles a single form, and Count waits for things to settle before it
 * counts.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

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
        // A console that added its history at every opening would show up here as a second sink.
        Assert.Single(Log.sinks.OfType<LogHistory>());
        Client.LoggedNoError();
    }

    private Leftovers Count()
    {
        // Until the banner of the start and the buttons' tweens are over, and the sweep has let the templates go.
        Client.Pass(20);
        Resources.UnloadUnused();
        return Leftovers.Count();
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
        // The panel was opened through the badge, so this tap puts the badge away again.
        Client.TapRow("Debug badge");

        // Once on and once off, so the round ends as it began.
        Client.TapRow("Rebuild reporter");
        Client.TapRow("Rebuild reporter");
        Visit("Shaders", CUIID.Canvas_Dump_AB);
        Visit("Server selection", UIFormName.ServiceSelectForm);
        Visit("Demos", CUIID.Canvas_Demos, () => Client.Tap("Animation/Start"));
    }

    /// <summary>
    /// The optional action runs while the form is open and must leave its close button within
    /// reach.
    /// </summary>
    private void Visit(string row, string path, Action? use = null)
    {
        Client.TapRow(row);
        Client.Until(() => IsOpen(path));
        use?.Invoke();
        Close(path);
    }
}
