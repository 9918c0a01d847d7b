using Hushery.Engine;

/// <summary>The asset system's base. One component of it lives as long as the process.</summary>
[HotPatchable]
public abstract class ABMgr : Component
{
    static ABMgr() => ProcessState.Register(() => Instance = null!);

    /// <summary>Null before the component has woken.</summary>
    public static ABMgr Instance { get; private set; } = null!;

    public bool isUseAssetBundle { get; protected set; } = true;

    /// <summary>Called when the launch state is entered: from then on bundles may load.</summary>
    public virtual void Init() { }

    public abstract CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes);

    protected override void OnWake() => Instance = this;
}
