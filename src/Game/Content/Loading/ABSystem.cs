using Framework;
using Hushery.Engine;

/// <summary>Loads assets by path from the root that serves them, and sweeps away what nobody holds.</summary>
[HotPatchable]
public class ABSystem : ABMgr
{
    private const float SecondsBetweenSweeps = 5;

    private static readonly ProcessWide<AbUISystem> uiRoot = new(() => new AbUISystem());

    private float lastProcessTime;

    /// <inheritdoc cref="ABMgr.Instance"/>
    public static new ABSystem Instance => (ABSystem)ABMgr.Instance;

    /// <summary>The assets of the forms and of the launch.</summary>
    public static AbUISystem ui => uiRoot.Value;

    /// <summary>Sets how many bundles load at once. Runs again at the launch, when the device's tier is known.</summary>
    public override void Init()
    {
        if (!isUseAssetBundle)
            return;

        AbTask.MAX_BUNDLE_ASYNC_NUM = GameFrameworkImpl.Instance?.level switch
        {
            PhoneUtil.EnumPhoneLevel.High => 4,
            PhoneUtil.EnumPhoneLevel.Medium => 2,
            _ => 1,
        };
        AbTask.MAX_ASSET_ASYNC_NUM = 1;
        Log.Info($"cpu核数:{Environment.ProcessorCount}---,--->{AbTask.MAX_BUNDLE_ASYNC_NUM}");
    }

    public override void GC()
    {
        lastProcessTime = 0;
        OnFixedUpdate();
        Resources.UnloadUnused();
        System.GC.Collect();
    }

    public override EngineObject? LoadAssetInEditor(string name, Type type) => null;

    public override CAsset? LoadAsync(string? refTag, enResType resType, string strAssetName, Action<CAsset?>? finishFunc = null, bool isAbRes = true) =>
        ui.RootOf(strAssetName).LoadAsync(refTag, resType, strAssetName, finishFunc, isAbRes);

    public override CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes = true) =>
        ui.RootOf(strAssetName).LoadImme(refTag, resType, strAssetName, isAbRes);

    protected override void OnFixedUpdate()
    {
        if (Time.RealTime - lastProcessTime < SecondsBetweenSweeps)
            return;

        lastProcessTime = Time.RealTime;
        RefCountMgr.Instance.DestroyPending();
        ui.SweepReleased();
        AbBookSystem.Instance?.SweepReleased();
    }
}
