using System.Numerics;

namespace Hushery.Engine.Tests;

/// <summary>Makes and describes rectangles for tests.</summary>
internal static class Rects
{
    public static RectTransform Add(string name, Transform? parent, Vector2 size, Vector2 position = default)
    {
        var rect = (RectTransform)SceneObject.WithRect(name, parent).Transform;
        (rect.SizeDelta, rect.AnchoredPosition) = (size, position);
        return rect;
    }

    /// <summary>An overlay canvas with a raycaster, as if it had been there for a while. Positions below it count from the screen's lower left.</summary>
    public static RectTransform AddCanvas(string name)
    {
        var canvas = SceneObject.WithRect(name);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Raycaster>();
        Arrivals.Clear();
        var ground = (RectTransform)SceneObject.WithRect("Ground", canvas.Transform).Transform;
        (ground.AnchorMin, ground.AnchorMax, ground.SizeDelta) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        return ground;
    }

    /// <summary>Distances from the parent's left and top edges, width and height.</summary>
    public static string FromTopLeft(RectTransform rect)
    {
        var around = ((RectTransform)rect.Parent!).Rect;
        var at = rect.LocalPosition;
        var own = rect.Rect;
        return FormattableString.Invariant($"{at.X + own.XMin - around.XMin:0.##} {around.YMax - at.Y - own.YMax:0.##} {own.Width:0.##} {own.Height:0.##}");
    }
}
