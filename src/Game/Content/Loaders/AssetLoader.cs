using Hushery.Engine;

/// <summary>Gets the object of one asset.</summary>
[HotPatchable]
public abstract class AssetLoader(CAsset asset)
{
    /// <summary>What each <see cref="enResType"/> is loaded as, from <see cref="enResType.eObject"/> on.</summary>
    public static readonly Type[] resType =
    [
        typeof(EngineObject), typeof(SceneObject), typeof(SoundClip), typeof(TextAsset), typeof(Texture), typeof(Sprite),
        typeof(Font), typeof(DataObject), typeof(EngineObject), typeof(EngineObject), typeof(Shader), typeof(Material),
    ];

    public CAsset asset { get; } = asset;

    /// <summary>In bytes, like the next.</summary>
    public virtual int GetAllSize() => 0;

    public virtual int GetCurSize() => 0;

    /// <summary>From 0 to 1.</summary>
    public virtual float GetProgress() => 0;

    /// <summary>True when the request is finished, with or without an object; false to be asked again.</summary>
    public abstract bool Load(enResType type, string path, bool isAsync, out EngineObject? loaded);

    /// <summary>It won't be asked again.</summary>
    internal virtual void Abandon() { }

    private protected static Type TypeOf(enResType type) =>
        resType.ElementAtOrDefault((int)type - 1) ?? throw new ArgumentException($"Nothing is loaded as {type}.");
}
