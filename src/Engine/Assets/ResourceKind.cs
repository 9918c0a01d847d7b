namespace Hushery.Engine;

/// <summary>One kind of resource: which files hold it and how it is read.</summary>
internal sealed record ResourceKind(Type Type, string Suffix, string[] Extensions, Func<ResourceFile, EngineObject?> ReadFile)
{
    private static readonly string[] Xml = [".xml"], Pictures = [".png", ".jpg", ".jpeg", ".webp"];

    /// <summary>The first that fits counts where any kind will do.</summary>
    public static readonly ResourceKind[] All =
    [
        new(typeof(SceneObject), "", Xml, file => Templates.Load(file.Text, file.FileName)),
        new(typeof(Sprite), "", Pictures, file => Resources.Find(file.Path, typeof(Texture)) is Texture texture ? Sprite.FromTexture(texture) : null),
        new(typeof(Texture), "", Pictures, file => Texture.Decode(file.Data, readable: false)),
        new(typeof(SoundClip), "", [".mp3", ".ogg", ".wav"], file => SoundClip.Decode(file.Data)),
        new(typeof(Font), "", [".ttf", ".otf", ".ttc"], file => Font.Decode(file.Data, file.Name)),
        new(typeof(SpriteAtlas), ".atlas", Xml, AtlasFile.Read),
        new(typeof(Material), ".material", Xml, MaterialFile.Read),
        new(typeof(AnimatorController), ".animator", Xml, AnimatorFile.Read),
        new(typeof(SkeletonData), ".skeleton", Xml, SkeletonFile.Read),
        new(typeof(TextAsset), "", [".txt", ".json", ".bytes", ".csv", ".lua"], file => new TextAsset(file.Data)),
        new(typeof(TextAsset), "", [], file => new TextAsset(file.Data)),
    ];

    public bool Accepts(string fileName) =>
        Extensions.Length == 0 || Extensions.Contains(Path.GetExtension(fileName), StringComparer.OrdinalIgnoreCase);

    public EngineObject Read(ResourceFile file)
    {
        var read = ReadFile(file) ?? throw new InvalidDataException($"{file.FileName} is damaged or no {Type.Name}");
        if (read is not SceneObject)
            read.Name = file.Name;
        return read;
    }
}
