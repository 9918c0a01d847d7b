namespace Hushery.Engine;

/// <summary>Beside a scroll bar: tells when the player takes hold of it and lets go.</summary>
public class ScrollbarPressListener : Component, IPointerDown, IPointerUp
{
    public Event Pressed { get; } = new();

    public Event Released { get; } = new();

    public bool IsHeld { get; private set; }

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        IsHeld = true;
        Pressed.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsHeld)
            return;
        IsHeld = false;
        Released.Invoke();
    }
}
