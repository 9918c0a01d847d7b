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
        var ray = RayThrough(screen, camera);
        var meets = RayToLocal(rect, ray, camera.Exists(), out _, out var distance);
        world = meets ? ray.At(distance) : default;
        return meets;
    }

    /// <summary>The same point in the rectangle's own units, from its pivot.</summary>
    public static bool ScreenToLocalInRect(RectTransform rect, Vector2 screen, Camera? camera, out Vector2 local) =>
        RayToLocal(rect, RayThrough(screen, camera), camera.Exists(), out local, out _);

    public static bool Contains(RectTransform rect, Vector2 screen, Camera? camera) =>
        ScreenToLocalInRect(rect, screen, camera, out var local) && rect.Rect.Contains(local);

    /// <summary>The line that a screen pixel stands for.</summary>
    internal static Ray RayThrough(Vector2 screen, Camera? camera) =>
        camera.Exists() ? camera.ScreenRay(screen) : new Ray(new Vector3(screen, 0), Vector3.UnitZ);

    /// <summary>
    /// Where a line meets the rectangle's plane, in the rectangle's units. Works from the two axes alone: pointers ask this
    /// of every graphic, and an inverse matrix for each would cost too much.
    /// </summary>
    internal static bool RayToLocal(RectTransform rect, in Ray ray, bool onlyAhead, out Vector2 local, out float distance)
    {
        var way = rect.LocalToWorld;
        Vector3 x = new(way.M11, way.M12, way.M13), y = new(way.M21, way.M22, way.M23);
        var normal = Vector3.Cross(x, y);
        float slope = Vector3.Dot(normal, ray.Direction), area = normal.LengthSquared();
        distance = Vector3.Dot(normal, way.Translation - ray.Origin) / slope;
        local = default;
        if (slope * slope <= 1e-12f * area || !float.IsFinite(distance) || onlyAhead && distance < 0)
            return false;
        var offset = ray.At(distance) - way.Translation;
        local = new Vector2(Vector3.Dot(Vector3.Cross(offset, y), normal), Vector3.Dot(Vector3.Cross(x, offset), normal)) / area;
        return true;
    }
}
