using System.IO.Compression;

namespace Hushery.Engine;

/// <summary>What a bundle file is: a plain zip with one entry for each asset, and "bundle.json".</summary>
public static class BundleFormat
{
    public const long MostFileBytes = 256 << 20;
    public const long MostEntryBytes = 64 << 20;
    public const long MostUnpackedBytes = 512 << 20;

    /// <summary>"bundle.json" is one of them.</summary>
    public const int MostEntries = 10_000;

    internal static readonly string TooLarge = $"it is larger than {MostFileBytes >> 20} MiB";
    internal static readonly string TooManyEntries = $"it has more than {MostEntries} entries";

    private static readonly DateTimeOffset FixedTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>The path that a source file is loaded by: "UI/Row.xml" becomes "ui/row.prefab" when it holds a template.</summary>
    public static string AssetPath(string sourcePath, byte[] content)
    {
        var path = AssetFile.Normalize(sourcePath);
        if (!path.EndsWith(".xml", StringComparison.Ordinal))
            return path;
        var stem = path[..^".xml".Length];
        return Path.GetExtension(stem) switch
        {
            ".asset" or ".scene" => stem,
            ".atlas" or ".material" or ".animator" or ".skeleton" => path,
            // What isn't XML at all counts as a template too, so that its mistake is told.
            _ => XmlFile.RootName(Files.ToText(content)) is "Object" or null ? stem + ".prefab" : path,
        };
    }

    /// <summary>Why a bundle of these assets would be refused, or null. The size of the written file is the caller's to check.</summary>
    public static string? Refusal(IEnumerable<BundleEntry> entries) =>
        Refusal(entries.Select(entry => (entry.AssetPath, entry.Data.LongLength)).Append((BundleManifest.EntryName, 0)));

    /// <summary>Writes a bundle. The same assets give the same bytes, in whatever order they come.</summary>
    public static void Write(Stream target, string name, IEnumerable<string> needs, IEnumerable<BundleEntry> entries)
    {
        var assets = entries.Select(entry => entry with { AssetPath = entry.AssetPath.ToLowerInvariant() })
            .OrderBy(entry => entry.AssetPath, StringComparer.Ordinal).ToList();
        var manifest = BundleManifest.For(name, needs, assets.Select(entry => entry.AssetPath));
        using var zip = new ZipArchive(target, ZipArchiveMode.Create, leaveOpen: true);
        foreach (var (path, data) in assets.Prepend(new BundleEntry(BundleManifest.EntryName, manifest.ToBytes())))
        {
            var isDense = AssetFile.LoadsAs(path, typeof(Texture)) || AssetFile.LoadsAs(path, typeof(SoundClip));
            var entry = zip.CreateEntry(path, isDense ? CompressionLevel.NoCompression : CompressionLevel.Optimal);
            entry.LastWriteTime = FixedTime;
            entry.ExternalAttributes = 0;
            using var content = entry.Open();
            content.Write(data);
        }
    }

    internal static string? Refusal(IEnumerable<(string Name, long Length)> entries)
    {
        var names = new HashSet<string>();
        long unpacked = 0;
        foreach (var (name, length) in entries)
        {
            if (name.Contains("..") || name.Contains('\\'))
                return $"the name '{name}' holds \"..\" or \"\\\"";
            if (!names.Add(name.ToLowerInvariant()))
                return $"it holds '{name}' twice";
            if (names.Count > MostEntries)
                return TooManyEntries;
            if (length is < 0 or > MostEntryBytes)
                return $"'{name}' is larger than {MostEntryBytes >> 20} MiB";
            if ((unpacked += length) > MostUnpackedBytes)
                return $"it unpacks to more than {MostUnpackedBytes >> 20} MiB";
        }
        return null;
    }
}
