using Hushery.Engine;

namespace UI;

/// <summary>The invisible area whose taps advance the story. It is no <see cref="IDrag"/>: that would take the drags from the scroll view.</summary>
[HotPatchable]
public class UIBubbleEvent : HitArea, IPointerDown, IBeginDrag, IPointerClick
{
    private bool m_hasDrag;

    public Event onClick { get; set; } = new();

    public void OnPointerDown(PointerEvent e) => m_hasDrag = false;

    public void OnBeginDrag(PointerEvent e) => m_hasDrag = true;

    public void OnPointerClick(PointerEvent e)
    {
        if (!m_hasDrag)
            onClick.Invoke();
    }
}
