using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// Between screen pixels and rectangles. Without a camera, screen pixels are the world's x and y. A rectangle that is
/// scaled to nothing holds no point.
/// </summary>
public static class RectConvert
{
    public static Vector2 WorldToScreen(Camera? camera, Vector3 world)
    {
        var screen = camera.Exists() ? camera.WorldToScreen(world) : world;
        return new Vector2(screen.X, screen.Y);
    }

    /// <summary>The point of the rectangle's plane that lies under a screen pixel.</summary>
    public static bool ScreenToWorldInRect(RectTransform rect, Vector2 screen, Camera? camera, out Vector3 world)
    {
        world = default;
        var ray = camera.Exists() ? camera.ScreenRay(screen) : new Ray(new Vector3(screen, 0), Vector3.UnitZ);
        var normal = rect.Forward;
        float slope = Vector3.Dot(normal, ray.Direction);
        if (MathF.Abs(slope) < 1e-6f)
            return false;
        float distance = Vector3.Dot(normal, rect.Position - ray.Origin) / slope;
        if (!float.IsFinite(distance) || camera.Exists() && distance < 0)
            return false;
        world = ray.At(distance);
        return true;
    }

    /// <summary>The same point in the rectangle's own units, from its pivot.</summary>
    public static bool ScreenToLocalInRect(RectTransform rect, Vector2 screen, Camera? camera, out Vector2 local)
    {
        local = default;
        if (!rect.IsInvertible || !ScreenToWorldInRect(rect, screen, camera, out var world))
            return false;
        var point = rect.ToLocal(world);
        local = new Vector2(point.X, point.Y);
        return true;
    }

    public static bool Contains(RectTransform rect, Vector2 screen, Camera? camera) =>
        ScreenToLocalInRect(rect, screen, camera, out var local) && rect.Rect.Contains(local);
}
