/*
 * Gathers the draw lists that are not empty, each with its order and matrix, sorts them and draws
 * them one after the other. Draw calls Refresh first, which keeps the old entries as long as
 * neither the transform counter nor the drawing counter has moved.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>What one camera shows, or all overlay canvases when there is no camera, in the order of painting.</summary>
internal sealed class PaintList(Camera? camera)
{
    private readonly List<Entry> entries = [];
    private uint movedAt, changedAt;

    public void Draw(IRenderer renderer, Rect area)
    {
        Refresh();
        foreach (ref readonly var entry in CollectionsMarshal.AsSpan(entries))
            entry.List.Draw(renderer, entry.ToPicture, area);
    }

    private void Refresh()
    {
        if (movedAt == Transform.Changes && changedAt == Drawing.Changes)
            return;
        entries.Clear();
        foreach (var canvas in Canvas.Active)
            if (canvas.IsRoot && IsShown(canvas))
                Add(canvas);
        // Update stands last in the condition, so a mesh is only filled for an active renderer on
        // a layer this camera shows.
        if (camera != null)
            foreach (var renderer in Renderer.Active)
                if (renderer.IsActive && IsShown(renderer.SceneObject.Layer) && renderer.Update() is { IsEmpty: false } list)
                    entries.Add(new Entry(DrawOrder.Of(renderer, camera), list, camera.PictureOf(renderer.Transform)));
        // List.Sort keeps no sequence among equal entries, so only DrawOrder decides what lies on
        // top.
        entries.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        // Filling meshes may have counted as changes.
        movedAt = Transform.Changes;
        changedAt = Drawing.Changes;
    }

    private void Add(Canvas canvas)
    {
        canvas.Content.Update();
        // The root's matrix serves all its sections, while order and layer come from each
        // section's own canvas.
        var toPicture = camera?.PictureOf(canvas.Transform) ?? OverScreen(canvas);
        foreach (var section in canvas.Content.Sections)
            if (!section.List.IsEmpty && (camera == null || IsShown(section.Canvas.SceneObject.Layer)))
                entries.Add(new Entry(DrawOrder.Of(section.Canvas, 0, camera), section.List, toPicture));
    }

    /// <summary>
    /// Overlay canvases go to the list without a camera, world canvases to each camera, others only
    /// to the camera they name.
    /// </summary>
    private bool IsShown(Canvas canvas) => canvas.IsOverlay ? camera == null : camera != null && (canvas.Mode == CanvasMode.World || canvas.Camera == camera);

    /// <summary>
    /// Bit n stands for layer n: a mask of 5 shows layers 0 and 2. Callers make sure first that
    /// there is a camera.
    /// </summary>
    private bool IsShown(int layer) => (camera!.CullingMask & 1 << layer) != 0;

    /// <summary>
    /// Maps x from 0 to Screen.Width onto -1 to 1, and y likewise with the height.
    /// </summary>
    private static Matrix4x4 OverScreen(Canvas canvas) =>
        canvas.Transform.LocalToWorld * Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, Screen.Width, 0, Screen.Height, -10000, 10000);

    private readonly record struct Entry(DrawOrder Order, DrawList List, Matrix4x4 ToPicture);
}
