/*
 * Loads one bundle over several frames and tries again after a failure for as long as BundleTries
 * allows. The constructor gets the dependencies and picks a loader; DoUpdate then steps that
 * loader, and Take judges what each try brought. When that is of no use, the root's index is
 * renewed and TakeNewEntry supplies the entry for a fresh loader. A shared count of running loads
 * makes further ones wait.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>A bundle that is opened over several frames, by the loader of the current <see cref="enLoadType"/>.</summary>
public class CBundleAsync : CBundle
{
    private ABLoader? loader;

    internal CBundleAsync(AbWork context, AbResItem item, bool isDependency) : base(context, item, isLoadImme: false)
    {
        JoinPump();
        // The base constructor has already put this bundle into bundleCache, so a chain of
        // dependencies that leads back here finds it instead of creating it again.
        LoadDependency(context, item, isDependency);
        loader = LoaderFor(item);
    }

    public override float Progress(bool bRecursively)
    {
        if (mIsDone)
            return 1;
        if (loader == null)
            return 0;

        var progress = loader.GetProgress();
        if (!bRecursively)
            return progress;

        // Takes only each dependency's own share, since bundles that need one another would
        // recurse without end. An own 0.5 with dependencies at 1 and 0 gives 1.5 / 3 = 0.5.
        foreach (var dependency in dependencyList)
            progress += dependency.Progress(false);
        return progress / (dependencyList.Count + 1);
    }

    public override int GetAllSize() => loader?.GetAllSize() ?? 0;

    public override int GetCurSize() => loader?.GetCurSize() ?? 0;

    public override IEnumerator DoUpdate()
    {
        while (cur_bundle_async_num > MAX_BUNDLE_ASYNC_NUM)
            yield return null;

        // Declared outside the try so that the finally block can dispose the inner routine when
        // this one is ended halfway.
        IEnumerator? steps = null;
        cur_bundle_async_num++;
        try
        {
            loadState = enAbLoadState.eLoading;
            var tries = new BundleTries(woker!.IsIndispensable);
            while (true)
            {
                for (steps = loader!.DoUpdate(); steps.MoveNext();)
                    yield return null;

                var lastError = strError;
                if (Take(loader, tries.HasNewIndex) is not { } failure)
                    break;
                if (!tries.GoOnAfter(failure))
                {
                    mayComeLater = failure == LoadFailure.MayPass || loader.WasRefused;
                    break;
                }

                // A server that stays down would fill the log.
                if (strError != null && strError != lastError)
                    Log.Error(strError);
                while (tries.IsPausing)
                    yield return null;
                // Any other failure runs the same loader again, without a new index.
                if (failure != LoadFailure.OfNoUse)
                    continue;

                for (steps = woker!.Renew(abConfig); steps.MoveNext();)
                    yield return null;
                loader = LoaderFor(TakeNewEntry(), woker.Renewal);
            }

            tries.End();
            loader = null;
            OnLoadFinish();
        }
        finally
        {
            cur_bundle_async_num--;
            (steps as IDisposable)?.Dispose();
        }
    }

    /// <summary>Takes what a try has brought. Null when that is the bundle.</summary>
    private LoadFailure? Take(ABLoader tried, bool isIndexNew)
    {
        var opened = tried.GetAssetBundle(out var error);
        strError = error;
        if (opened == null)
            return tried.Failure;

        // The index may have named the bundle wrongly, or what is in it.
        if (!isIndexNew && !abConfigItem!.assetNames.All(opened.AssetPaths.Contains))
        {
            opened.Unload(false);
            return LoadFailure.OfNoUse;
        }

        // With isIndexNew the asset list goes unchecked, so a bundle that still lacks a listed
        // asset is taken too.
        assetbundle = opened;
        return null;
    }

    /// <summary>What the present index says of the bundle.</summary>
    private AbResItem TakeNewEntry()
    {
        abConfig = woker!.resConfig;
        if (abConfig?.abFileMap.GetValueOrDefault(Filename) is not { } entry)
            return abConfigItem!;

        // Whoever asks by the new index must find this very bundle, unless another stands there already.
        if (AbWork.bundleCache.TryAdd(entry.fileHashName, this))
        {
            AbWork.bundleCache.Remove(abConfigItem!.fileHashName);
            abConfigItem = entry;
        }

        // If the hashed name is unchanged, TryAdd fails on this bundle's own key and abConfigItem
        // stays, yet the loader gets the new entry.
        return entry;
    }

    private ABLoader LoaderFor(AbResItem item, string renewal = "") => AbUtility.loadType switch
    {
        enLoadType.eFile => new ABLoader_File(item),
        enLoadType.eWebClient => new ABLoader_WebClient(item, woker!) { Renewal = renewal },
        _ => new ABLoader_WebEngine(item) { Renewal = renewal },
    };
}
