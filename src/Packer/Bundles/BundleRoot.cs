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

    /// <summary>Checks the assets.</summary>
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
    }

    public AssetReader Reader { get; }

    public Asset? Find(string assetPath) => assets.GetValueOrDefault(assetPath.ToLowerInvariant());

    /// <summary>Adds the bundles and their index, and answers the index.</summary>
    public ServedFile Pack(ServedTree tree)
    {
        var index = new AbResConfig { lastModify = Stamp };
        foreach (var bundle in assets.Values.GroupBy(asset => asset.Bundle).OrderBy(bundle => bundle.Key, StringComparer.Ordinal))
            index.abConfItems.Add(Pack(bundle.Key, [.. bundle], tree));
        using var bytes = new MemoryStream();
        index.Write(new BinaryWriter(bytes));
        return tree.Add(servedFolder + "config", bytes.ToArray());
    }

    private void CheckReferencesAreClear()
    {
        foreach (var type in ManyEndings)
            foreach (var meant in assets.Values.Where(asset => AssetFile.LoadsAs(asset.Path, type)).GroupBy(asset => AssetFile.ReferenceOf(asset.Path)))
                foreach (var other in meant.Skip(1))
                    mistakes.Add(other.Source, 0, $"a reference to '{meant.Key}' could mean {meant.First().Source} too");
    }

    private string HashedName(string bundle) => HashUtil.Get(rootPath + bundle);

    private AbResItem Pack(string bundle, List<Asset> content, ServedTree tree)
    {
        var (name, dependencies) = (HashedName(bundle), Reader.DependenciesOf(bundle));
        var entries = content.ConvertAll(asset => new BundleEntry(asset.Path, asset.Data));
        var refusal = BundleFormat.Refusal(entries);
        // With room for all: while it grows, a stream leaves as much again behind.
        using var zip = new MemoryStream(refusal == null ? entries.Sum(entry => entry.Data.Length + 1000) : 0);
        if (refusal == null)
            BundleFormat.Write(zip, name, dependencies.Select(HashedName), entries);
        if (zip.Length > BundleFormat.MostFileBytes)
            refusal = $"it is larger than {BundleFormat.MostFileBytes >> 20} MiB";
        if (refusal != null)
            mistakes.Add(Path.GetDirectoryName(content[0].Source)!, 0, $"the client would refuse {bundle}: {refusal}");

        var bytes = zip.GetBuffer().AsSpan(0, (int)zip.Length);
        if (!tree.Add(servedFolder + name, bytes, bundle).IsKnown)
            CheckPictures(content, entries);
        return new AbResItem(bundle, name, enResType.eObject, Crc32.HashToUInt32(bytes), bytes.Length, [.. content.Select(asset => asset.Path)], dependencies);
    }

    // The readers took no more than each picture's size.
    private void CheckPictures(List<Asset> content, List<BundleEntry> entries) => Parallel.ForEach(content, (asset, _, i) =>
    {
        if (asset.IsPicture)
            Pictures.Check(asset.Source, entries[(int)i].Data, mistakes);
    });
}
