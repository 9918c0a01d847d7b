using System.Numerics;

namespace Hushery.Engine;

public enum BarDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>Places the parts of sliders and scroll bars along their direction, and reads pointers against it.</summary>
internal static class BarDirections
{
    public static int Axis(this BarDirection direction) => direction <= BarDirection.RightToLeft ? 0 : 1;

    /// <summary>Stretches the part between two fractions of its parent, and across it.</summary>
    public static void Place(this BarDirection direction, RectTransform part, float start, float end)
    {
        if (direction.IsReversed())
            (start, end) = (1 - end, 1 - start);
        (part.AnchorMin, part.AnchorMax) = direction.Axis() == 0
            ? (new Vector2(start, 0), new Vector2(end, 1))
            : (new Vector2(0, start), new Vector2(1, end));
    }

    /// <summary>How far along the area the pointer is, with 0 and 1 at its ends.</summary>
    public static float? FractionAt(this BarDirection direction, RectTransform area, PointerEvent e)
    {
        if (!RectConvert.ScreenToLocalInRect(area, e.Position, e.PressCamera, out var local))
            return null;
        var rect = area.Rect;
        var (distance, length) = direction.Axis() == 0 ? (local.X - rect.X, rect.Width) : (local.Y - rect.Y, rect.Height);
        if (length <= 0)
            return null;
        var fraction = distance / length;
        return direction.IsReversed() ? 1 - fraction : fraction;
    }

    private static bool IsReversed(this BarDirection direction) =>
        direction is BarDirection.RightToLeft or BarDirection.TopToBottom;
}
