namespace Hushery.Engine;

/// <summary>One kind of resource: which files hold it and how it is read.</summary>
internal sealed record ResourceKind(Type Type, string Suffix, string[] Extensions, Func<ResourceFile, EngineObject?> ReadFile)
{
    private static readonly string[] Xml = [".xml"], Pictures = [".png", ".jpg", ".jpeg", ".webp"];

    /// <summary>A bundle's scene. It is no resource: only <see cref="Scenes"/> gets it.</summary>
    public static readonly ResourceKind Scene = new(typeof(SceneObject), ".scene", Xml, ReadTemplate) { PackedEnding = ".scene" };

    /// <summary>The first that fits counts where any kind will do.</summary>
    public static readonly ResourceKind[] All =
    [
        new(typeof(SceneObject), "", Xml, ReadTemplate) { PackedEnding = ".prefab" },
        new(typeof(DataObject), ".asset", Xml, DataFile.Read) { PackedEnding = ".asset" },
        new(typeof(Sprite), "", Pictures, file => file.Resolve(file.Path, typeof(Texture)) is Texture texture ? Sprite.FromTexture(texture) : null),
        new(typeof(Texture), "", Pictures, file => Texture.Open(file.Data)),
        new(typeof(SoundClip), "", [".mp3"], file => SoundClip.Decode(file.Data)),
        new(typeof(Font), "", [".ttf", ".otf", ".ttc"], file => Font.Decode(file.Data, file.Name)),
        new(typeof(SpriteAtlas), ".atlas", Xml, AtlasFile.Read),
        new(typeof(Material), ".material", Xml, MaterialFile.Read),
        new(typeof(AnimatorController), ".animator", Xml, AnimatorFile.Read),
        new(typeof(SkeletonData), ".skeleton", Xml, SkeletonFile.Read),
        new(typeof(TextAsset), "", [".txt", ".json", ".bytes", ".csv", ".lua"], file => new TextAsset(file.Data)),
        new(typeof(TextAsset), "", [], file => new TextAsset(file.Data)),
    ];

    /// <summary>What stands for suffix and extension in a bundle, where they don't stay.</summary>
    public string? PackedEnding { get; private init; }

    /// <summary>Whether a file of this kind can be what is asked for. The type of a data object shows only once it is read.</summary>
    public bool Serves(Type wanted) => wanted.IsAssignableFrom(Type) || Type == typeof(DataObject) && wanted.IsSubclassOf(Type);

    public bool Accepts(string fileName) =>
        Extensions.Length == 0 || Extensions.Contains(Path.GetExtension(fileName), StringComparer.OrdinalIgnoreCase);

    /// <summary>Null when the file holds another type. A damaged one raises its message.</summary>
    public EngineObject? Read(ResourceFile file, Type wanted)
    {
        var read = ReferenceChain.Follow(this, file) ?? throw new InvalidDataException($"{file.FileName} is damaged or no {Type.Name}");
        if (read is not SceneObject)
            read.Name = file.Name;
        return wanted.IsInstanceOfType(read) ? read : null;
    }

    private static SceneObject ReadTemplate(ResourceFile file) => Templates.Load(file.Text, file.FileName, file.Resolve);
}
