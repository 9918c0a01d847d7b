using Hushery.Engine;

/// <summary>What the roots of a book and of the image wall share: scripts open them, each with a fresh index, and dispose them.</summary>
public abstract class OnDemandRoot(string rootPath) : AbWork(rootPath)
{
    // Disposed while some of their bundles were still on the way. Nobody else would ever close those.
    private static readonly List<OnDemandRoot> lingering = [];

    static OnDemandRoot() => ProcessState.Register(lingering.Clear);

    private protected abstract bool IsCurrent { get; }

    private IEnumerable<CBundle> OwnBundles => bundleCache.Values.Where(bundle => bundle.woker == this);

    /// <summary>Reads an index file into the root.</summary>
    public abstract void LoadConfig(string filename);

    public abstract string GetConfigUrl(string strVer);

    internal static void SweepDisposed()
    {
        for (var i = lingering.Count - 1; i >= 0; i--)
        {
            lingering[i].SweepReleased();
            if (!lingering[i].OwnBundles.Any())
                lingering.RemoveAt(i);
        }
    }

    private protected void EnsureIndex(Action? callback)
    {
        if (resConfig != null || !ABMgr.UsesBundles)
        {
            callback?.Invoke();
            return;
        }

        var address = GetConfigUrl(Version);
        if (AbUtility.IsFileMode)
        {
            Finish(Files.Exists(address) ? address : throw new FileNotFoundException($"There is no bundle index '{address}'.", address));
            return;
        }

        DownloadMgr.Instance.Download(address, CachedIndex, null, 0, false, true).AddComplete(() =>
        {
            if (IsCurrent)
                Finish(CachedIndex);
        });

        void Finish(string file)
        {
            LoadConfig(file);
            callback?.Invoke();
        }
    }

    private protected void ReleaseAll()
    {
        foreach (var asset in assetCache.Values)
            asset.ClearRef(true);
        assetCache.Clear();
        foreach (var bundle in OwnBundles)
            bundle.ClearRef(true);
        SweepReleased();
        if (OwnBundles.Any())
            lingering.Add(this);
    }
}
