/*
 * Finds resources through an index of the content folder, built at the first lookup that needs it
 * and again when the folder's path has changed. Shaders and references with "#" go elsewhere
 * before that. For the rest, the first kind that serves the type and accepts a file settles the
 * result.
 */
namespace Hushery.Engine;

/// <summary>The resources that came with the program, as files below its content folder.</summary>
internal sealed class ContentFolder : IResourceSource
{
    /// <summary>
    /// Keys lack only the last extension: "UI/Box.atlas.xml" lies under "UI/Box.atlas", which is
    /// the path "UI/Box" and the kind's suffix.
    /// </summary>
    private readonly Dictionary<string, List<string>> files = new(StringComparer.OrdinalIgnoreCase);
    private string? root;

    public EngineObject? Load(string path, Type type)
    {
        if (type == typeof(Shader))
            return BuiltInShaders.Find(path);
        if (path.Contains('#'))
            return ResourceParts.Find(path, type, Resources.Find);
        if (root != Folders.Content)
            Index();
        foreach (var kind in ResourceKind.All)
        {
            if (!kind.Serves(type) || !files.TryGetValue(path + kind.Suffix, out var named))
                continue;
            foreach (var file in named)
                if (kind.Accepts(file))
                    return kind.Read(new ResourceFile(path, Path.GetRelativePath(root!, file), File.ReadAllBytes(file), Resources.Find), type);
        }
        return null;
    }

    private void Index()
    {
        root = Folders.Content;
        files.Clear();
        if (!Directory.Exists(root))
            return;
        // Sorted, so that of "Box.jpg" and "Box.png" the same one is taken everywhere.
        foreach (var file in Directory.EnumerateFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var path = Path.ChangeExtension(Path.GetRelativePath(root, file), null).Replace('\\', '/');
            if (!files.TryGetValue(path, out var named))
                files[path] = named = [];
            named.Add(file);
        }
    }
}
