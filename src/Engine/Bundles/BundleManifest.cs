/*
 * Builds, writes and parses the JSON entry that names a bundle and the bundles it needs, and ties
 * it to the asset paths beside it. A writer calls For and then ToBytes; a reader passes the
 * unpacked bytes and the paths it found to Read. Both sides share CrcOf, so a change to it makes
 * bundles already written fail.
 */
using System.IO.Hashing;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Hushery.Engine;

/// <summary>A bundle's "bundle.json".</summary>
/// <param name="PathsCrc">Optional. A zip's own checksums leave out the names of its entries.</param>
internal sealed partial record BundleManifest(int Format, string? Name, string[]? Needs, uint? PathsCrc)
{
    public const string EntryName = "bundle.json";

    private const int KnownFormat = 1;

    /// <summary>
    /// Needs are sorted and freed of repeats, so their order doesn't change the bytes written.
    /// </summary>
    public static BundleManifest For(string name, IEnumerable<string> needs, IEnumerable<string> assetPaths) =>
        new(KnownFormat, name, [.. needs.Distinct().Order(StringComparer.Ordinal)], CrcOf(assetPaths));

    /// <exception cref="InvalidDataException">It is unknown, or belongs to other assets.</exception>
    public static BundleManifest Read(byte[] json, IEnumerable<string> assetPaths)
    {
        var manifest = Parse(json);
        // Broken JSON arrives as null and fails the same pattern as a wrong format or an empty
        // name.
        if (manifest is not { Format: KnownFormat, Name.Length: > 0 } || manifest.Needs?.Any(string.IsNullOrEmpty) == true)
            throw new InvalidDataException($"its {EntryName} is of an unknown format");
        if (manifest.PathsCrc is { } crc && crc != CrcOf(assetPaths))
            throw new InvalidDataException("the names of its entries are damaged");
        return manifest;
    }

    public byte[] ToBytes() => JsonSerializer.SerializeToUtf8Bytes(this, Json.Default.BundleManifest);

    private static BundleManifest? Parse(byte[] json)
    {
        try
        {
            return JsonSerializer.Deserialize(json, Json.Default.BundleManifest);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Sorting makes the order of the zip's entries irrelevant: "b", "a" and "a", "b" both hash
    /// "a\nb".
    /// </summary>
    private static uint CrcOf(IEnumerable<string> assetPaths) =>
        Crc32.HashToUInt32(Encoding.UTF8.GetBytes(string.Join('\n', assetPaths.Order(StringComparer.Ordinal))));

    [JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
    [JsonSerializable(typeof(BundleManifest))]
    private sealed partial class Json : JsonSerializerContext;
}
