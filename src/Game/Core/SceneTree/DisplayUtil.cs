using Hushery.Engine;

/// <summary>Finds, attaches and switches objects of the scene tree.</summary>
[ScriptVisible]
public static class DisplayUtil
{
    /// <summary>
    /// The object itself when asked for, a direct child, or else the first such object below.
    /// A path "a/b" leads one level down for each name.
    /// </summary>
    public static SceneObject? GetChild(SceneObject? obj, string? name, bool includeSelf = false)
    {
        if (!obj.Exists() || string.IsNullOrEmpty(name))
            return null;
        if (includeSelf && obj.Name == name)
            return obj;

        if (obj.Transform.FindChild(name) is { } direct)
            return direct.SceneObject;
        if (name.Contains('/'))
            return null;

        foreach (var child in obj.Transform.Children)
        {
            if (GetChild(child.SceneObject, name, true) is { } found)
                return found;
        }

        return null;
    }

    public static T? GetChildComponent<T>(SceneObject? obj, string? name) where T : class => GetChild(obj, name, true)?.Get<T>();

    /// <summary>The same for scripts.</summary>
    public static Component? GetChildComponent(SceneObject? obj, string? name, Type type) => GetChild(obj, name, true)?.Get(type);

    public static SceneObject? GetDirectChild(SceneObject? obj, string name)
    {
        if (!obj.Exists())
            return null;

        foreach (var child in obj.Transform.Children)
        {
            if (child.Exists() && child.Name == name)
                return child.SceneObject;
        }

        return null;
    }

    public static SceneObject? FindChild(SceneObject? parent, string path) =>
        parent.Exists() ? parent.Transform.FindChild(path)?.SceneObject : null;

    public static SceneObject AddRootChild(string name) => new(name);

    public static SceneObject AddChild(SceneObject? parent, string? name = null) => Attach(parent, new SceneObject(name));

    public static Transform AddChild(SceneObject? parent, Transform placement)
    {
        Attach(parent, placement.SceneObject);
        return placement;
    }

    /// <summary>Adds a copy of the template. It and all below it take the parent's layer.</summary>
    public static SceneObject AddChild(SceneObject? parent, SceneObject template)
    {
        var copy = SceneObject.Copy(template, parent.Exists() ? parent.Transform : null);
        return parent.Exists() ? AddChildNoIns(parent, copy) : copy;
    }

    /// <summary>Moves the child itself. It and all below it take the parent's layer.</summary>
    public static SceneObject AddChildNoIns(SceneObject? parent, SceneObject child)
    {
        Attach(parent, child);
        if (parent.Exists())
            SetLayer(child, parent.Layer);
        return child;
    }

    public static SceneObject AddChild(SceneObject? parent, SceneObject child, int layer)
    {
        Attach(parent, child);
        child.Layer = layer;
        return child;
    }

    public static void SetLayer(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Transform.Children)
            SetLayer(child.SceneObject, layer);
    }

    public static void SetActive(SceneObject obj, bool on)
    {
        if (on)
            Activate(obj.Transform);
        else
            Deactivate(obj.Transform);
    }

    public static void SetActiveSelf(SceneObject obj, bool on) => obj.ActiveSelf = on;

    public static void SetActiveChildren(SceneObject obj, bool on)
    {
        for (var i = 0; i < obj.Transform.ChildCount; i++)
            SetActive(obj.Transform.GetChild(i).SceneObject, on);
    }

    /// <summary>Activates the object and, where nothing below is active yet, all below it.</summary>
    public static void Activate(Transform node)
    {
        node.SceneObject.ActiveSelf = true;
        foreach (var child in node.Children)
        {
            if (child.SceneObject.ActiveSelf)
                return;
        }

        for (var i = 0; i < node.ChildCount; i++)
            Activate(node.GetChild(i));
    }

    public static void Deactivate(Transform node) => node.SceneObject.ActiveSelf = false;

    public static bool GetActive(SceneObject? obj) => obj.Exists() && obj.ActiveInTree;

    public static SceneObject? GetTemplate(string? path) => path == null ? null : Resources.Load<SceneObject>(path);

    private static SceneObject Attach(SceneObject? parent, SceneObject child)
    {
        if (!parent.Exists())
            return child;

        child.Transform.SetParent(parent.Transform, false);
        MyUtils.ResetTransform(child.Transform);
        child.Layer = parent.Layer;
        return child;
    }
}
