using Hushery.Engine;

/// <summary>The root of the image wall. The process has one, and none once that is disposed.</summary>
[HotPatchable]
public class AbImageWallSystem(string rootPath) : OnDemandRoot(rootPath)
{
    private static readonly ProcessWide<AbImageWallSystem?> instance = new(() => new AbImageWallSystem("imagewall"));

    public static AbImageWallSystem? Instance { get => instance.Value; private set => instance.Value = value; }

    private protected override bool IsCurrent => Instance == this;

    private protected override string BundleFolder => AbUtility.imageWallUri;

    private protected override string Version => UserDataManager.Instance.ResVersion;

    /// <summary>Calls back once the index is there; never, if the root is disposed first.</summary>
    public void InitSys(Action? callback) => EnsureIndex(callback);

    public override void LoadConfig(string filename) => ReadIndex(filename);

    public override string GetConfigUrl(string strVer) =>
        AbUtility.IsFileMode ? AbUtility.abReadonlyPath + "config" : $"{BundleFolder}config?{strVer}";

    /// <summary>Closes the wall's bundles, whoever holds them. What is on the screen keeps its pictures.</summary>
    public virtual void Dispose()
    {
        ReleaseAll();
        if (IsCurrent)
            Instance = null;
    }
}
