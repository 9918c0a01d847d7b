using System.IO.Hashing;
using Hushery.Engine;

namespace Hushery.Packer;

/// <summary>A folder of the resource server: bundles that may refer to each other, and their index.</summary>
internal sealed class BundleRoot
{
    // The index has room for the time of the build, but equal sources must give equal bytes.
    private const string Stamp = "2000-01-01 00:00:00";

    // The types that files of several endings load as.
    private static readonly Type[] ManyEndings = [typeof(Texture), typeof(SoundClip), typeof(Font), typeof(TextAsset)];

    private readonly string rootPath;
    private readonly string servedFolder;
    private readonly Mistakes mistakes;
    private readonly SortedDictionary<string, Asset> assets = new(StringComparer.Ordinal);

    /// <summary>Checks the assets and packs them.</summary>
    /// <param name="rootPath">The root's name in the client, as in "common/".</param>
    /// <param name="everywhere">The assets of all roots by how references name them.</param>
    public BundleRoot(string rootPath, string servedFolder, IEnumerable<Asset> sources, ILookup<string, Asset> everywhere, Mistakes mistakes)
    {
        (this.rootPath, this.servedFolder, this.mistakes) = (rootPath, servedFolder, mistakes);
        foreach (var asset in sources)
            if (!assets.TryAdd(asset.Path, asset))
                mistakes.Add(asset.Source, 0, $"{assets[asset.Path].Source} has the asset path '{asset.Path}' too");
        CheckReferencesAreClear();
        Reader = new AssetReader([.. assets.Values], everywhere, mistakes);
        Reader.CheckAll();

        var index = new AbResConfig { lastModify = Stamp };
        foreach (var bundle in assets.Values.GroupBy(asset => asset.Bundle).OrderBy(bundle => bundle.Key, StringComparer.Ordinal))
            index.abConfItems.Add(Pack(bundle.Key, [.. bundle]));
        using var bytes = new MemoryStream();
        index.Write(new BinaryWriter(bytes));
        Files.Add(Index = new ServedFile(servedFolder + "config", bytes.ToArray()));
    }

    public AssetReader Reader { get; }

    public ServedFile Index { get; }

    /// <summary>The bundles and the index.</summary>
    public List<ServedFile> Files { get; } = [];

    public Asset? Find(string assetPath) => assets.GetValueOrDefault(assetPath.ToLowerInvariant());

    private void CheckReferencesAreClear()
    {
        foreach (var type in ManyEndings)
            foreach (var meant in assets.Values.Where(asset => AssetFile.LoadsAs(asset.Path, type)).GroupBy(asset => AssetFile.ReferenceOf(asset.Path)))
                foreach (var other in meant.Skip(1))
                    mistakes.Add(other.Source, 0, $"a reference to '{meant.Key}' could mean {meant.First().Source} too");
    }

    private string HashedName(string bundle) => HashUtil.Get(rootPath + bundle);

    private AbResItem Pack(string bundle, List<Asset> content)
    {
        var (name, dependencies) = (HashedName(bundle), Reader.DependenciesOf(bundle));
        var entries = content.ConvertAll(asset => new BundleEntry(asset.Path, asset.Data));
        using var zip = new MemoryStream();
        var refusal = BundleFormat.Refusal(entries);
        if (refusal == null)
            BundleFormat.Write(zip, name, dependencies.Select(HashedName), entries);
        if (zip.Length > BundleFormat.MostFileBytes)
            refusal = $"it is larger than {BundleFormat.MostFileBytes >> 20} MiB";
        if (refusal != null)
            mistakes.Add(Path.GetDirectoryName(content[0].Source)!, 0, $"the client would refuse {bundle}: {refusal}");

        var file = new ServedFile(servedFolder + name, zip.ToArray(), bundle);
        Files.Add(file);
        return new AbResItem(bundle, name, enResType.eObject, Crc32.HashToUInt32(file.Bytes), file.Bytes.Length, [.. content.Select(asset => asset.Path)], dependencies);
    }
}
