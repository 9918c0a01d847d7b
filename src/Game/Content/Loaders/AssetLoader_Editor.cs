using Hushery.Engine;

/// <summary>Asks <see cref="ABMgr.LoadAssetInEditor"/> for a bundle asset while bundles are not in use.</summary>
public class AssetLoader_Editor(CAsset asset) : AssetLoader(asset)
{
    public override bool Load(enResType type, string path, bool isAsync, out EngineObject? loaded)
    {
        loaded = ABMgr.Instance.LoadAssetInEditor(path, TypeOf(type));
        return true;
    }
}
