/// <summary>What the roots of a book and of the image wall share: scripts open them, each with a fresh index, and dispose them.</summary>
public abstract class OnDemandRoot(string rootPath) : AbWork(rootPath)
{
    private protected abstract bool IsCurrent { get; }

    private protected override string IndexAddress => GetConfigUrl(Version);

    /// <summary>Reads an index file into the root.</summary>
    public abstract void LoadConfig(string filename);

    public abstract string GetConfigUrl(string strVer);

    /// <summary>Calls back also when no index came. The root has none then, and the next call asks for it again.</summary>
    private protected void EnsureIndex(Action? callback)
    {
        if (resConfig != null || !ABMgr.UsesBundles)
        {
            callback?.Invoke();
            return;
        }

        FetchIndex(() =>
        {
            if (IsCurrent)
                callback?.Invoke();
        });
    }

    private protected override void LoadIndex(string file) => LoadConfig(file);

    /// <summary>Closes what has come, and ends the requests for the rest. Nobody hears of those any more.</summary>
    private protected void ReleaseAll()
    {
        indexRequest?.DestroyHeld();
        foreach (var asset in assetCache.Values)
        {
            asset.IsDispose |= !asset.IsDone();
            asset.ClearRef(true);
        }

        assetCache.Clear();
        foreach (var bundle in bundleCache.Values.Where(bundle => bundle.woker == this))
        {
            bundle.IsDispose |= !bundle.IsDone();
            bundle.ClearRef(true);
        }

        SweepReleased();
    }
}
