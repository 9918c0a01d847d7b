using Hushery.Engine;

/// <summary>Loads assets by path from the root that serves them.</summary>
[HotPatchable]
public class ABSystem : ABMgr
{
    private readonly AbWork common = new();

    public override CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes) =>
        common.LoadImme(refTag, resType, strAssetName, isAbRes);
}
