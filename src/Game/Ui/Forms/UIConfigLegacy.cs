using Hushery.Engine;

/// <summary>Finds objects below a root by their path and remembers them.</summary>
[ScriptVisible]
public class UIConfigLegacy(Transform root, string? pathPrefix)
{
    private readonly Transform m_rootTrans = root;
    private readonly string? m_strPathPrefix = pathPrefix is null || pathPrefix.EndsWith('/') ? pathPrefix : pathPrefix + "/";
    private readonly Dictionary<string, SceneObject> m_uiObjDict = [];

    public SceneObject? this[string name] => Get(name);

    public SceneObject? Get(string name, bool ignoreNull = false)
    {
        if (m_uiObjDict.TryGetValue(name, out var known))
            return known;

        // What stands before the prefix is the way to the root.
        var start = m_strPathPrefix == null ? 0 : Math.Max(0, name.IndexOf(m_strPathPrefix, StringComparison.Ordinal));
        if (m_rootTrans.FindChild(name[start..]) is { } found)
            return m_uiObjDict[name] = found.SceneObject;

        if (!ignoreNull)
            Log.Error($"找不到UI控件:{name} in {m_rootTrans.SceneObject.Name}");
        return null;
    }

    public T? Get<T>(string name, bool ignoreNull = false) where T : class => Get(name, ignoreNull)?.Get<T>();
}
