/*
 * Keeps root canvases over the screen or in front of their camera; nested canvases and those in
 * world mode stay where they are. Place runs on enabling, from setters that affect it and again
 * before drawing, so a canvas follows its moving camera. PutAt then writes the transform only if
 * the wanted place, the parent or the transform itself has changed.
 */
using System.Numerics;

namespace Hushery.Engine;

public sealed partial class Canvas
{
    /// <summary>The enabled canvases.</summary>
    internal static readonly List<Canvas> Active = [];

    private (Vector3 Position, Quaternion Rotation, float Scale, uint? Outer) placed;
    /// <summary>
    /// Read after the last write in PutAt, so a later difference means that something else changed
    /// the transform.
    /// </summary>
    private uint placedStamp;

    static Canvas() => ProcessState.Register(() =>
    {
        Active.Clear();
        beforeDraw.Clear();
    });

    protected override void OnEnable()
    {
        Active.Add(this);
        Place();
    }

    protected override void OnDisable() => Active.Remove(this);

    /// <summary>A root canvas covers the screen, or its camera's view, with its own units.</summary>
    internal void Place()
    {
        if (!IsActive || !IsRoot || mode == CanvasMode.World)
            return;
        var size = new Vector2(Screen.Width, Screen.Height) / scaleFactor;
        var rect = RectTransform;
        rect.AnchorMax = rect.AnchorMin;
        rect.Pivot = new Vector2(0.5f);
        rect.SizeDelta = size;
        if (IsOverlay)
            PutAt(new Vector3(Screen.Width / 2f, Screen.Height / 2f, 0), Quaternion.Identity, scaleFactor);
        else
            PutAt(camera!.Transform.Position + camera.Transform.Forward * planeDistance, camera.Transform.Rotation, camera.HeightAt(planeDistance) / size.Y);
    }

    private void PutAt(Vector3 position, Quaternion rotation, float scale)
    {
        var parent = Transform.Parent;
        // Set again it would move by a rounding error, in every frame.
        var wanted = (position, rotation, scale, parent?.Stamp);
        if (wanted == placed && Transform.Stamp == placedStamp)
            return;
        var outer = parent?.LossyScale ?? Vector3.One;
        // Divides out the parent's scale: a wanted 1 below a parent of 2 becomes 0.5. An axis that
        // the parent scales to 0 takes the wanted scale undivided.
        Transform.LocalScale = new Vector3(Over(outer.X), Over(outer.Y), Over(outer.Z));
        Transform.Position = position;
        Transform.Rotation = rotation;
        (placed, placedStamp) = (wanted, Transform.Stamp);

        float Over(float by) => by == 0 ? scale : scale / by;
    }
}
