namespace Hushery.Engine;

/// <summary>An open bundle, whose assets are read when they are asked for. Belongs to the main thread.</summary>
public sealed class Bundle
{
    private readonly BundleFile file;
    private readonly Dictionary<(string AssetPath, Type Kind), WeakReference<EngineObject>> loaded = [];

    // An atlas may be collected while its sprites are still on show.
    private readonly List<WeakReference<EngineObject>> parts = [];

    internal Bundle(BundleFile file)
    {
        this.file = file;
        OpenBundles.Add(this);
    }

    /// <summary>The hashed name that other bundles need it by.</summary>
    public string Name => file.Name;

    /// <summary>The names of the bundles that its references lead into. Opening them is the caller's job.</summary>
    public IReadOnlyList<string> Needs => file.Needs;

    /// <summary>In lower case.</summary>
    public IReadOnlyCollection<string> AssetPaths => file.AssetPaths;

    public bool IsOpen { get; private set; } = true;

    /// <summary>The bundle in this file, or null and one log line.</summary>
    public static Bundle? Open(string path) => BundleFile.Open(path) is { } file ? new Bundle(file) : null;

    /// <summary>The same with reading and checking on a pool thread.</summary>
    /// <param name="wanted">Any other bundle is refused.</param>
    public static BundleOpening OpenAsync(string path, BundleId? wanted = null) => new(path, wanted);

    /// <summary>
    /// The asset, the same object for as long as it lives. Null when it is absent or of another type, and when the bundle is closed;
    /// a damaged one gives null and one log line.
    /// </summary>
    public EngineObject? Load(string assetPath, Type type)
    {
        assetPath = AssetFile.Normalize(assetPath);
        return IsOpen && file.Has(assetPath) && AssetFile.KindOf(assetPath, type) is { } kind ? TryRead(assetPath, kind, type) : null;
    }

    /// <summary>A picture's sprite, or the first one of an atlas.</summary>
    public Sprite? LoadFirstSprite(string assetPath) =>
        Load(assetPath, typeof(Sprite)) as Sprite ?? (Load(assetPath, typeof(SpriteAtlas)) as SpriteAtlas)?.Sprites.FirstOrDefault();

    /// <summary>Closes the bundle. It still answers the references of open bundles that need it.</summary>
    public void Unload(bool destroyLoaded)
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        if (destroyLoaded)
            foreach (var kept in loaded.Values.Concat(parts))
                if (kept.TryGetTarget(out var asset) && asset.Exists())
                    asset.DestroyNow();
        OpenBundles.ReleaseUnneeded();
    }

    public override string ToString() => Name;

    internal SceneObject? LoadScene(string name)
    {
        var ending = $"/{name.ToLowerInvariant()}{ResourceKind.Scene.PackedEnding}";
        var assetPath = AssetPaths.FirstOrDefault(path => $"/{path}".EndsWith(ending, StringComparison.Ordinal));
        return assetPath == null ? null : (SceneObject?)TryRead(assetPath, ResourceKind.Scene, typeof(SceneObject));
    }

    /// <summary>Lets go of the file for good.</summary>
    internal void Release()
    {
        IsOpen = false;
        loaded.Clear();
        parts.Clear();
        file.Dispose();
    }

    private EngineObject? TryRead(string assetPath, ResourceKind kind, Type type)
    {
        try
        {
            return Read(assetPath, kind, type);
        }
        catch (Exception e)
        {
            Log.Error($"'{assetPath}' of the bundle '{Name}' can't be loaded: {e.Message.ReplaceLineEndings("; ")}");
            return null;
        }
    }

    private EngineObject? Read(string assetPath, ResourceKind kind, Type type)
    {
        var key = (assetPath, kind.Type);
        if (!loaded.TryGetValue(key, out var kept) || !kept.TryGetTarget(out var asset) || !IsWhole(asset))
        {
            // A sprite needs no bytes of its own, only the texture of this very file.
            var source = kind.Type == typeof(Sprite)
                ? new ResourceFile(AssetFile.ReferenceOf(assetPath), assetPath, [], (_, texture) => Read(assetPath, AssetFile.KindOf(assetPath, texture)!, texture))
                : AssetFile.Describe(assetPath, assetPath, file.Read(assetPath), Resolve);
            asset = kind.Read(source, kind.Type)!;
            loaded[key] = new WeakReference<EngineObject>(asset);
            parts.RemoveAll(part => !part.TryGetTarget(out _));
            parts.AddRange(ResourceParts.Of(asset).Select(part => new WeakReference<EngineObject>(part)));
        }
        return type.IsInstanceOfType(asset) ? asset : null;
    }

    private static bool IsWhole(EngineObject asset) => asset.Exists() && (asset is not Sprite sprite || sprite.Texture.Exists());

    private EngineObject? Resolve(string reference, Type type)
    {
        var found = FindOwn(reference, type);
        for (var i = 0; found == null && i < Needs.Count; i++)
            found = OpenBundles.Find(Needs[i])?.FindOwn(reference, type);
        return found;
    }

    private EngineObject? FindOwn(string reference, Type type)
    {
        foreach (var kind in ResourceKind.All)
            foreach (var assetPath in file.ByReference[reference])
                if (AssetFile.KindOf(assetPath, type) == kind)
                    return Read(assetPath, kind, type);
        return null;
    }
}
