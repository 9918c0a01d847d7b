using System.Collections;

/// <summary>A bundle that is opened over several frames, by the loader of the current <see cref="enLoadType"/>.</summary>
public class CBundleAsync : CBundle
{
    private ABLoader? loader;

    internal CBundleAsync(AbWork context, AbResItem item, bool isDependency) : base(context, item, isLoadImme: false)
    {
        JoinPump();
        LoadDependency(context, item, isDependency);
        loader = LoaderFor(item, isSecond: false);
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

        IEnumerator? steps = null;
        cur_bundle_async_num++;
        try
        {
            loadState = enAbLoadState.eLoading;
            for (var isSecond = false; ; isSecond = true)
            {
                steps = loader!.DoUpdate();
                while (steps.MoveNext())
                    yield return null;

                var opened = loader.GetAssetBundle(out var error);
                // The index may have named the bundle wrongly, or what is in it.
                if (!loader.IsOfNoUse && (isSecond || opened == null || abConfigItem!.assetNames.All(opened.AssetPaths.Contains)))
                {
                    (assetbundle, strError) = (opened, error);
                    break;
                }

                opened?.Unload(false);
                steps = woker!.Renew(abConfig);
                while (steps.MoveNext())
                    yield return null;
                loader = LoaderFor(TakeNewEntry(), isSecond: true);
            }

            loader = null;
            OnLoadFinish();
        }
        finally
        {
            cur_bundle_async_num--;
            (steps as IDisposable)?.Dispose();
        }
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

        return entry;
    }

    private ABLoader LoaderFor(AbResItem item, bool isSecond) => AbUtility.loadType switch
    {
        enLoadType.eFile => new ABLoader_File(item),
        enLoadType.eWebClient => new ABLoader_WebClient(item, woker!) { isSecond = isSecond },
        _ => (loader as ABLoader_WebEngine)?.GoOnWith(item) ?? new ABLoader_WebEngine(item),
    };
}
