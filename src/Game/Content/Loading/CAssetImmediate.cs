/// <summary>An asset that is loaded before the constructor returns.</summary>
public class CAssetImmediate : CAsset
{
    internal CAssetImmediate(string key, enResType resType, string assetName, AbWork woker, AbResConfig? abConfig, AbResItem? item, bool isAbRes)
        : base(key, resType, assetName, woker, abConfig, item, isAbRes, isLoadImme: true)
    {
        // A request that came too early leaves nothing in the cache: it would answer every later one.
        var wasInTime = false;
        try
        {
            bundle = CBundle.Get(woker, item, true, false);
            bundle?.Retain(key);
            TryLoad();
            OnLoadFinish();
            wasInTime = bundle?.IsDone() != false;
        }
        finally
        {
            if (!wasInTime)
                Dispose();
        }
    }

    public override float Progress(bool bRecursively) => strError != null || resObject != null ? 1 : 0;

    public override int GetAllSize() => 0;
}
