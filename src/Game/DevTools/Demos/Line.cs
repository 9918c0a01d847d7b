using System.Numerics;
using Hushery.Engine;

/// <summary>Draws one line from the middle of the screen up, and from there far to the left.</summary>
public class Line : Component
{
    private const float Width = 2;

    [Setting(Required = true)] public Canvas canvas = null!;
    [Setting(Required = true)] public RectTransform lineTrans = null!;

    /// <summary>Without effect: the line has no curves.</summary>
    [Setting] public int segments = 50;

    protected override void OnStart()
    {
        var line = SceneObject.WithRect("LineTest", lineTrans);
        line.Layer = lineTrans.SceneObject.Layer;
        var screen = (RectTransform)canvas.Transform;
        var middle = line.Transform.ToLocal(screen.ToWorld(new Vector3(screen.Rect.Center, 0)));
        line.AddComponent<LineGraphic>().SetLine([middle, middle + new Vector3(0, 100, 0), middle - new Vector3(500, 0, 0)], Width);
    }
}
