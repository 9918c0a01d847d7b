/*
 * Construction joins ABMgr's pump and retains the bundle under the asset's key; DoUpdate then
 * polls each frame until the loader answers, and OnLoadFinish runs the callbacks, with or without
 * an object.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>An asset that waits for its bundle, or for its turn among the built-in resources.</summary>
[ScriptVisible]
public class CAssetAsync : CAsset
{
    internal CAssetAsync(string key, enResType resType, string assetName, AbWork woker, AbResConfig? abConfig, AbResItem? item, bool isAbRes)
        : base(key, resType, assetName, woker, abConfig, item, isAbRes, isLoadImme: false)
    {
        JoinPump();
        bundle = CBundle.Get(woker, item, false, false);
        bundle?.Retain(key);
    }

    /// <summary>
    /// Bundle and loader weigh half each: 0.8 and 0 give 0.4.
    /// </summary>
    public override float Progress(bool bRecursively) =>
        IsDone() ? 1
        : loader == null ? 0
        : bundle == null ? loader.GetProgress()
        : (loader.GetProgress() + bundle.Progress(true)) / 2;

    public override int GetAllSize() => bundle?.GetAllSize() ?? loader?.GetAllSize() ?? 0;

    public override int GetCurSize() => bundle?.GetCurSize() ?? loader?.GetCurSize() ?? 0;

    public override IEnumerator DoUpdate()
    {
        try
        {
            while (!MayLoad() || !TryLoad())
                yield return null;
        }
        finally
        {
            // Null after an answer, so this matters only when loading stops midway.
            loader?.Abandon();
        }

        OnLoadFinish();
    }

    /// <summary>
    /// TakeTurn uses up a turn per call, so it is asked last.
    /// </summary>
    private bool MayLoad() => bundle == null || (bundle.IsDone() && ABMgr.Instance.TakeTurn());
}
