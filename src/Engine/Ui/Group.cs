namespace Hushery.Engine;

/// <summary>Fades, disables or lets through everything on its object and below.</summary>
public class Group : Component
{
    private float alpha = 1;
    private bool interactable = true, ignoreParents;

    /// <summary>Multiplied down the tree. What is invisible is still hit.</summary>
    [Setting]
    public float Alpha
    {
        get => alpha;
        set
        {
            // Also when it vanishes: that is how a fade begins.
            if (alpha == 0 != (value <= 0))
                Arrivals.Add(Transform);
            Drawing.Change(ref alpha, Math.Clamp(value, 0, 1));
        }
    }

    [Setting]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (value == interactable)
                return;
            interactable = value;
            TellSelectables();
        }
    }

    /// <summary>Whether pointers hit what lies below, instead of passing through.</summary>
    [Setting] public bool BlocksHits { get; set; } = true;

    /// <summary>What is pressed here costs something or can't be taken back: who only taps on where it has come up doesn't press it.</summary>
    [Setting] public bool MustBeRead { get; set; }

    /// <summary>Groups further up have no say from here on.</summary>
    [Setting]
    public bool IgnoreParents
    {
        get => ignoreParents;
        set
        {
            if (value == ignoreParents)
                return;
            ignoreParents = value;
            TellSelectables();
        }
    }

    /// <summary>Whether the groups on the object and above let it interact.</summary>
    public static bool AllowsInteraction(Transform from)
    {
        for (var t = from; t != null; t = t.Parent)
        {
            if (t.SceneObject.Get<Group>() is not { IsActive: true } group)
                continue;
            if (!group.interactable)
                return false;
            if (group.ignoreParents)
                break;
        }
        return true;
    }

    protected override void OnEnable()
    {
        Arrivals.Add(Transform);
        TellSelectables();
    }

    protected override void OnDisable() => TellSelectables();

    private void TellSelectables()
    {
        Drawing.MarkChanged();
        if (!SceneObject.ActiveInTree)
            return;
        var below = new List<Selectable>();
        SceneObject.GetAllBelow(below);
        foreach (var selectable in below)
            selectable.Refresh(instant: false);
    }
}
