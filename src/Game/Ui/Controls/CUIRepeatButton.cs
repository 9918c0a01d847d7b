/*
 * Turns pointer events into a held flag and callbacks, and reports the flag in each update, also
 * while it is false.
 */
using Hushery.Engine;

/// <summary>Tells every frame whether it is held.</summary>
[ScriptVisible]
public class CUIRepeatButton : Component, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    public bool b_isDown;

    public Action? onButtonDown, onButtonUp, onButtonExit, onButtonClick, onButtonBegin, onButtonEnd;
    public Action<bool>? onButtonUpdate;

    public RectTransform? trans => Transform as RectTransform;

    public void OnPointerDown(PointerEvent e)
    {
        // Set before the callbacks, so that they read the new state.
        b_isDown = true;
        onButtonDown?.Invoke();
        onButtonBegin?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        b_isDown = false;
        onButtonUp?.Invoke();
        onButtonEnd?.Invoke();
    }

    public void OnPointerExit(PointerEvent e)
    {
        // Leaving the button ends the hold even if the pointer is still pressed. Nothing checks
        // for an earlier press, so onButtonEnd may come without its onButtonBegin.
        b_isDown = false;
        onButtonExit?.Invoke();
        onButtonEnd?.Invoke();
    }

    public void OnPointerClick(PointerEvent e) => onButtonClick?.Invoke();

    protected override void OnUpdate() => onButtonUpdate?.Invoke(b_isDown);
}
