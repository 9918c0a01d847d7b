using System.Numerics;

namespace Hushery.Engine;

public partial class ScrollView
{
    // Below this much a content counts as no larger than its view.
    private const float Tolerance = 0.01f;

    /// <summary>
    /// x is 0 at the left and 1 at the right, y is 1 at the top and 0 at the bottom; beyond that while the content is pulled
    /// over an edge. Content no larger than the view is at (0, 1).
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => new(NormalizedX, NormalizedY);
        set => (NormalizedX, NormalizedY) = (value.X, value.Y);
    }

    public float NormalizedX
    {
        get => Normalized(0) ?? 0;
        set => MoveTo(0, value);
    }

    public float NormalizedY
    {
        get => Normalized(1) ?? 1;
        set => MoveTo(1, value);
    }

    private bool Scrolls(int axis) => axis == 0 ? Horizontal : Vertical;

    private Vector2 Only(Vector2 move) => new(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    private float? Normalized(int axis)
    {
        if (!Content.Exists())
            return null;
        var (view, content) = (View.Rect, Bounds());
        var hidden = content.Size[axis] - view.Size[axis];
        return hidden > Tolerance ? (view.Min[axis] - content.Min[axis]) / hidden : null;
    }

    private void MoveTo(int axis, float value)
    {
        if (!Content.Exists())
            return;
        var (view, content) = (View.Rect, Bounds());
        var way = view.Min[axis] - value * (content.Size[axis] - view.Size[axis]) - content.Min[axis];
        velocity[axis] = 0;
        if (MathF.Abs(way) <= Tolerance)
            return;
        var position = Content.AnchoredPosition;
        position[axis] += way;
        Content.AnchoredPosition = position;
    }

    /// <summary>What would bring the content back into its bounds after a move; zero inside them.</summary>
    private Vector2 WayBack(Vector2 move)
    {
        var (view, content) = (View.Rect, Bounds());
        var (low, high) = (view.Min - content.Min - move, view.Max - content.Max - move);
        return Only(new(Back(low.X, high.X), Back(low.Y, high.Y)));

        static float Back(float low, float high) => low < -Tolerance / 10 ? low : high > Tolerance / 10 ? high : 0;
    }

    /// <summary>
    /// The content in the view's space, as if it rested at its pivot's place: at least as large as the view, with the room
    /// that is free shared out as the pivot says.
    /// </summary>
    private Rect Bounds()
    {
        var view = View;
        var way = Content!.IsBelow(view) ? Content.LocalTo(view) : Content.LocalToWorld * view.WorldToLocal;
        var box = Content.Rect.Through(way);
        var size = Vector2.Max(box.Size, view.Size);
        return new(box.Min - (size - box.Size) * Content.Pivot - RestPosition, size);
    }
}
