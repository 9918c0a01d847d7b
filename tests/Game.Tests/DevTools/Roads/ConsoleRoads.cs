/*
 * Tests the log window, from the Lua console, from the badge's detector and beside the rebuild
 * reporter. Rows gives what the window's table shows at that moment, while Client.Lines holds the
 * text logged so far, and the tests compare the two. After writing lines they step or run the
 * client before they read the rows.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.DevTools.Roads;

public class ConsoleRoads : ToolRoad
{
    private static string[] Rows => RowsOf(The<LogWindow>());

    [Fact]
    public void ResultsAndErrorsOfTheLuaConsoleAppearBelowTheLinesOfTheStart()
    {
        OpenTestPanel();
        Client.TapRow("Lua面板");
        // The start may have logged errors already, so the test compares with this count and
        // expects one more.
        var errorsBefore = int.Parse(RunningClient.Find("Detector/Count").Get<Label>()!.Text);
        foreach (var script in new[] { "-- a remark\nprint(1 + 1)", "error(\"x\")" })
        {
            Client.TypeInto(The<UILua>().inScript, script);
            Client.Press("Run");
        }

        Client.Step();
        Assert.Equal($"{errorsBefore + 1}", RunningClient.Find("Detector/Count").Get<Label>()!.Text);
        Client.Press("Log console");
        Client.Step();
        // Skipping up to the row "2", the result of the first script, proves the order: the error
        // must stand below it, and once.
        var error = Assert.Single(Rows.SkipWhile(row => row != "2"), row => row.Contains("chunk:1: x"));
        Assert.DoesNotContain("a remark", Client.Lines.ToString());

        Client.TapText(error);
        Client.Sees("in main chunk");
        Client.Tap("Detail/Close");
        Client.Wheel(RunningClient.MiddleOf(RunningClient.Find("Window/List")), 1000);
        // After the wheel has gone to the top, the first row must match the first line logged. A
        // row may be cut short, so its ellipsis is trimmed before the search.
        Assert.Contains($": {Rows[0].TrimEnd('…')}", Client.Lines.ToString().Split('\n')[0]);

        Client.Run(0.4f);
        Client.Tap("Window/Close");
        Close(CUIID.Canvas_Lua);
        Client.LoggedNoError("chunk:1: x");
    }

    [Fact]
    public void TheWindowFollowsAtItsEndKeepsItsPlaceElsewhereAndRemembersItsSwitches()
    {
        Client.TapRow("Debug badge");
        Client.Tap("Detector");
        Write(0, LogHistory.Capacity);
        Assert.Contains("line 4999", Rows);
        // The table keeps objects for the rows near the view, not for all the lines.
        Assert.InRange(The<LogWindow>().SceneObject.GetBelow<CUITableView>()!.Transform.ChildCount, 10, 16);

        Client.Wheel(RunningClient.MiddleOf(RunningClient.Find("Window/List")), 20);
        var inView = Rows;
        // The history is full, so these 100 lines push out the oldest 100, and still the rows in
        // view must not move.
        Write(5000, 100);
        Assert.Equal(inView, Rows);

        Log.Warning("token=abc <b>careful</b>");
        Client.Tap("Levels/Info");
        Client.Step();
        // With the info lines switched off the warning alone is left. Its token is masked, and its
        // tags appear as plain text because the label takes no markup.
        Assert.Equal(["token=*** <b>careful</b>"], Rows);
        Assert.False(RunningClient.FindText(Rows[0]).Get<Label>()!.Markup);

        Client.Tap("Window/Close");
        Client.TapRow("Debug badge");
        // Emptying the pool forces a new window, so the switch found off below cannot come from a
        // reused object.
        UGUI.CUIManager.Instance.ClearFormPool();
        Client.TapRow("Debug badge");
        Client.Tap("Detector");
        Client.Step();
        Assert.False(RunningClient.Find("Levels/Info").Get<Toggle>()!.IsOn);
        Assert.Single(Rows);
        Client.Press("Clear");
        Client.Sees("No lines to show.");
        Assert.Empty(Rows);
        Client.LoggedNoError();

        void Write(int first, int count)
        {
            for (var i = first; i < first + count; i++)
                Log.Info($"line {i}");
            Client.Step();
        }
    }

    [Fact]
    public void TheReporterWritesWhileSomethingMovesAndNothingAtRestEvenWithTheConsoleOpen()
    {
        Client.TapRow("Rebuild reporter");
        Client.TapRow("Demos");
        Client.Press("Start");
        Client.Run(0.5f);
        Assert.Contains("/Frame/Animation/Stage/Cat引起Canvas_Demos(Clone)网格重建", Client.Lines.ToString());

        Client.Press("Stop");
        LogConsoleLoader.Load();
        LogConsole.Current!.ShowWindow();
        // The banner of the start moves for a while.
        Client.Pass(20);
        // The log keeps its earlier reports, so the test compares counts from before and after.
        var atRest = Reports();
        Log.Info("One more line");
        Client.Run(1);
        Assert.Contains("One more line", Rows);
        Assert.Equal(atRest, Reports());

        Client.Tap("Window/Close");
        Close(CUIID.Canvas_Demos);
        // The second tap turns the reporter off, and opening the demos then adds no report.
        Client.TapRow("Rebuild reporter");
        var whenOff = Reports();
        Client.TapRow("Demos");
        Assert.Equal(whenOff, Reports());

        int Reports() => Client.Lines.ToString().AsSpan().Count("网格重建");
    }
}
