using Hushery.Engine;

/// <summary>Names for a template's objects, so that scripts find them wherever they stand.</summary>
[HotPatchable]
public class UIBinding : Component
{
    public class Meta
    {
        [Setting] public string _name = "";
        [Setting] public SceneObject? _object;
    }

    /// <summary>Of two entries with one name the first counts.</summary>
    [Setting] public List<Meta> metas = [];

    private Dictionary<string, SceneObject?>? map;

    public SceneObject? this[string name] => Get(name);

    public SceneObject? Get(string name)
    {
        if (map == null)
        {
            map = [];
            foreach (var meta in metas)
                map.TryAdd(meta._name, meta._object);
        }

        return map.GetValueOrDefault(name);
    }

    public Component? Get(string name, Type type)
    {
        if (Get(name) is not { } found)
        {
            Log.Error($"Not Found UI:{name} in {Name}");
            return null;
        }

        var component = found.Get(type);
        if (component == null)
            Log.Error($"Not Found Component:{type} in {name}");
        return component;
    }

    /// <summary>There to be replaced.</summary>
    public void CheckKeys() { }
}
