using System.Numerics;

namespace Hushery.Engine;

public partial class ScrollView
{
    // The larger, the farther the content follows a pull over the edge.
    private const float Give = 0.55f;

    private Vector2 pointerStart, contentStart;
    private bool isDragging, lostTrack;

    public void OnDragPress(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Stop();
    }

    /// <summary>May be called again in the middle of a drag, after code moved the content.</summary>
    public void OnBeginDrag(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && IsActive && Content.Exists())
            isDragging = Grab(e, e.Position);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDragging || e.Button != PointerButton.Left || !IsActive || !Content.Exists())
            return;
        // Whatever happened while the view was switched off, the content goes on from where both are now.
        if (lostTrack && !Grab(e, e.Position - e.Delta))
            return;
        if (!RectConvert.ScreenToLocalInRect(View, e.Position, e.PressCamera, out var pointer))
            return;

        var move = contentStart + Only(pointer - pointerStart) - Content.AnchoredPosition;
        var back = WayBack(move);
        Content.AnchoredPosition += move + back + Stretch(-back, View.Size);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            isDragging = lostTrack = false;
    }

    private bool Grab(PointerEvent e, Vector2 at)
    {
        if (!RectConvert.ScreenToLocalInRect(View, at, e.PressCamera, out pointerStart))
            return false;
        // Content that is already pulled over the edge must not jump when it is taken hold of.
        var back = WayBack(Vector2.Zero);
        contentStart = Content!.AnchoredPosition + back + Unstretch(-back, View.Size);
        lastPosition = Content.AnchoredPosition;
        lostTrack = false;
        return true;
    }

    /// <summary>How far the content goes over the edge when it is pulled so far: less and less.</summary>
    private static Vector2 Stretch(Vector2 pulled, Vector2 view) => new(Stretch(pulled.X, view.X), Stretch(pulled.Y, view.Y));

    private static float Stretch(float pulled, float view) =>
        view > 0 ? (1 - 1 / (MathF.Abs(pulled) * Give / view + 1)) * view * MathF.Sign(pulled) : 0;

    private static Vector2 Unstretch(Vector2 over, Vector2 view) => new(Unstretch(over.X, view.X), Unstretch(over.Y, view.Y));

    private static float Unstretch(float over, float view) =>
        view > 0 ? (1 / (1 - Math.Min(MathF.Abs(over) / view, 0.95f)) - 1) * view / Give * MathF.Sign(over) : 0;
}
