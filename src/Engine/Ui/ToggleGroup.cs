namespace Hushery.Engine;

/// <summary>Toggles of which at most one is on.</summary>
public class ToggleGroup : Component
{
    private readonly List<Toggle> members = [];

    /// <summary>Whether all members may be off.</summary>
    [Setting] public bool AllowsNone { get; set; }

    public Toggle? Active => members.Find(t => t.IsOn);

    internal void Add(Toggle toggle)
    {
        if (members.Contains(toggle))
            return;
        members.Add(toggle);
        if (toggle.IsOn)
            SwitchOthersOff(toggle);
    }

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    /// <summary>Whether the toggle has to stay on because it is the only one.</summary>
    internal bool NeedsOn(Toggle toggle) => !AllowsNone && members.TrueForAll(t => t == toggle || !t.IsOn);

    internal void SwitchOthersOff(Toggle toggle)
    {
        for (var i = 0; i < members.Count; i++)
            if (members[i] != toggle)
                members[i].IsOn = false;
    }
}
