using Framework;
using Hushery.Engine;

/// <summary>The atlases that scripts use: by texture, by key and by name.</summary>
[HotPatchable]
public class AbAtlasMgr : CSingleton<AbAtlasMgr>
{
    /// <summary>The path of each keyed atlas, for scripts to fill. Without one a key works only after <see cref="LoadAtlas"/>.</summary>
    public readonly Dictionary<enAtlas, string> m_atlasNameMap = [];

    private readonly Dictionary<enAtlas, AbAtlas?> m_atlasLoadedMap = [];
    private Material? _defaultGreyMat;

    public Dictionary<Texture, AbAtlas> atlasDict { get; set; } = [];

    public Material? defaultGreyMat =>
        _defaultGreyMat.Exists() ? _defaultGreyMat : _defaultGreyMat = EffectShader.Find("UI/Default_Grey") is { } shader ? new Material(shader) : null;

    public void Add(Texture tex, AbAtlas data) => atlasDict[tex] = data;

    public void Remove(Texture tex) => atlasDict.Remove(tex);

    public AbAtlas? Get(Texture tex) => atlasDict.GetValueOrDefault(tex);

    /// <summary>An atlas of the common root, loaded at once: its bundle must be open.</summary>
    public AbAtlas? GetUIAtlas(string atlasName) => LoadNow(AbTag.Debug, PathOf(atlasName));

    /// <summary>The first atlas that is loaded for a key stays under it.</summary>
    public void LoadAtlas(enAtlas key, string assetName, Action<AbAtlas?>? callback = null) =>
        ABMgr.Instance.LoadAsync(AbTag.Atlas, enResType.eTemplate, assetName, asset =>
        {
            var atlas = asset?.Get<AbAtlas>();
            if (asset != null)
                m_atlasLoadedMap.TryAdd(key, atlas);
            callback?.Invoke(atlas);
        });

    public AbAtlas? Get(enAtlas key)
    {
        if (!m_atlasLoadedMap.TryGetValue(key, out var atlas) && m_atlasNameMap.TryGetValue(key, out var path))
            m_atlasLoadedMap[key] = atlas = LoadNow(AbTag.Atlas, path);
        return atlas;
    }

    public void SetSprite(Image image, enAtlas key, string sptName, bool applyMaterial = false, bool nativeSize = false)
    {
        if (m_atlasLoadedMap.TryGetValue(key, out var atlas))
            Show(atlas);
        else if (m_atlasNameMap.TryGetValue(key, out var path))
            LoadAtlas(key, path, Show);

        void Show(AbAtlas? loaded)
        {
            if (image.Exists())
                loaded?.SetSprite(image, sptName, applyMaterial, nativeSize);
        }
    }

    /// <summary>Greys every graphic from this object down, inactive ones too, or gives them their colours back.</summary>
    public void SetGrey(SceneObject go, bool isGrey)
    {
        var graphics = new List<Graphic>();
        go.GetAllBelow(graphics);
        foreach (var graphic in graphics)
        {
            if (graphic.SceneObject.Get<CUIGrey>() is not { } grey)
            {
                grey = graphic.SceneObject.AddComponent<CUIGrey>();
                grey.Init(graphic);
            }

            grey.SetGrey(isGrey);
        }
    }

    // Scripts can replace only what the class declares itself.
    protected override void Init() => base.Init();

    internal static string PathOf(string atlasName) => $"assets/bundle/atlas/{atlasName}.prefab";

    private static AbAtlas? LoadNow(string tag, string path) => ABMgr.Instance.LoadImme(tag, enResType.eTemplate, path)?.Get<AbAtlas>();
}
