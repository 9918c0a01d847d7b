/*
 * Keeps an on/off state and shows one of two object sets to match. Clicks, submits and the isOn
 * setter all end in Set, which settles the state with the group, refreshes the objects and then
 * raises onValueChanged. OnEnable registers the toggle with its group and OnDisable takes it out,
 * while m_Group keeps the reference in between.
 */
using Hushery.Engine;

namespace GameCore.UI;

/// <summary>Shows one set of objects when on and another when off. In a group at most one is on.</summary>
[ScriptVisible]
public class UIToggle : Selectable, IPointerClick, ISubmit
{
    public enum ToggleTransition
    {
        None,
        Fade,
    }

    public class ToggleEvent : Event<bool>;

    /// <summary>Kept only: the objects always switch at once.</summary>
    [Setting] public ToggleTransition toggleTransition;
    [Setting] public SceneObject[] onGroups = [];
    [Setting] public SceneObject[] offGroups = [];

    [Setting] private UIToggleGroup? m_Group;
    [Setting] private bool m_IsOn;

    public ToggleEvent onValueChanged { get; set; } = new();

    public bool isOn
    {
        get => m_IsOn;
        set => Set(value, true);
    }

    public UIToggleGroup? group
    {
        get => m_Group;
        set
        {
            SetToggleGroup(value, true);
            PlayEffect();
        }
    }

    public void Set(bool value, bool sendCallback)
    {
        if (value == m_IsOn)
            return;

        m_IsOn = value;
        // When switching off, m_IsOn is already false here, so AnyTogglesOn sees only the others.
        // If this is the sole toggle on and the group forbids all off, Set(false, true) puts it
        // back on and still raises onValueChanged with true. An inactive toggle skips the group,
        // as NotifyToggleOn throws for one that is not registered.
        if (m_Group.Exists() && IsActive && (value || !m_Group.AnyTogglesOn() && !m_Group.allowSwitchOff))
        {
            m_IsOn = true;
            m_Group.NotifyToggleOn(this);
        }

        PlayEffect();
        if (sendCallback)
            onValueChanged.Invoke(m_IsOn);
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
        SetToggleGroup(m_Group, false);
        PlayEffect();
    }

    protected override void OnDisable()
    {
        SetToggleGroup(null, false);
        base.OnDisable();
    }

    protected override void OnStart() => PlayEffect();

    private void Flip()
    {
        if (CanAct)
            isOn = !isOn;
    }

    /// <summary>
    /// With setMemberValue false only the registration changes, so OnDisable can pass null to leave
    /// the list and OnEnable can still rejoin through m_Group.
    /// </summary>
    private void SetToggleGroup(UIToggleGroup? newGroup, bool setMemberValue)
    {
        var oldGroup = m_Group;
        oldGroup?.UnregisterToggle(this);
        if (setMemberValue)
            m_Group = newGroup;
        if (!newGroup.Exists() || !IsActive)
            return;

        newGroup.RegisterToggle(this);
        if (newGroup != oldGroup && isOn)
            newGroup.NotifyToggleOn(this);
    }

    private void PlayEffect()
    {
        Show(onGroups, m_IsOn);
        Show(offGroups, !m_IsOn);

        static void Show(SceneObject[] objects, bool shown)
        {
            foreach (var go in objects)
            {
                if (go.Exists())
                    go.ActiveSelf = shown;
            }
        }
    }
}
