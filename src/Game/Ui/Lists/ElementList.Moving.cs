/*
 * Relates the rects of elements to the view and scrolls the list by setting the anchored position
 * of Scrolled. Y points up, so rects further down have lower tops; scrolling down raises
 * Position.Y and scrolling right lowers Position.X. Position plus a rect's left and top is
 * therefore its place measured from the upper left corner of the view, which the visibility test
 * and the moves both build on.
 */
using System.Numerics;
using Hushery.Engine;

namespace UGUI;

public abstract partial class ElementList<TElement>
{
    private Vector2 Position
    {
        get => Scrolled?.AnchoredPosition ?? Vector2.Zero;
        set
        {
            if (Scrolled is { } moved)
                moved.AnchoredPosition = value;
        }
    }

    public bool IsElementInScrollArea(int index) => RectOf(index) is { } rect && IsRectInScrollArea(rect);

    /// <summary>
    /// Checks each rect, as used can also hold elements out of view; -1 means that none is in view.
    /// </summary>
    public int GetMaxIndexInScrollArea()
    {
        var highest = -1;
        foreach (var element in used)
        {
            if (element.m_index > highest && IsRectInScrollArea(element.m_rect))
                highest = element.m_index;
        }

        return highest;
    }

    public bool IsNeedScroll() => m_contentSize.X > m_scrollAreaSize.X || m_contentSize.Y > m_scrollAreaSize.Y;

    public void ResetContentPosition()
    {
        StopMoving();
        Position = Vector2.Zero;
    }

    /// <summary>Scrolls the least distance that shows the whole element.</summary>
    public void MoveElementInScrollArea(int index, bool moveImmediately)
    {
        if (RectOf(index) is not { } rect || Scrolled is not { } moved)
            return;

        var (x, y) = (Position.X + rect.m_left, Position.Y + rect.m_top);
        // The near edge goes first, then the far one. In a view 300 high, an element 100 high at y
        // = -400 gives -300 + 500 = 200, which puts its bottom on the view's lower edge.
        var way = new Vector2(
            x < 0 ? -x : Math.Min(m_scrollAreaSize.X - (x + rect.m_width), 0),
            y > 0 ? -y : Math.Max(-m_scrollAreaSize.Y - (y - rect.m_height), 0));
        if (way == Vector2.Zero)
            return;

        StopMoving();
        // The tween carries the list as its id, by which StopMoving finds it.
        if (moveImmediately)
            Position += way;
        else
            moved.TweenAnchoredPosition(Position + way, m_fSpeed).SetId(this);
    }

    /// <summary>Moves the content, but not over its ends.</summary>
    public void MoveContent(Vector2 offset)
    {
        if (!ContentRect.Exists())
            return;

        var room = Vector2.Max(m_contentSize - m_scrollAreaSize, Vector2.Zero);
        var target = Position + offset;
        // An axis without an offset is not clamped, so centred content keeps its place there.
        // Content 1000 high in a view of 300 can have Y from 0 to 700.
        if (offset.X != 0)
            target.X = Math.Clamp(target.X, -room.X, 0);
        if (offset.Y != 0)
            target.Y = Math.Clamp(target.Y, 0, room.Y);
        Position = target;
    }

    /// <summary>Touching an edge of the view is enough.</summary>
    protected bool IsRectInScrollArea(stRect rect)
    {
        var (x, y) = (Position.X + rect.m_left, Position.Y + rect.m_top);
        return x + rect.m_width >= 0 && x <= m_scrollAreaSize.X && y - rect.m_height <= 0 && y >= -m_scrollAreaSize.Y;
    }

    private stRect? RectOf(int index)
    {
        if (index < 0 || index >= count)
            return null;
        // During a layout pass rects may still be shorter than count, which gives null.
        if (m_useOptimized)
            return index < rects.Count ? rects[index] : null;
        return index < used.Count ? used[index].m_rect : null;
    }

    // A glide that goes on would carry the element out of view again.
    private void StopMoving()
    {
        Tweens.Kill(this);
        m_scrollRect?.Stop();
    }
}
