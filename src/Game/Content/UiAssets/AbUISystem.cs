using System.Collections;
using Hushery.Engine;

/// <summary>The roots that are loaded at launch, the preload of what the first screens need, and look-ups for the forms.</summary>
[HotPatchable]
public partial class AbUISystem
{
    private const string Index = "config";

    public readonly AbResBundle_Common bundleCommon = new("common/");
    public readonly AbResBundle_DataTable bundleDataTable = new("datatable/");
    public readonly JsonRes_DataTable jsonDataTable = new("json/");

    public AbResBundle bundle(bool isDataTableAsset) => isDataTableAsset ? bundleDataTable : bundleCommon;

    public void SweepReleased()
    {
        bundleCommon.SweepReleased();
        bundleDataTable.SweepReleased();
    }

    /// <summary>Loads the two indexes and the table archive, one after another. The progress ends at 0.85.</summary>
    public void LoadBundleConfig(Action<bool> callback, Action<float> progressCallBack) =>
        ABMgr.Instance.StartRoutine(LoadRoots(callback, progressCallBack));

    /// <summary>A template, loaded at once: its bundle must be open. Null when there is none, like the next two.</summary>
    public SceneObject? GetSceneObject(string? tag, string path) => Find<SceneObject>(tag, enResType.eTemplate, path);

    public EngineObject? GetObject(string? tag, string path) => Find<EngineObject>(tag, enResType.eObject, path);

    public Sprite? GetUITexture(string? tag, string path) => Find<Sprite>(tag, enResType.eSprite, path);

    internal AbResBundle RootOf(string path) => bundle(AbResBundle_DataTable.IsDataTableAsset(path));

    private IEnumerator LoadRoots(Action<bool> callback, Action<float> progress)
    {
        yield return bundleCommon.DoLoadBundleConfig(Index, TellFailure, share => progress(share * 0.3f));
        yield return bundleDataTable.DoLoadBundleConfig(Index, TellFailure, share => progress(0.3f + share * 0.25f));

        var isLoaded = false;
        yield return jsonDataTable.DoLoadBundleConfig(Index, flag => callback(isLoaded = flag), share => progress(0.55f + share * 0.3f));
        if (isLoaded)
            progress(0.85f);

        void TellFailure(bool flag)
        {
            if (!flag)
                callback(false);
        }
    }

    private T? Find<T>(string? tag, enResType resType, string path) where T : EngineObject =>
        RootOf(path).LoadImme(tag, resType, path)?.resObject as T;
}
