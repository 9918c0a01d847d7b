/// <summary>A bundle in the index of its root.</summary>
public class AbResItem
{
    /// <summary>A project path that ends in ".ab". Dependency lists name bundles by it.</summary>
    public string filename = "";

    /// <summary>The name under which the server and the caches keep the bundle.</summary>
    public string fileHashName = "";

    public enResType abType = enResType.eObject;

    /// <summary>Serves as the bundle's version.</summary>
    public uint crc;

    public string[] assetNames = [];
    public string[] dependencyList = [];

    /// <summary>Bytes of the bundle's file.</summary>
    public int size;

    public AbWork? bundleContext;

    public AbResItem() { }

    public AbResItem(string filename, string fileHashName, enResType abType, uint crc, int size, string[] assetNames, string[] dependencyList)
    {
        this.filename = filename;
        this.fileHashName = fileHashName;
        this.abType = abType;
        this.crc = crc;
        this.size = size;
        this.assetNames = assetNames;
        this.dependencyList = dependencyList;
    }

    /// <summary>Where the bundle is downloaded from. Built on first use and kept, whatever versions come later.</summary>
    public string abFilePath
    {
        get => field ??= bundleContext?.AddressOf(this) ?? fileHashName;
        set;
    }

    public void Read(BinaryReader reader)
    {
        filename = reader.ReadString();
        fileHashName = reader.ReadString();
        abType = (enResType)reader.ReadInt32();
        crc = reader.ReadUInt32();
        assetNames = reader.ReadTexts();
        dependencyList = reader.ReadTexts();
        size = reader.ReadInt32();
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write(filename);
        writer.Write(fileHashName);
        writer.Write((int)abType);
        writer.Write(crc);
        writer.WriteTexts(assetNames);
        writer.WriteTexts(dependencyList);
        writer.Write(size);
    }

    public override string ToString() =>
        $$"""{"filename":"{{filename}}","fileHashName":"{{fileHashName}}","abType":"{{abType}}","crc":{{crc}},"size":{{size}},"""
        + $"{Dump(nameof(assetNames), assetNames)},{Dump(nameof(dependencyList), dependencyList)}}}";

    private static string Dump(string name, string[] texts) =>
        $"\"{name}_len\":\"{texts.Length}\",\"{name}\":[{string.Join(',', texts.Select(text => $"\"{text}\""))}]";
}
