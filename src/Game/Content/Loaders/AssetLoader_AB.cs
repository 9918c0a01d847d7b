/*
 * Takes the object in one blocking call once the bundle is done; before that, an async request is
 * told to ask again, while an immediate one ends with an error.
 */
using Hushery.Engine;

/// <summary>Takes an object out of the asset's bundle.</summary>
[HotPatchable]
public class AssetLoader_AB(CAsset asset) : AssetLoader(asset)
{
    public override int GetAllSize() => asset.abConfigItem?.size ?? 0;

    public override bool Load(enResType type, string path, bool isAsync, out EngineObject? loaded)
    {
        loaded = null;
        if (asset.bundle?.IsDone() == false)
        {
            if (isAsync)
                return false;

            asset.strError = "ab异步加载中，不支持即时加载asset";
        }
        else if (asset.bundle?.assetbundle is { } bundle)
            loaded = bundle.Load(path, TypeOf(type));
        else
            asset.strError = "加载bundle失败";

        // Errors end the request too, with loaded null.
        return true;
    }
}
