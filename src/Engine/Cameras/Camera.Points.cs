using System.Numerics;

namespace Hushery.Engine;

public sealed partial class Camera
{
    /// <summary>x and y in fractions of the viewport, z the distance along the view.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var view = ToView(world);
        var clip = Vector4.Transform(new Vector4(view, 1), Projection);
        // A point in the camera's own plane has no place in the picture.
        if (clip.W == 0)
            return new Vector3(0.5f, 0.5f, view.Z);
        return new Vector3(clip.X / clip.W / 2 + 0.5f, clip.Y / clip.W / 2 + 0.5f, view.Z);
    }

    /// <summary>The point at <c>z</c> along the view, under a place of the viewport.</summary>
    public Vector3 ViewportToWorld(Vector3 point)
    {
        if (!Matrix4x4.Invert(Projection, out var back))
            return Transform.Position;
        // Any distance projects to the right depth for this projection, whatever its kind.
        var depth = Vector4.Transform(new Vector4(0, 0, point.Z, 1), Projection);
        var clip = new Vector4(point.X * 2 - 1, point.Y * 2 - 1, depth.W == 0 ? 0 : depth.Z / depth.W, 1);
        var view = Vector4.Transform(clip, back);
        return Transform.Position + Vector3.Transform(new Vector3(view.X, view.Y, view.Z) / view.W, Transform.Rotation);
    }

    /// <summary>x and y in pixels from the lower left, z the distance along the view.</summary>
    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));

    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(ScreenToViewport(screen));

    public Vector3 ScreenToViewport(Vector3 screen)
    {
        var area = PixelArea;
        return new Vector3((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z);
    }

    public Vector3 ViewportToScreen(Vector3 point)
    {
        var area = PixelArea;
        return new Vector3(area.X + point.X * area.Width, area.Y + point.Y * area.Height, point.Z);
    }

    /// <summary>The line that a pixel shows, from the near plane on.</summary>
    public Ray ScreenRay(Vector2 screen)
    {
        var start = ScreenToWorld(new Vector3(screen, near));
        return new Ray(start, orthographic ? Transform.Forward : Vector3.Normalize(start - Transform.Position));
    }

    // The camera's place goes off first: far from the world's centre a full matrix would lose the last digits.
    private Vector3 ToView(Vector3 world) =>
        Vector3.Transform(world - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
}
