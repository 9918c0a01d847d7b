/*
 * Test components that turn pointer events into lines of one shared list, so that a test can
 * compare the order of events across several objects as a single text.
 */
namespace Hushery.Engine.Tests;

/// <summary>Writes down the pointer events it gets, with its object's name.</summary>
internal class Listener : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>
    /// Static, so it outlives a test; whoever uses it has to clear it in Dispose.
    /// </summary>
    public static readonly List<string> Heard = [];

    public void OnPointerDown(PointerEvent e) => Hear("down");
    /// <summary>
    /// "taken" marks a press that was withdrawn, as when a parent's drag takes it over.
    /// </summary>
    public void OnPointerUp(PointerEvent e) => Hear(e.Taken ? "up taken" : "up");
    public void OnPointerClick(PointerEvent e) => Hear(e.Button == PointerButton.Left ? "click" : $"{e.Button} click");

    protected void Hear(string what) => Heard.Add($"{SceneObject.Name} {what}");
}

internal class DragListener : Listener, IBeginDrag, IDrag, IEndDrag, IDrop
{
    public void OnBeginDrag(PointerEvent e) => Hear("begin");
    public void OnDrag(PointerEvent e) => Hear("drag");
    public void OnEndDrag(PointerEvent e) => Hear("end");
    public void OnDrop(PointerEvent e) => Hear("drop");
}

internal class HoverListener : Listener, IPointerEnter, IPointerExit
{
    public void OnPointerEnter(PointerEvent e) => Hear("enter");
    public void OnPointerExit(PointerEvent e) => Hear("exit");
}
