/*
 * Goes through the form of demos in one test: the animated cat, the drawn line, the long table,
 * and the buttons for compression and atlas lookup. Each is judged by what its component or the
 * log then holds.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Integration;

namespace Hushery.Game.Tests.DevTools.Roads;

public class DemoRoads : ToolRoad
{
    [Fact]
    public void TheCatWalksAndStopsAndTheOtherDemosShowTheirs()
    {
        Client.TapRow("Demos");
        var cat = The<TestAnimation>().AnimalImage;
        Client.Press("Stop");
        Client.Press("Start");
        // A second start while the cat already walks must not disturb it.
        Client.Press("Start");
        Assert.Equal(3, PicturesInASecond());
        Client.Press("Stop");
        Assert.Equal(1, PicturesInASecond());

        var line = The<LineGraphic>();
        var middle = RunningClient.MiddleOf(line.SceneObject) - new Vector2(Screen.Width, Screen.Height) / 2;
        // Adding the offset of the line's middle from the screen's gives points measured from the
        // centre of the screen.
        Assert.Equal([(0, 0), (0, 100), (-500, 0)], line.Points.Select(point => (MathF.Round(point.X + middle.X), MathF.Round(point.Y + middle.Y))));

        var table = The<TableViewDemo>();
        Client.Wheel(RunningClient.MiddleOf(table.SceneObject), -1000);
        Assert.Equal("999", RunningClient.Find("Item_999/Text").Get<Label>()!.Text);
        Assert.InRange(table.table.Transform.ChildCount, 20, 50);

        Client.Press("LZ4");
        Client.Sees(", rate=0.");
        Client.Press("Atlas lookup");
        // The lookup logs this error on purpose, so the list of errors is compared whole.
        Assert.Equal(["0001"], Client.Lines.Errors);
        Close(CUIID.Canvas_Demos);

        // Counts the different sprites over thirty steps: three while walking, one at rest.
        int PicturesInASecond() => Enumerable.Range(0, 30).Select(_ =>
        {
            Client.Step();
            return cat.Sprite;
        }).Distinct().Count();
    }
}
