namespace Hushery.Engine;

/// <summary>Loads resources by path, without extension and whatever the letter case.</summary>
public static class Resources
{
    private static readonly Dictionary<(string Path, Type Type), WeakReference<EngineObject>> cache = [];
    private static readonly List<IResourceSource> sources = [];

    static Resources()
    {
        Clear();
        ProcessState.Register(Clear);
    }

    /// <summary>The resource, or null and one log line. Kept for the next call as long as something refers to it.</summary>
    public static T? Load<T>(string path) where T : EngineObject => (T?)Load(path, typeof(T));

    /// <summary>The same for a type known at run time; <see cref="EngineObject"/> takes whatever has this path.</summary>
    public static EngineObject? Load(string path, Type type)
    {
        try
        {
            var found = Find(path, type);
            if (found == null)
                Log.Error($"There is no {type.Name} '{path}'");
            return found;
        }
        catch (Exception e) when (e is FormatException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{type.Name} '{path}' can't be loaded: {e.Message}");
            return null;
        }
    }

    public static ResourceLoad<T> LoadAsync<T>(string path) where T : EngineObject => new(path, typeof(T));

    public static ResourceLoad<EngineObject> LoadAsync(string path, Type type) => new(path, type);

    /// <summary>Whether there is such a resource. A missing one is no error here.</summary>
    public static bool Has<T>(string path) where T : EngineObject => Find(path, typeof(T)) != null;

    /// <summary>Adds a place to look in when the earlier ones don't have a resource.</summary>
    public static void AddSource(IResourceSource source) => sources.Add(source);

    /// <summary>What came from a removed source lives on.</summary>
    public static void RemoveSource(IResourceSource source) => sources.Remove(source);

    /// <summary>Frees every resource that nothing refers to any more.</summary>
    public static void UnloadUnused()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        foreach (var (key, kept) in cache)
            if (!kept.TryGetTarget(out _))
                cache.Remove(key);
    }

    /// <summary>The resource or null; a damaged one raises its message.</summary>
    internal static EngineObject? Find(string path, Type type)
    {
        path = path.Replace('\\', '/').Trim('/');
        var key = (path.ToLowerInvariant(), type);
        if (cache.TryGetValue(key, out var kept) && kept.TryGetTarget(out var found) && found.Exists())
            return found;
        foreach (var source in sources)
        {
            if (source.Load(path, type) is not { } loaded)
                continue;
            cache[key] = new WeakReference<EngineObject>(loaded);
            return loaded;
        }
        return null;
    }

    private static void Clear()
    {
        cache.Clear();
        sources.Clear();
        sources.Add(new ContentFolder());
    }
}
