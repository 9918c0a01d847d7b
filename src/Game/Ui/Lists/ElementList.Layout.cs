using System.Numerics;
using Hushery.Engine;

namespace UGUI;

public abstract partial class ElementList<TElement>
{
    /// <summary>Optimised mode: where each element stands, shown or not.</summary>
    protected readonly List<stRect> rects = [];

    // True unless odd sizes or spacings make an element stand before the one that it follows.
    private bool isInOrder;
    private Vector2 lastCentred;
    private int layouts;

    protected virtual void ProcessElements()
    {
        m_contentSize = Vector2.Zero;
        var offset = IsVertical ? new Vector2(0, layoutOffset) : new(layoutOffset, 0);
        rects.Clear();
        isInOrder = true;
        m_contentLastAnchoredPosition = Position;
        var layout = ++layouts;
        for (var i = 0; i < count; i++)
        {
            var rect = LayoutElement(i, ref m_contentSize, ref offset);
            if (m_useOptimized)
            {
                isInOrder &= i == 0 || IsInOrder(rects[i - 1], rect);
                rects.Add(rect);
                if (!IsRectInScrollArea(rect))
                    continue;
            }

            CreateElement(i, rect);

            // The owner has set another count while it filled the element.
            if (layout != layouts)
                return;
        }

        ResizeContent(ref m_contentSize, false);
    }

    protected abstract Vector2 SizeOf(int index);

    /// <summary>The element's place. Moves the offset on to the next and widens the content.</summary>
    protected stRect LayoutElement(int index, ref Vector2 contentSize, ref Vector2 offset)
    {
        var size = SizeOf(index);
        var rect = new stRect((int)offset.X, (int)offset.Y, (int)size.X, (int)size.Y);
        contentSize = Vector2.Max(contentSize, new(rect.m_right, -rect.m_bottom));

        var (right, down) = (spacing.X + rect.m_width, spacing.Y + rect.m_height);
        switch (Flow)
        {
            case enUIListType.Vertical:
                offset.Y -= down;
                break;
            case enUIListType.Horizontal:
                offset.X += right;
                break;
            case enUIListType.VerticalGrid:
                offset.X += right;
                if (offset.X + rect.m_width > m_scrollAreaSize.X)
                    offset = new(0, offset.Y - down);
                break;
            case enUIListType.HorizontalGrid:
                offset.Y -= down;
                if (rect.m_height - offset.Y > m_scrollAreaSize.Y)
                    offset = new(offset.X + right, 0);
                break;
        }

        return rect;
    }

    protected virtual void ResizeContent(ref Vector2 size, bool resetPosition)
    {
        var centred = m_autoCenteredElements ? CentredPosition(ref size) : Vector2.Zero;
        size = ContentSizeFor(size);
        if (ContentRect is { } content)
        {
            content.SizeDelta = size;
            var position = resetPosition ? Vector2.Zero : Position;
            Position = new(Place(centred.X, lastCentred.X, position.X), Place(centred.Y, lastCentred.Y, position.Y));
        }

        lastCentred = centred;

        // Or the scroll view would pull the content back to its corner.
        if (m_scrollRect.Exists())
            m_scrollRect.RestPosition = centred;
        onResizeContent?.Invoke(size);

        // What was centred has not been scrolled, and starts at its beginning once it fills the view.
        static float Place(float centred, float lastCentred, float present) =>
            centred != 0 ? centred : lastCentred != 0 ? 0 : present;
    }

    protected virtual Vector2 ContentSizeFor(Vector2 size) => size;

    /// <summary>Where content that is smaller than the view has to stand. Grids count the whole columns or rows that fit.</summary>
    private Vector2 CentredPosition(ref Vector2 size)
    {
        var view = m_scrollAreaSize;
        if (Flow == enUIListType.VerticalGrid)
            size.X = FillUp(size.X, spacing.X + defaultSize.X, view.X);
        else if (Flow == enUIListType.HorizontalGrid)
            size.Y = FillUp(size.Y, spacing.Y + defaultSize.Y, view.Y);

        var x = Math.Max(view.X - size.X, 0) * 0.5f;
        var y = Math.Min(size.Y - view.Y, 0) * 0.5f;
        return Flow switch
        {
            enUIListType.VerticalGrid => new(x, 0),
            enUIListType.HorizontalGrid => new(0, y),
            enUIListType.Vertical => new(m_autoCenteredBothSides && y != 0 ? x : 0, y),
            _ => new(x, m_autoCenteredBothSides && x != 0 ? y : 0),
        };

        static float FillUp(float length, float step, float room) =>
            length < room && step > 0 ? length + MathF.Floor((room - length) / step) * step : length;
    }

    private bool IsInOrder(in stRect before, in stRect rect) => IsVertical
        ? rect.m_top <= before.m_top && rect.m_bottom <= before.m_bottom
        : rect.m_left >= before.m_left && rect.m_right >= before.m_right;

    private int FirstInView()
    {
        if (!isInOrder)
            return 0;

        var (low, high) = (0, count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (IsVertical ? Position.Y + rects[middle].m_bottom > 0 : Position.X + rects[middle].m_right < 0)
                low = middle + 1;
            else
                high = middle;
        }

        return low;
    }

    /// <summary>Whether the element, and with it all that follow, stands after the end of the view.</summary>
    private bool IsBeyondView(in stRect rect) => isInOrder && (IsVertical
        ? Position.Y + rect.m_top < -m_scrollAreaSize.Y
        : Position.X + rect.m_left > m_scrollAreaSize.X);
}
