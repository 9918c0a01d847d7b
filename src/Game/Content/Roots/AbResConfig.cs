using Hushery.Engine;

/// <summary>The index of a bundle root, the file "config": which bundles there are and which assets each holds.</summary>
[HotPatchable]
public class AbResConfig
{
    // Two empty texts and five numbers.
    private const int SmallestEntry = 22;

    public string lastModify = Now();

    /// <summary>What <see cref="Write"/> writes. Reading fills only the two maps.</summary>
    public List<AbResItem> abConfItems = [];

    public int assetCount;
    public AbWork? bundleContext;

    /// <summary>Entries by the paths of their assets.</summary>
    public Dictionary<string, AbResItem> assetsMap = [];

    /// <summary>Entries by their file names.</summary>
    public Dictionary<string, AbResItem> abFileMap = [];

    /// <summary>It was read to its end, and has named nothing wrongly so far.</summary>
    internal bool isTrusted;

    public void Read(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes, writable: false));
        Read(reader);
    }

    /// <summary>Raises when the index is damaged; the maps keep what came before the damage.</summary>
    public void Read(BinaryReader reader)
    {
        lastModify = reader.ReadString();
        assetCount = reader.ReadCount(leastBytes: 0);
        var entries = reader.ReadCount(SmallestEntry);
        assetsMap = new((int)Math.Min(assetCount, reader.Remaining() / 2));
        abFileMap = new(entries);

        for (var i = 0; i < entries; i++)
        {
            var item = new AbResItem { bundleContext = bundleContext };
            item.Read(reader);
            abFileMap.Add(item.filename, item);
            foreach (var path in item.assetNames)
                assetsMap.Add(path, item);
        }
    }

    /// <summary>Runs after each successful read, for scripts to replace.</summary>
    public void Init() { }

    public AbResItem? GetConfigItemByAssetName(string path) => Find(assetsMap, path, "asset资源未打进包:");

    public AbResItem? GetConfigItemByAbName(string name) => Find(abFileMap, name, "ab资源包不存在:");

    public void Write(BinaryWriter writer)
    {
        assetCount = abConfItems.Sum(item => item.assetNames.Length);
        writer.Write(lastModify);
        writer.Write(assetCount);
        writer.Write(abConfItems.Count);
        foreach (var item in abConfItems)
            item.Write(writer);
    }

    public void UpdateLastModify() => lastModify = Now();

    /// <summary>Writes the index with a new stamp, and its text form beside it.</summary>
    public void SaveInEditor(string path)
    {
        UpdateLastModify();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var writer = new BinaryWriter(File.OpenWrite(path)))
            Write(writer);
        File.WriteAllText(path + ".json", ToString());
    }

    public override string ToString() =>
        $$"""{"lastModify":"{{lastModify}}","assetCount":{{assetCount}},"abConfItems":[{{string.Join(',', abConfItems)}}]}""";

    private static string Now() => DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss");

    private static AbResItem? Find(Dictionary<string, AbResItem> map, string key, string miss)
    {
        if (!map.TryGetValue(key, out var item))
            Log.Error(miss + key);
        return item;
    }
}
