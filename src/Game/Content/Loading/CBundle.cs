using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>
/// A bundle in memory, with the bundles it depends on. The process has one for each hashed name; when its last referrer goes
/// it offers itself to its root's next sweep.
/// </summary>
[HotPatchable]
public abstract class CBundle : AbTask
{
    // Far beyond any real content; an endless chain would use up the stack.
    private const int DeepestDependency = 200;

    private static int depth;

    public readonly List<CBundle> dependencyList = [];

    private protected bool mayComeLater;

    private Action<CBundle>? onDoneCallback;

    protected CBundle(AbWork context, AbResItem item, bool isLoadImme) : base(context, context.resConfig, item)
    {
        AbWork.bundleCache[item.fileHashName] = this;
        IsLoadImme = isLoadImme;
    }

    public bool IsLoadImme { get; private set; }

    /// <summary>Null before it is open, after a failure, and once unloaded.</summary>
    public Bundle? assetbundle { get; protected set; }

    /// <summary>It, or one that it depends on, was given up for a reason that may pass, such as a file that is just being replaced.</summary>
    public bool IsOutOfReach => mayComeLater || dependencyList.Exists(static dependency => dependency.mayComeLater);

    private protected string Filename => abConfigItem?.filename ?? "";

    /// <summary>The bundle of an entry: the one that exists, whatever its state, or a new one.</summary>
    /// <exception cref="BundleNotOpenException">It is wanted at once and would have to be downloaded.</exception>
    [return: NotNullIfNotNull(nameof(item))]
    public static CBundle? Get(AbWork context, AbResItem? item, bool isLoadImme, bool isDependency)
    {
        if (item == null)
            return null;
        if (AbWork.bundleCache.TryGetValue(item.fileHashName, out var bundle))
            return bundle;
        if (!isLoadImme)
            return new CBundleAsync(context, item, isDependency);
        if (AbUtility.IsFileMode)
            return new CBundleImmediate(context, item, isDependency);

        // An index that was renewed may call an open bundle by another hashed name.
        return AbWork.bundleCache.Values.FirstOrDefault(open => open.assetbundle != null && open.woker == context && open.Filename == item.filename)
            ?? throw new BundleNotOpenException(item.filename);
    }

    /// <summary>Open, failed or given up.</summary>
    public override bool IsLoaded() => IsDispose || mIsDone || assetbundle != null;

    /// <summary>Loaded, and so is all that it depends on.</summary>
    public override bool IsDone() =>
        mIsDone = IsDispose || mIsDone || (IsLoaded() && dependencyList.TrueForAll(static dependency => dependency.IsLoaded()));

    public bool CanRelease() => IsDispose || (retainCount == 0 && (IsLoadImme || IsDone()));

    public override void Retain(object referencer) => mReferenceSet.Add(referencer);

    /// <param name="recursively">Makes no difference: with the last referrer the bundle lets go of its dependencies.</param>
    public override void Release(object referencer, bool recursively)
    {
        // Bundles that need one another would go round for ever.
        if (!mReferenceSet.Remove(referencer) || woker == null || retainCount > 0)
            return;

        foreach (var dependency in dependencyList)
            dependency.Release(Filename, true);
        CheckRelease();
    }

    /// <summary>Drops every referrer; recursively, those of its dependencies too.</summary>
    public void ClearRef(bool recursively)
    {
        if (recursively)
        {
            foreach (var dependency in dependencyList)
                dependency.ClearRef(false);
        }

        mReferenceSet.Clear();
        CheckRelease();
    }

    /// <summary>Calls when the bundle's own load has ended, at once if it has.</summary>
    public void AddCall(Action<CBundle>? callback)
    {
        onDoneCallback += callback;
        if (IsLoaded())
            DoneCallback();
    }

    public override void DoneCallback() => CallEach(ref onDoneCallback, this);

    /// <exception cref="InvalidOperationException">It is still loading.</exception>
    public void Unload(bool unloadAllLoadedObjects)
    {
        if (assetbundle != null)
        {
            assetbundle.Unload(unloadAllLoadedObjects);
            assetbundle = null;
        }
        else if (!mIsDone && !IsLoadImme && !IsDispose)
        {
            throw new InvalidOperationException("未加载完释放:" + Filename);
        }
    }

    public override void Clear()
    {
        base.Clear();
        onDoneCallback = null;
        IsLoadImme = false;
        assetbundle = null;
        dependencyList.Clear();
    }

    public override string ToString() => Describe('B', Filename, IsLoadImme);

    /// <summary>Opens what this bundle needs. Only a bundle that is no dependency itself holds them.</summary>
    private protected void LoadDependency(AbWork context, AbResItem item, bool isDependency)
    {
        if (depth == DeepestDependency)
        {
            Log.Error($"'{item.filename}' stands at the end of {depth} bundles that need one another. What it needs itself is left out.");
            return;
        }

        depth++;
        try
        {
            foreach (var name in item.dependencyList)
            {
                if (Get(context, abConfig?.GetConfigItemByAbName(name), IsLoadImme, true) is not { } dependency)
                    continue;

                if (!isDependency)
                    dependency.Retain(item.filename);
                dependencyList.Add(dependency);
            }
        }
        finally
        {
            depth--;
        }
    }

    private protected void OnLoadFinish()
    {
        if (assetbundle == null)
        {
            Log.Error($"加载bundle失败:({strError})\n{abConfigItem?.abFilePath}|{Filename}");
            mIsDone = true;
        }

        CheckRelease();
    }

    private protected override void Fail(string error)
    {
        base.Fail(error);
        CheckRelease();
    }

    private protected void CheckRelease()
    {
        if (abConfigItem != null && CanRelease())
            woker?.removeBundleKeys.Add(abConfigItem);
    }
}
