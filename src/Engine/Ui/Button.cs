/*
 * Turns a left click or a submit into a call of Press, which raises Clicked only while CanAct
 * holds.
 */
namespace Hushery.Engine;

public class Button : Selectable, IPointerClick, ISubmit
{
    public Event Clicked { get; protected init; } = new();

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Press();
    }

    public virtual void OnSubmit(PointerEvent e) => Press();

    protected virtual void Press()
    {
        if (CanAct)
            Clicked.Invoke();
    }
}
