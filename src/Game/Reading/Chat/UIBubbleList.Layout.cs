/*
 * Stacks the chat's bubbles by hand and reports the resulting height to the layout pass, whose own
 * hooks do next to nothing. AddItem leads to PlaceAll, which stacks the whole list; a bubble that
 * scrolls back into sight goes through Place alone, at the top remembered in its entry. A changed
 * setting only marks the layout dirty, so a new padding or spacing moves the stack with the next
 * AddItem.
 */
using Hushery.Engine;

namespace UI;

// The list stacks its entries when one is added. To the layout pass it only reports the outcome.
public partial class UIBubbleList : ILayoutElement, ILayoutGroup
{
    private readonly DrivenValues tracker = new();

    [Setting]
    public Padding padding { get; set => Change(ref field, value); } = new();

    /// <summary>Kept for scripts: the list is always as high as its stack, which leaves nothing to align.</summary>
    [Setting]
    public TextAlignment childAlignment { get; set => Change(ref field, value); }

    [Setting]
    public float spacing { get; set => Change(ref field, value); }

    public float minWidth => 0;
    public float preferredWidth => 0;
    public float flexibleWidth => 0;
    public float minHeight { get; private set; }
    public float preferredHeight { get; private set; }
    public float flexibleHeight => 0;
    public int layoutPriority => 0;

    float ILayoutElement.MinWidth => minWidth;
    float ILayoutElement.PreferredWidth => preferredWidth;
    float ILayoutElement.FlexibleWidth => flexibleWidth;
    float ILayoutElement.MinHeight => minHeight;
    float ILayoutElement.PreferredHeight => preferredHeight;
    float ILayoutElement.FlexibleHeight => flexibleHeight;
    int ILayoutElement.LayoutPriority => layoutPriority;

    public void CalculateLayoutInputHorizontal() => tracker.Clear();
    public void CalculateLayoutInputVertical() { }
    public void SetLayoutHorizontal() { }
    public void SetLayoutVertical() { }

    void ILayoutElement.InputHorizontal() => CalculateLayoutInputHorizontal();
    void ILayoutElement.InputVertical() => CalculateLayoutInputVertical();
    void ILayoutController.PlaceHorizontal() => SetLayoutHorizontal();
    void ILayoutController.PlaceVertical() => SetLayoutVertical();

    protected override void OnChildrenChanged() => SetDirty();

    protected override void OnRectChanged()
    {
        if (!LayoutQueue.HasGroup(Transform.Parent))
            SetDirty();
    }

    private void PlaceAll()
    {
        float top = padding.Top;
        foreach (var entry in Items)
        {
            var bubble = entry.Bubble;
            // Measured once, on arrival. The size stays in the entry, so one whose bubble has been
            // recycled still takes up its room.
            if (entry.isNew && bubble != null)
                (entry.isNew, entry.size) = (false, bubble.size);
            entry.leftTop.Y = top;
            if (bubble != null)
                Place(bubble, top, entry.size.Y);
            top += entry.size.Y + spacing;
        }

        minHeight = padding.Vertical;
        // The loop adds a spacing after the last entry too, which comes off here: top 10, spacing
        // 5, heights 100 and 60 and bottom 200 give 10 + 105 + 65 - 5 + 200 = 375. With no
        // entries, the maximum keeps the height from falling below the padding.
        preferredHeight = Math.Max(minHeight, top - spacing + padding.Bottom);
        tracker.Add(Rect, DrivenKinds.Height);
        Rect.SetSize(1, preferredHeight);
    }

    private void Place(UIBubbleItem bubble, float top, float height)
    {
        bubble.SetSize();
        tracker.Add(bubble.transform, DrivenKinds.Anchors | DrivenKinds.Position);
        bubble.transform.SetInset(Edge.Top, top, height);
    }

    private void Change<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        SetDirty();
    }

    private void SetDirty()
    {
        if (!IsActive)
            return;
        // During a rebuild the mark is put off through CallLater, and IsActive is checked again
        // when that call runs.
        if (LayoutQueue.IsRebuilding)
            CallLater(SetDirty, 0);
        else
            LayoutQueue.MarkDirty(Rect);
    }
}
