using Hushery.Engine;

/// <summary>A root of assets. Paths below "assets/" name bundle assets, all others the built-in resources.</summary>
[HotPatchable]
public class AbWork
{
    private readonly Dictionary<(enResType, string), CAsset> assetCache = [];

    public CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes)
    {
        var path = strAssetName.ToLowerInvariant();
        if (assetCache.TryGetValue((resType, path), out var asset))
            return asset;

        if (path.StartsWith("assets/", StringComparison.Ordinal))
        {
            Log.Error("asset资源未打进包:" + path);
            return null;
        }

        return assetCache[(resType, path)] = new CAsset(path, Resources.Load(path, TypeOf(resType)));
    }

    private static Type TypeOf(enResType resType) => resType switch
    {
        enResType.eTemplate => typeof(SceneObject),
        enResType.eAudio => typeof(SoundClip),
        enResType.eText => typeof(TextAsset),
        enResType.eTexture2D => typeof(Texture),
        enResType.eSprite => typeof(Sprite),
        enResType.eMaterial => typeof(Material),
        enResType.eShader => typeof(Shader),
        _ => typeof(EngineObject),
    };
}
