using Hushery.Engine;

public delegate void UIVoidPointerEvent(PointerEvent eventData);

/// <summary>Hands the pointer events of its object to callbacks.</summary>
public interface IEventRelay : IPointerClick, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    UIVoidPointerEvent? OnClick { get; set; }
    UIVoidPointerEvent? OnEnter { get; set; }
    UIVoidPointerEvent? OnExit { get; set; }
    UIVoidPointerEvent? OnDown { get; set; }
    UIVoidPointerEvent? OnUp { get; set; }

    /// <summary>Comes with the release, before the click, and not at the end of a drag.</summary>
    UIVoidPointerEvent? OnItemClick { get; set; }

    void IPointerClick.OnPointerClick(PointerEvent e) => OnClick?.Invoke(e);
    void IPointerEnter.OnPointerEnter(PointerEvent e) => OnEnter?.Invoke(e);
    void IPointerExit.OnPointerExit(PointerEvent e) => OnExit?.Invoke(e);
    void IPointerDown.OnPointerDown(PointerEvent e) => OnDown?.Invoke(e);

    void IPointerUp.OnPointerUp(PointerEvent e)
    {
        OnUp?.Invoke(e);
        if (!e.IsDragging && !e.Taken && this is Component { IsActive: true })
            OnItemClick?.Invoke(e);
    }

    void Clear() => OnClick = OnEnter = OnExit = OnDown = OnUp = OnItemClick = null;
}
