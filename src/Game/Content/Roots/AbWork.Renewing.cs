using System.Collections;
using Hushery.Engine;

// What was fetched and proves to be of no use is dropped, together with the index that named it, and fetched once more.
public partial class AbWork
{
    private protected DownloadMgr.Task? indexRequest;

    /// <summary>A bundle that doesn't come is asked for until it does, and the player is told. Otherwise it fails in the end.</summary>
    internal virtual bool IsIndispensable => false;

    /// <summary>Ends the addresses of what is fetched anew: a cache on the way would answer with what was of no use.</summary>
    internal string Renewal { get; private set; } = "";

    /// <summary>Whether the index knows this asset, or this bundle by its file name.</summary>
    internal bool Names(string path)
    {
        path = path.ToLowerInvariant();
        return resConfig?.assetsMap.ContainsKey(path) == true || resConfig?.abFileMap.ContainsKey(path) == true;
    }

    /// <summary>Drops an asset, or what should have been one, with all that led to it. Calls back once the index is there anew.</summary>
    internal void Replace(string tag, CAsset? asset, Action then)
    {
        if (asset?.abConfigItem is { } item)
        {
            BundleCache.Drop(item.abFilePath, item.crc);
            ABMgr.Instance.RemoveAssetTag(tag, asset);
        }

        ABMgr.Instance.StartRoutine(Renew(resConfig, () =>
        {
            SweepReleased();
            then();
        }));
    }

    /// <summary>Fetches the index anew, unless that has happened since this one was read.</summary>
    internal IEnumerator Renew(AbResConfig? index, Action? then = null)
    {
        if (index == resConfig)
        {
            DropIndex();
            // Bundles that fail together share one request.
            if (indexRequest is not { isDone: false })
                Renewal = $"?{Time.UnixMilliseconds}";
            for (var fetching = Wait(FetchIndex); fetching.MoveNext();)
                yield return null;
        }

        then?.Invoke();
    }

    private protected static IEnumerator Wait(Action<Action> begin)
    {
        var isDone = false;
        begin(() => isDone = true);
        while (!isDone)
            yield return null;
    }

    /// <summary>Fetches the index, unless the cached one is current, and reads it.</summary>
    private protected void FetchIndex(Action then)
    {
        if (AbUtility.IsFileMode)
        {
            LoadIndex(IndexAddress);
            then();
            return;
        }

        indexRequest = DownloadMgr.Instance.Download(IndexAddress + Renewal, CachedIndex, IndexVersion, 0, false, true);
        indexRequest.Read(file =>
        {
            LoadIndex(file);
            return resConfig is { isTrusted: true } whole ? whole : null;
        }, _ => then());
        if (!IsIndispensable)
            indexRequest.onGivenUp += then;
    }

    private protected virtual string IndexAddress => "";

    /// <summary>Without one the index is fetched every time.</summary>
    private protected virtual string? IndexVersion => null;

    private protected virtual void LoadIndex(string file) => ReadIndex(file);

    // One that has lacked something is not trusted by the next start either.
    private void DropIndex()
    {
        if (AbUtility.IsFileMode || resConfig is not { isTrusted: true } index)
            return;

        index.isTrusted = false;
        FileVersion.Forget(CachedIndex);
    }
}
