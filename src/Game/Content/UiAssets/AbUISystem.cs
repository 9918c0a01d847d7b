using Hushery.Engine;

/// <summary>The roots that the forms load from, and the preload of what the first screens need.</summary>
[HotPatchable]
public class AbUISystem
{
    private readonly AbWork bundleCommon = new();
    private readonly AbResBundle_DataTable bundleDataTable = new();

    public bool BannerLoadOk = true;

    /// <summary>Bytes of the preload.</summary>
    public int AllSize;

    public AbWork bundle(bool isDataTableAsset) => isDataTableAsset ? bundleDataTable : bundleCommon;

    public void PreLoad() { }

    public float GetPreLoadProgress() => 1;

    public bool IsPreLoadDone() => true;
}
