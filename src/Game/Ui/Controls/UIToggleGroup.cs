/*
 * Holds the registered toggles and switches the others off when one reports itself on. Toggles
 * register themselves, and must do so before calling NotifyToggleOn.
 */
using Hushery.Engine;

namespace GameCore.UI;

/// <summary>Toggles of which switching one on switches the others off.</summary>
[ScriptVisible]
public class UIToggleGroup : Component
{
    private readonly List<UIToggle> m_Toggles = [];

    [Setting] private bool m_AllowSwitchOff;

    /// <summary>Whether all may be off.</summary>
    public bool allowSwitchOff
    {
        get => m_AllowSwitchOff;
        set => m_AllowSwitchOff = value;
    }

    public void RegisterToggle(UIToggle toggle)
    {
        if (!m_Toggles.Contains(toggle))
            m_Toggles.Add(toggle);
    }

    public void UnregisterToggle(UIToggle toggle) => m_Toggles.Remove(toggle);

    public void NotifyToggleOn(UIToggle toggle)
    {
        if (!m_Toggles.Contains(toggle))
            throw new ArgumentException($"Toggle {toggle} is not part of ToggleGroup {this}");

        // The caller has already set itself on, so each other toggle's Set finds one on and may go
        // off. The loop runs over a copy because callbacks may change the list.
        foreach (var other in m_Toggles.ToArray())
        {
            if (other != toggle)
                other.Set(false, true);
        }
    }

    public bool AnyTogglesOn() => m_Toggles.Exists(toggle => toggle.isOn);

    public IEnumerable<UIToggle> ActiveToggles() => m_Toggles.Where(toggle => toggle.isOn);

    public void SetAllTogglesOff()
    {
        var allowed = m_AllowSwitchOff;
        // Otherwise the last toggle still on would find no other on and switch itself back on.
        m_AllowSwitchOff = true;
        foreach (var toggle in m_Toggles.ToArray())
            toggle.Set(false, true);
        m_AllowSwitchOff = allowed;
    }
}
