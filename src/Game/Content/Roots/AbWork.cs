using Hushery.Engine;

/// <summary>
/// A bundle root: its index, the assets loaded from it, and what waits for its next sweep. Paths below "assets/" name
/// bundle assets, all others the built-in resources.
/// </summary>
[HotPatchable]
public partial class AbWork(string rootPath)
{
    /// <summary>Every bundle alive, of all roots, by its hashed name.</summary>
    public static readonly Dictionary<string, CBundle> bundleCache = [];

    public readonly Dictionary<string, CAsset> assetCache = [];

    /// <summary>What has lost its last referrer. The sweep passes over whatever is held again by then.</summary>
    public readonly List<AbResItem> removeBundleKeys = [];

    /// <inheritdoc cref="removeBundleKeys"/>
    public readonly List<string> removeAssetKeys = [];

    static AbWork() => ProcessState.Register(bundleCache.Clear);

    /// <summary>The root's folder, with a slash at the end.</summary>
    public string rootPath { get; set; } = rootPath.EndsWith('/') ? rootPath : rootPath + "/";

    /// <summary>Null until the index has been read.</summary>
    public AbResConfig? resConfig { get; set; }

    /// <summary>The address that the hashed names of the bundles are appended to.</summary>
    private protected virtual string BundleFolder => "";

    private protected virtual string Version => "";

    private protected string CachedIndex => AbUtility.CacheFolder + rootPath + "config";

    /// <summary>Calls back when the asset is done, at once if it is. A path that the index lacks gives null, to the callback too.</summary>
    /// <param name="isAbRes">Not consulted: the path tells.</param>
    public virtual CAsset? LoadAsync(string? refTag, enResType resType, string strAssetName, Action<CAsset?>? finishFunc = null, bool isAbRes = true)
    {
        if (FindOrCreate(resType, strAssetName, isLoadImme: false) is not { } asset)
        {
            finishFunc?.Invoke(null);
            return null;
        }

        ABMgr.Instance.AddAssetTag(refTag, asset);
        asset.AddCall(finishFunc);
        return asset;
    }

    /// <summary>Loads before it returns. A path that the index lacks gives null.</summary>
    /// <exception cref="BundleNotOpenException">The asset's bundle would have to be downloaded first.</exception>
    public virtual CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes = true)
    {
        if (FindOrCreate(resType, strAssetName, isLoadImme: true) is not { } asset)
            return null;

        if (!asset.mIsDisposed)
            ABMgr.Instance?.AddAssetTag(refTag, asset);
        return asset;
    }

    /// <summary>Drops the assets and closes the bundles that nobody holds. Objects that were loaded live on.</summary>
    public void SweepReleased()
    {
        if (removeAssetKeys.Count > 0)
            removeAssetKeys.RemoveAll(IsSettled);

        foreach (var item in removeBundleKeys)
        {
            if (!bundleCache.TryGetValue(item.fileHashName, out var bundle) || !bundle.CanRelease())
                continue;

            bundleCache.Remove(item.fileHashName);
            bundle.Unload(false);
        }

        removeBundleKeys.Clear();
    }

    internal static string KeyOf(enResType resType, string lowerCasePath) => $"{resType}_{lowerCasePath}";

    internal string AddressOf(AbResItem item) => $"{BundleFolder}{item.fileHashName}?{Version}{item.crc}";

    /// <summary>Makes a file the root's index. A damaged one, as far as it can be read, is only better than none, and only for the launch.</summary>
    private protected void ReadIndex(string file)
    {
        var index = new AbResConfig { bundleContext = this };
        try
        {
            index.Read(Files.ReadBytes(file));
            if (index.abFileMap.Values.SelectMany(item => item.dependencyList).FirstOrDefault(name => !index.abFileMap.ContainsKey(name)) is { } lost)
                throw new InvalidDataException($"It lacks the bundle '{lost}', which another one needs.");
            index.Init();
            index.isTrusted = true;
        }
        catch (Exception e)
        {
            Log.Error($"加载配置失败 '{file}': {e.Message}");
        }

        if (index.isTrusted || (resConfig == null && IsIndispensable))
            resConfig = index;
    }

    /// <summary>Disposes the asset unless it is held again. False while it loads: its turn comes later.</summary>
    private bool IsSettled(string key)
    {
        if (!assetCache.TryGetValue(key, out var asset) || asset.retainCount > 0)
            return true;

        if (asset.IsDone())
            asset.Dispose();
        return asset.mIsDisposed;
    }

    private CAsset? FindOrCreate(enResType resType, string strAssetName, bool isLoadImme)
    {
        var path = strAssetName.ToLowerInvariant();
        var key = KeyOf(resType, path);
        if (assetCache.TryGetValue(key, out var asset))
            return asset;

        var isAbRes = path.StartsWith("assets/", StringComparison.Ordinal);
        AbResItem? item = null;
        if (isAbRes && ABMgr.UsesBundles && (item = (resConfig ?? new()).GetConfigItemByAssetName(path)) == null)
        {
            DropIndex();
            return null;
        }

        return isLoadImme
            ? new CAssetImmediate(key, resType, path, this, resConfig, item, isAbRes)
            : new CAssetAsync(key, resType, path, this, resConfig, item, isAbRes);
    }
}
