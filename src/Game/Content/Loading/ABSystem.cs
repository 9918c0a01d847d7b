using Hushery.Engine;

/// <summary>Loads assets by path from the root that serves them.</summary>
[HotPatchable]
public class ABSystem : ABMgr
{
    static ABSystem() => ProcessState.Register(() => ui = new AbUISystem());

    /// <summary>The assets of the forms and of the launch.</summary>
    public static AbUISystem ui { get; private set; } = new();

    public override CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes) =>
        ui.bundle(AbResBundle_DataTable.IsDataTableAsset(strAssetName)).LoadImme(refTag, resType, strAssetName, isAbRes);
}
