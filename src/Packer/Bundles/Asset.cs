using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>A file on its way into a bundle.</summary>
internal sealed class Asset
{
    private readonly byte[]? data;

    /// <param name="projectPath">As in "Assets/Bundle/UI/Row.xml".</param>
    /// <param name="data">Null for a picture: it is read when it is wanted, as those of all books would fill the memory.</param>
    /// <param name="source">The file that mistakes are told of.</param>
    /// <param name="folder">The folder that its bundle is named after, when that is not its own.</param>
    public Asset(string projectPath, byte[]? data, string source, string? folder = null)
    {
        (Path, this.data, Source) = (BundleFormat.AssetPath(projectPath, data ?? []), data, source);
        Bundle = (folder?.ToLowerInvariant() ?? Path[..Path.LastIndexOf('/')]) + ".ab";
    }

    /// <summary>What it is loaded by, in lower case.</summary>
    public string Path { get; }

    public byte[] Data => data ?? File.ReadAllBytes(Source);

    public bool IsPicture => data == null;

    public string Source { get; }

    /// <summary>Its bundle's file name.</summary>
    public string Bundle { get; }

    /// <summary>The files of a tree that stands for a folder of the project.</summary>
    /// <param name="chapters">The files whose bundle is that of their folder and chapter.</param>
    public static List<Asset> Below(string folder, string projectFolder, IReadOnlyDictionary<string, int>? chapters = null) =>
    [
        .. from file in SourceFile.Below(folder)
           let path = projectFolder + file.Name
           let data = AssetFile.LoadsAs(path, typeof(Texture)) ? null : file.Read()
           select new Asset(path, data, file.FullPath, chapters?.TryGetValue(file.Name, out var chapter) == true ? $"{path[..path.LastIndexOf('/')]}/{chapter}" : null),
    ];
}
