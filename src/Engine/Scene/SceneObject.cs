using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>A named node of the scene with its place in the tree and its components.</summary>
public sealed partial class SceneObject : EngineObject
{
    private List<Component> components = [];
    private Transform transform;
    private int layer;

    public SceneObject(string? name = null, Transform? parent = null) : this(name, parent, parent is RectTransform, false) { }

    internal SceneObject(string? name, Transform? parent, bool withRect, bool isTemplate, bool isAsleep = false)
    {
        this.isAsleep = isAsleep;
        Name = name ?? nameof(SceneObject);
        IsTemplate = isTemplate || parent is { SceneObject.IsTemplate: true };
        transform = withRect ? new RectTransform() : new Transform();
        transform.Attach(this);
        components.Add(transform);
        if (parent != null || !IsTemplate)
            transform.SetParent(parent, false);
    }

    /// <summary>A new object with a rectangle, for use at the top of the scene or below a plain transform.</summary>
    public static SceneObject WithRect(string? name = null, Transform? parent = null) => new(name, parent, true, false);

    /// <summary>A template never wakes. Its components can be read and their methods called.</summary>
    public bool IsTemplate { get; }

    /// <summary>Left out of a loading scene while a kept object of its name lives.</summary>
    public bool Once { get; set; }

    /// <summary>0 to 31.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (value is < 0 or > 31)
                throw new ArgumentOutOfRangeException(nameof(value), $"There is no layer {value}.");
            if (value == layer)
                return;
            layer = value;
            Transform.MarkTreeChanged();
        }
    }

    public string Tag { get; set; } = "";

    public Transform Transform => transform;

    /// <summary>In the order they were attached, the transform first.</summary>
    public IReadOnlyList<Component> Components => components;

    /// <summary>The same for code that runs over whole trees. It must not add or remove components meanwhile.</summary>
    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(components);

    /// <summary>The names from the top of the scene down, for messages.</summary>
    public string Path => transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{Name}" : Name;

    public override string Flags => IsTemplate ? "Template" : transform.Root.SceneObject.IsKept ? "Kept" : base.Flags;

    internal bool IsKept { get; private set; }

    public T AddComponent<T>() where T : Component => (T)AddComponent(typeof(T));

    public Component AddComponent(Type type)
    {
        var component = Attach(type);
        if (ActiveInTree)
            component.ApplyState();
        return component;
    }

    /// <summary>Puts a component on the object without waking it.</summary>
    internal Component Attach(Type type)
    {
        if (typeof(Transform).IsAssignableFrom(type))
        {
            if (type == typeof(RectTransform))
                UseRect();
            return transform;
        }
        if (type.IsDefined(typeof(RequiresRectAttribute), true))
            UseRect();
        var component = (Component)Activator.CreateInstance(type, true)!;
        component.Attach(this);
        components.Add(component);
        Transform.MarkTreeChanged();
        return component;
    }

    /// <summary>Keeps the object's root when another scene is loaded.</summary>
    public void Keep() => transform.Root.SceneObject.IsKept = true;

    /// <summary>
    /// Copies a template or a live object below a parent, or to the top of the scene. Settings are copied, with references
    /// into the tree pointing to the copy's counterparts; run-time state isn't.
    /// </summary>
    public static SceneObject Copy(SceneObject template, Transform? parent, Placement? world = null) => Copier.Copy(template, parent, world);

    // Into a new list: a hook may take a component away while others walk through the old one.
    internal void Remove(Component component) => components = components.FindAll(other => other != component);

    // Canvases, graphics and layouts live on rectangles: the plain transform is replaced once one of them arrives.
    private void UseRect()
    {
        if (transform is RectTransform)
            return;
        var rect = new RectTransform();
        rect.Attach(this);
        rect.TakePlaceOf(transform);
        components[0] = transform = rect;
        if (ActiveInTree)
            rect.ApplyState();
    }
}
