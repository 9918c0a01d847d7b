using Hushery.Engine;

/// <summary>
/// One object, asked for by path and type, and who holds it. It holds its bundle in turn; when its last referrer goes it
/// offers itself to its root's next sweep.
/// </summary>
[HotPatchable]
public abstract partial class CAsset : AbTask
{
    private protected AssetLoader? loader;

    private Action<CAsset>? onDoneCallback;

    protected CAsset(string key, enResType resType, string assetName, AbWork woker, AbResConfig? abConfig, AbResItem? item, bool isAbRes, bool isLoadImme)
        : base(woker, abConfig, item)
    {
        this.key = key;
        this.assetName = assetName;
        this.isAbRes = isAbRes;
        m_resType = resType;
        IsLoadImme = isLoadImme;
        if (!woker.assetCache.TryAdd(key, this))
            throw new InvalidOperationException("资源重复:" + key);

        loader = !isAbRes ? new AssetLoader_Resources(this) : ABMgr.UsesBundles ? new AssetLoader_AB(this) : new AssetLoader_Editor(this);
    }

    /// <summary>Type and path; the name under which the root keeps the asset and the asset holds its bundle.</summary>
    public string key { get; private set; }

    /// <summary>The path in lower case.</summary>
    public string assetName { get; private set; }

    public enResType m_resType { get; }

    /// <summary>It comes from a bundle, not from the built-in resources.</summary>
    public bool isAbRes { get; private set; }

    public bool IsLoadImme { get; }

    /// <summary>It has left its root; the same request makes a new asset.</summary>
    public bool mIsDisposed { get; private set; }

    /// <summary>Null while it loads, and after a failure.</summary>
    public EngineObject? resObject { get; protected set; }

    /// <summary>Null for a built-in resource.</summary>
    public CBundle? bundle { get; protected set; }

    public override bool IsLoaded() => resObject != null;

    public override bool IsDone() => IsDispose || mIsDisposed || mIsDone || strError != null;

    public override int GetAllSize() => abConfigItem?.size ?? 0;

    public override void Retain(object referencer) => mReferenceSet.Add(referencer);

    /// <summary>The bundle stays held until the sweep has disposed the asset, which may still be loading.</summary>
    /// <param name="recursively">Makes no difference: the bundle always lets go of its dependencies.</param>
    public override void Release(object referencer, bool recursively)
    {
        mReferenceSet.Remove(referencer);

        // Once disposed, the key may be that of a successor.
        if (retainCount == 0 && !mIsDisposed)
            woker?.removeAssetKeys.Add(key);
    }

    /// <summary>Drops every referrer, the bundle's too.</summary>
    public void ClearRef(bool recursively)
    {
        bundle?.ClearRef(recursively);
        mReferenceSet.Clear();
        woker?.removeAssetKeys.Add(key);
    }

    /// <summary>Calls when the asset is done, with or without an object; at once if it is.</summary>
    public void AddCall(Action<CAsset>? callback)
    {
        if (IsDone())
            CallEach(ref callback, this);
        else
            onDoneCallback += callback;
    }

    public override void DoneCallback() => CallEach(ref onDoneCallback, this);

    /// <summary>Leaves the root's cache. The object lives on while anything refers to it.</summary>
    public void Dispose()
    {
        if (mIsDisposed)
            return;

        mIsDisposed = true;
        woker?.assetCache.Remove(key);
        bundle?.Release(key, true);
    }

    public override void Clear()
    {
        base.Clear();
        mIsDisposed = isAbRes = false;
        key = assetName = "";
        loader = null;
        bundle = null;
        resObject = null;
        onDoneCallback = null;
    }

    public override string ToString() => Describe('A', key, IsLoadImme);

    /// <summary>Asks the loader; false while it has no answer yet.</summary>
    private protected bool TryLoad()
    {
        if (!loader!.Load(m_resType, assetName, !IsLoadImme, out var loaded))
            return false;

        loader = null;
        resObject = loaded;
        return true;
    }

    private protected void OnLoadFinish()
    {
        // The runtime has named a missing built-in resource already.
        if (resObject == null && m_resType != enResType.eScene && isAbRes)
            Log.Error($"加载资源失败:{strError}\n[{assetName}] type:{m_resType} isAsync:{!IsLoadImme}\nbundle:{bundle}");

        mIsDone = true;
        DoneCallback();
    }
}
