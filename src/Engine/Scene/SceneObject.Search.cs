namespace Hushery.Engine;

public sealed partial class SceneObject
{
    /// <summary>The first component, in the order attached, that is, derives from or implements the type.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found && !components[i].IsDestroyed)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        for (var i = 0; i < components.Count; i++)
            if (type.IsInstanceOfType(components[i]) && !components[i].IsDestroyed)
                return components[i];
        return null;
    }

    /// <summary>All of the type on this object, added to the list.</summary>
    public void GetAll<T>(List<T> found) where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T wanted && !components[i].IsDestroyed)
                found.Add(wanted);
    }

    public List<Component> GetAll(Type type) => components.FindAll(component => type.IsInstanceOfType(component) && !component.IsDestroyed);

    /// <summary>The nearest on itself or an ancestor, inactive ones included.</summary>
    public T? GetInAncestors<T>() where T : class
    {
        for (var at = transform; at != null; at = at.Parent)
            if (at.SceneObject.Get<T>() is { } found)
                return found;
        return null;
    }

    public Component? GetInAncestors(Type type) => Get(type) ?? transform.Parent?.SceneObject.GetInAncestors(type);

    /// <summary>The first on itself or below, depth first, inactive ones included.</summary>
    public T? GetBelow<T>() where T : class
    {
        if (IsDestroyed)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (var i = 0; i < transform.ChildCount; i++)
            if (transform.GetChild(i).SceneObject.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    public Component? GetBelow(Type type)
    {
        var found = IsDestroyed ? null : Get(type);
        for (var i = 0; found == null && !IsDestroyed && i < transform.ChildCount; i++)
            found = transform.GetChild(i).SceneObject.GetBelow(type);
        return found;
    }

    /// <summary>All on itself and below, depth first, inactive ones included, added to the list.</summary>
    public void GetAllBelow<T>(List<T> found) where T : class
    {
        if (IsDestroyed)
            return;
        GetAll(found);
        for (var i = 0; i < transform.ChildCount; i++)
            transform.GetChild(i).SceneObject.GetAllBelow(found);
    }

    public List<Component> GetAllBelow(Type type)
    {
        List<Component> found = [];
        GetAllBelow(found);
        return found.FindAll(type.IsInstanceOfType);
    }

    /// <summary>The first object of that name at any depth below this one, depth first, inactive ones included.</summary>
    public SceneObject? FindBelow(string name)
    {
        for (var i = 0; i < transform.ChildCount; i++)
        {
            var child = transform.GetChild(i).SceneObject;
            if (!child.IsDestroyed && (child.Name == name ? child : child.FindBelow(name)) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>
    /// The first object of that name that is active in the tree, in scene order, parents first.
    /// "A/B" is an object B whose parent is named A, wherever A stands.
    /// </summary>
    public static SceneObject? Find(string name)
    {
        var names = name.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (names.Length == 0)
            return null;
        foreach (var root in Transform.Roots)
            if (root.SceneObject.FindActive(names) is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of the type that is active, in scene order.</summary>
    public static T? FindActive<T>() where T : class
    {
        foreach (var root in Transform.Roots)
            if (root.SceneObject.FindActiveBelow<T>() is { } found)
                return found;
        return null;
    }

    public static Component? FindActive(Type type) =>
        Transform.Roots.SelectMany(root => root.SceneObject.GetAllBelow(type)).FirstOrDefault(component => component.IsActive);

    private SceneObject? FindActive(string[] names)
    {
        if (!ActiveInTree)
            return null;
        if (Bears(names))
            return this;
        for (var i = 0; i < transform.ChildCount; i++)
            if (transform.GetChild(i).SceneObject.FindActive(names) is { } found)
                return found;
        return null;
    }

    private bool Bears(string[] names)
    {
        var at = transform;
        for (var i = names.Length - 1; i >= 0; i--, at = at.Parent)
            if (at == null || at.SceneObject.Name != names[i])
                return false;
        return true;
    }

    private T? FindActiveBelow<T>() where T : class
    {
        if (!ActiveInTree)
            return null;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found && components[i].IsActive)
                return found;
        for (var i = 0; i < transform.ChildCount; i++)
            if (transform.GetChild(i).SceneObject.FindActiveBelow<T>() is { } below)
                return below;
        return null;
    }
}
