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

    /// <summary>Distances from the parent's left and top edges, width and height.</summary>
    public static string FromTopLeft(RectTransform rect)
    {
        var around = ((RectTransform)rect.Parent!).Rect;
        var at = rect.LocalPosition;
        var own = rect.Rect;
        return FormattableString.Invariant($"{at.X + own.XMin - around.XMin:0.##} {around.YMax - at.Y - own.YMax:0.##} {own.Width:0.##} {own.Height:0.##}");
    }
}
