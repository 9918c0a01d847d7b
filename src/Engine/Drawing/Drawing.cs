using System.Collections.Concurrent;

namespace Hushery.Engine;

/// <summary>Turns the scene into calls to the renderer: cameras by depth, then the overlay canvases.</summary>
public static partial class Drawing
{
    private static readonly ConcurrentQueue<DeviceResource> Dead = new();
    private static IRenderer renderer = new CountingRenderer();
    private static uint movedAt, changedAt;
    private static int drawnAt;

    static Drawing() => ProcessState.Register(() => (Renderer, FramesPerPicture, drawnAt) = (new CountingRenderer(), 1, 0));

    public static IRenderer Renderer
    {
        get => renderer;
        set
        {
            renderer = value;
            RendererNumber++;
            MarkChanged();
        }
    }

    /// <summary>More than 1 while the time is better spent on something else than on an even motion.</summary>
    public static int FramesPerPicture { get; set; } = 1;

    /// <summary>Tells renderers apart: what was uploaded to one is unknown to the next.</summary>
    internal static int RendererNumber { get; private set; } = 1;

    /// <summary>Grows with every <see cref="MarkChanged"/>.</summary>
    internal static uint Changes { get; private set; } = 1;

    /// <summary>Something that pictures depend on changed, though nothing moved.</summary>
    public static void MarkChanged() => Changes++;

    /// <summary>Sets something that pictures depend on. False when it was the same already.</summary>
    internal static bool Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        MarkChanged();
        return true;
    }

    /// <summary>Frees a device's resource in the next frame. May be called from any thread.</summary>
    public static void FreeLater(DeviceResource? resource)
    {
        if (resource != null)
            Dead.Enqueue(resource);
    }

    /// <summary>Draws one frame, unless it would look like the last one or nobody can see it.</summary>
    public static void Frame()
    {
        while (Dead.TryDequeue(out var resource))
            resource.Free();
        if (Loop.IsPaused || movedAt == Transform.Changes && changedAt == Changes)
            return;
        if (Time.FrameNumber - drawnAt < FramesPerPicture)
            return;
        drawnAt = Time.FrameNumber;
        // Effects that change something while they are drawn want to be drawn again.
        (movedAt, changedAt) = (Transform.Changes, Changes);
        renderer.BeginFrame();
        try
        {
            DrawScreen(null);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Drawing a frame");
        }
        finally
        {
            renderer.EndFrame();
        }
    }
}
