/*
 * Keeps an on/off state that a left click or a submit flips, and fades a mark in or out with it.
 * Each change goes through Set, which asks the group for leave to switch off and has it switch the
 * others off. Membership of the group lasts while the toggle is enabled.
 */
namespace Hushery.Engine;

/// <summary>On or off. In a group, switching one on switches the others off.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    private bool isOn;
    private ToggleGroup? group;

    public Event<bool> Changed { get; } = new();

    /// <summary>Visible while the toggle is on.</summary>
    [Setting] public Graphic? Mark { get; set; }

    [Setting]
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (value == group)
                return;
            // An inactive toggle isn't a member, so just the field changes; OnEnable joins the
            // group later.
            if (IsActive)
                group?.Remove(this);
            group = value;
            if (IsActive)
                group?.Add(this);
        }
    }

    [Setting]
    public bool IsOn
    {
        get => isOn;
        set => Set(value, tell: true);
    }

    /// <summary>Changes the state; with <paramref name="tell"/> listeners hear of it.</summary>
    public void Set(bool value, bool tell)
    {
        if (value == isOn)
            return;
        if (!value && IsActive && group.Exists() && group.NeedsOn(this))
            return;
        // Must come before SwitchOthersOff. When B replaces A, NeedsOn(A) has to find B already
        // on, or A would refuse to go off.
        isOn = value;
        ShowMark(instant: false);
        if (value && IsActive && group.Exists())
            group.SwitchOthersOff(this);
        if (tell)
            Changed.Invoke(isOn);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left)
            Flip();
    }

    public void OnSubmit(PointerEvent e) => Flip();

    protected override void OnEnable()
    {
        base.OnEnable();
        group?.Add(this);
        ShowMark(instant: true);
    }

    protected override void OnDisable()
    {
        group?.Remove(this);
        base.OnDisable();
    }

    private void Flip()
    {
        if (CanAct)
            IsOn = !isOn;
    }

    private void ShowMark(bool instant)
    {
        if (Mark.Exists())
            Mark.CrossFadeAlpha(isOn ? 1 : 0, instant ? 0 : Colors.FadeSeconds);
    }
}
