/*
 * Turns pointer events and the interactable flag into one of four states and shows that state on a
 * target graphic. The pointer handlers set a flag and call Refresh, which works out the state
 * afresh and hands it to ShowState when it differs from the one last shown. Controls built on this
 * class keep the base calls in their overrides, or the flags go stale.
 */
namespace Hushery.Engine;

public enum SelectableState { Normal, Highlighted, Pressed, Disabled }

public enum Transition { None, Color, Sprite }

/// <summary>A control that shows whether it is pointed at, pressed or disabled.</summary>
[RequiresRect]
public class Selectable : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect
{
    private bool interactable = true;
    private bool isPointedAt, isPressed;
    /// <summary>
    /// The state last passed to ShowState, null before the first; Refresh compares with it so that
    /// a repeat doesn't start the fade again.
    /// </summary>
    private SelectableState? shown;

    /// <summary>The graphic that shows the state; when not set, the one on the same object.</summary>
    [Setting] public Graphic? Target { get; set; }
    [Setting] public Transition Transition { get; set; } = Transition.Color;
    [Setting] public StateColors Colors { get; set; } = new();
    [Setting] public StateSprites Sprites { get; set; } = new();

    [Setting]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (value == interactable)
                return;
            interactable = value;
            Refresh(instant: false);
        }
    }

    /// <summary>Interactable itself, with no group above that forbids it.</summary>
    public bool IsInteractable => interactable && Group.AllowsInteraction(Transform);

    /// <summary>
    /// The order is the precedence. A held control that becomes forbidden shows Disabled, and one
    /// the pointer has left stays Pressed until release, since leaving clears isPointedAt alone.
    /// </summary>
    public SelectableState State =>
        !IsInteractable ? SelectableState.Disabled
        : isPressed ? SelectableState.Pressed
        : isPointedAt ? SelectableState.Highlighted
        : SelectableState.Normal;

    /// <summary>Active and interactable: whether a click may do something.</summary>
    protected bool CanAct => IsActive && IsInteractable;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        isPressed = true;
        Refresh(instant: false);
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;
        isPressed = false;
        Refresh(instant: false);
    }

    public void OnPointerEnter(PointerEvent e)
    {
        isPointedAt = true;
        Refresh(instant: false);
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isPointedAt = false;
        Refresh(instant: false);
    }

    public virtual void OnSelect() { }

    public virtual void OnDeselect() { }

    /// <summary>Shows the present state, at once or faded.</summary>
    public void Refresh(bool instant)
    {
        // Changes made while inactive aren't lost: OnEnable refreshes from the flags as they then
        // stand.
        if (!IsActive)
            return;
        var state = State;
        if (state == shown && !instant)
            return;
        ShowState(state, instant);
    }

    protected override void OnWake() => Target ??= SceneObject.Get<Graphic>();

    protected override void OnEnable() => Refresh(instant: true);

    protected override void OnDisable()
    {
        // Cleared so that enabling again doesn't begin pressed or highlighted. ShowState is called
        // directly because Refresh stops on an inactive control and might choose Disabled.
        isPointedAt = isPressed = false;
        ShowState(SelectableState.Normal, instant: true);
    }

    /// <summary>
    /// A new parent can bring other groups above, on which IsInteractable depends.
    /// </summary>
    protected override void OnParentChanged() => Refresh(instant: false);

    protected void ShowState(SelectableState state, bool instant)
    {
        shown = state;
        if (!Target.Exists())
            return;
        switch (Transition)
        {
            case Transition.Color:
                Target.CrossFadeColor(Colors.Of(state), instant ? 0 : Colors.FadeSeconds);
                break;
            // With a target that isn't an Image this case doesn't match and nothing changes.
            case Transition.Sprite when Target is Image image:
                image.OverrideSprite = Sprites.Of(state);
                break;
        }
    }
}
