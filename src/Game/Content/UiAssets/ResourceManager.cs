using Hushery.Engine;

/// <summary>Gives forms their pictures, sounds and templates in one call. What comes from a bundle needs that bundle open.</summary>
[ScriptVisible]
public class ResourceManager : Singleton<ResourceManager>
{
    public static string AudioTonesPath = "Assets/Bundle/Music/";

    /// <summary>A built-in template, or a copy of it below the parent.</summary>
    public SceneObject? Load(string path, Transform? parent, bool needInstant)
    {
        var template = Resources.Load<SceneObject>(path);
        return template != null && needInstant ? SceneObject.Copy(template, parent) : template;
    }

    public Sprite? GetUITexture(string name) => ABSystem.ui.GetUITexture(AbTag.Global, $"Assets/Bundle/UI/UITexture/{name}.png");

    /// <summary>The picture "atlas/name".</summary>
    public Sprite? GetUISprite(string name) => ABSystem.ui.GetAtlasSprite(name);

    public SoundClip? GetAudioTones(string path)
    {
        path = AudioTonesPath + path;
        return ABSystem.ui.RootOf(path).LoadImme(AbTag.Global, enResType.eAudio, path)?.resAudioClip;
    }

    /// <summary>A copy of a built-in template.</summary>
    public SceneObject? LoadResourcesUI(string path, ResourceLoadType loadType = ResourceLoadType.RecesourceLoad) =>
        CopyOf(Resources.Load<SceneObject>(path));

    /// <summary>A copy of a template from the bundles.</summary>
    public SceneObject? LoadAssetBundleUI(string path, ResourceLoadType loadType = ResourceLoadType.AssetBundle) =>
        CopyOf(ABSystem.ui.GetSceneObject(AbTag.Global, path));

    /// <summary>A built-in template itself.</summary>
    public SceneObject? LoadResources(string path) => Resources.Load<SceneObject>(path);

    private static SceneObject? CopyOf(SceneObject? template) => template == null ? null : SceneObject.Copy(template, null);
}
