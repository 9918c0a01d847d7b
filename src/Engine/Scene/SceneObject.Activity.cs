namespace Hushery.Engine;

public sealed partial class SceneObject
{
    private static readonly Stack<List<SceneObject>> spareLists = new();
    private bool activeSelf = true, isAsleep;

    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (value == activeSelf)
                return;
            activeSelf = value;
            RefreshActivity();
        }
    }

    /// <summary>Active itself, and all its ancestors too.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Holds back the hooks of an object that is still being put together.</summary>
    internal bool IsAsleep
    {
        get => isAsleep;
        set
        {
            isAsleep = value;
            RefreshActivity();
        }
    }

    private bool ShouldBeActive => activeSelf && !isAsleep && !IsTemplate && !IsDestroyed && (transform.Parent?.SceneObject.ActiveInTree ?? true);

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        Graveyard.Add(this);
    }

    public override void DestroyNow()
    {
        MarkDestroyed();
        Bury();
    }

    /// <summary>Brings "active in the tree" up to date here and below, then runs the hooks that follow from it.</summary>
    internal void RefreshActivity()
    {
        if (ShouldBeActive == ActiveInTree)
            return;
        var changed = spareLists.TryPop(out var spare) ? spare : [];
        Spread(ShouldBeActive, changed);
        Transform.MarkTreeChanged();
        foreach (var o in changed)
        {
            var own = o.components;
            for (var i = 0; i < own.Count; i++)
                own[i].ApplyState();
        }
        changed.Clear();
        spareLists.Push(changed);
        transform.Parent?.SceneObject.Tell(Hook.ChildrenChanged);
    }

    /// <summary>Runs a hook on all components of this object.</summary>
    internal void Tell(Hook hook, bool value = false)
    {
        var own = components;
        for (var i = 0; i < own.Count; i++)
            own[i].Run(hook, value);
    }

    /// <summary>Runs a hook on all components here and below, parents first.</summary>
    internal void TellBranch(Hook hook, bool value = false)
    {
        Tell(hook, value);
        for (var i = 0; i < transform.ChildCount; i++)
            transform.GetChild(i).SceneObject.TellBranch(hook, value);
    }

    private void Spread(bool active, List<SceneObject> changed)
    {
        ActiveInTree = active;
        changed.Add(this);
        var children = transform.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i].SceneObject;
            var childActive = active && child.activeSelf && !child.isAsleep && !child.IsDestroyed;
            if (childActive != child.ActiveInTree)
                child.Spread(childActive, changed);
        }
    }

    // From here on searches, layout, hit tests and drawing pass the whole branch over.
    private void MarkDestroyed()
    {
        IsDestroyed = true;
        ActiveInTree = false;
        for (var i = 0; i < components.Count; i++)
            components[i].MarkDestroyed();
        var children = transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].SceneObject.MarkDestroyed();
    }

    /// <summary>Runs the disable and destroy hooks of the whole branch and takes it out of the tree.</summary>
    internal void Bury()
    {
        if (components.Count == 0)
            return;
        MarkDestroyed();
        EndRunning();
        RunDestroy();
        transform.Leave();
    }

    private void EndRunning()
    {
        var own = components;
        for (var i = 0; i < own.Count; i++)
            own[i].EndRunning();
        // The hooks may take children out of the branch.
        foreach (var child in transform.Children.ToArray())
            child.SceneObject.EndRunning();
    }

    private void RunDestroy()
    {
        var own = components;
        for (var i = 0; i < own.Count; i++)
            own[i].RunDestroy();
        foreach (var child in transform.Children.ToArray())
            child.SceneObject.RunDestroy();
        components.Clear();
    }
}
