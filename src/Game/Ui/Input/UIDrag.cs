/*
 * Passes each press, release and drag step straight to the matching delegate with the engine's
 * event data, keeping no state in between; an event whose delegate is null is dropped, also after
 * Clear.
 */
using Hushery.Engine;

/// <summary>Hands presses and drags on its object to callbacks.</summary>
[ScriptVisible]
public class UIDrag : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public Action<PointerEvent>? onDown, onUp, onDrag, onBeginDrag, onEndDrag;

    public void OnPointerDown(PointerEvent e) => onDown?.Invoke(e);
    public void OnPointerUp(PointerEvent e) => onUp?.Invoke(e);
    public void OnDrag(PointerEvent e) => onDrag?.Invoke(e);
    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke(e);
    public void OnEndDrag(PointerEvent e) => onEndDrag?.Invoke(e);

    public void Clear() => onDown = onUp = onDrag = onBeginDrag = onEndDrag = null;
}
