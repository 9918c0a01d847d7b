using Hushery.Engine;
using Hushery.Game.Tests.Content.Roads;
using Hushery.Game.Tests.Integration;
using UGUI;

namespace Hushery.Game.Tests.DevTools.Roads;

/// <summary>Begins in the list of developer tools.</summary>
public abstract class ToolRoad : RoadTest
{
    protected ToolRoad()
    {
        StartToTheEnd();
        Client.OpenDeveloperTools();
    }

    protected static T The<T>() where T : Component => Assert.Single(RunningClient.Shown<T>());

    protected static bool IsOpen(string path) => CUIManager.Instance.GetForm(path) != null;

    /// <summary>The texts of the rows that a table has in use, from the top.</summary>
    protected static string[] RowsOf(Component owner) =>
        [.. owner.SceneObject.GetBelow<CUITableView>()!.GetItems().OrderBy(cell => cell.index).Select(cell => cell.trans.SceneObject.GetBelow<Label>()!.Text)];

    protected void OpenTestPanel()
    {
        Client.TapRow("Debug badge");
        Client.Tap("Badge");
        Client.Sees("Test panel");
    }

    /// <summary>With its own close button.</summary>
    protected void Close(string path)
    {
        Assert.True(IsOpen(path), $"{path} is not open.");
        // Not as the second of two quick taps at one place.
        Client.Run(0.4f);
        Client.Tap(CUIManager.Instance.GetForm(path)!.Transform.FindChild("Frame/Close")!.SceneObject);
        Client.Step();
        Assert.False(IsOpen(path));
    }
}
