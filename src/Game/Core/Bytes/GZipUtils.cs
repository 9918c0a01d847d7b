using System.Buffers.Binary;
using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;
using System.Text;
using Hushery.Engine;

/// <summary>Gzip of texts, bytes and files. Damaged data fails, and so does what unpacks to more than an asset may have.</summary>
public static class GZipUtils
{
    private const int SmallestFile = 18;

    public static byte[]? Compress(string? str) => string.IsNullOrEmpty(str) ? null : Compress(Encoding.UTF8.GetBytes(str));

    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Compress(byte[]? bytes)
    {
        if (bytes == null || bytes.Length == 0)
            return bytes;

        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true))
            gzip.Write(bytes);
        return packed.ToArray();
    }

    public static void CompressToFile(string? compressData, string zipFilePath)
    {
        if (Compress(compressData) is { } packed)
            Files.WriteBytes(zipFilePath, packed);
    }

    [return: NotNullIfNotNull(nameof(bytes))]
    public static byte[]? Decompress(byte[]? bytes)
    {
        if (bytes == null || bytes.Length == 0)
            return bytes;

        if (bytes is not [0x1F, 0x8B, ..])
            throw new InvalidDataException("This is no gzip data.");

        // The last four bytes tell the length.
        var length = bytes.Length < SmallestFile ? 0 : BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(^4..));
        if (length > BundleFormat.MostEntryBytes)
            throw new InvalidDataException($"The gzip data unpacks to more than {BundleFormat.MostEntryBytes >> 20} MiB, or is damaged.");

        // The reader takes a cut file for a short one.
        var content = new byte[length];
        using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        if (bytes.Length < SmallestFile || gzip.ReadAtLeast(content, content.Length, throwOnEndOfStream: false) < length || gzip.ReadByte() >= 0)
            throw new InvalidDataException("The gzip data is incomplete.");
        return content;
    }

    public static string DecompressToString(byte[]? bytes) => Encoding.UTF8.GetString(Decompress(bytes) ?? []);

    /// <summary>The file's content as text; a missing file is empty.</summary>
    public static string DecompressFromFile(string zipFilePath) =>
        Files.Exists(zipFilePath) ? DecompressToString(Files.ReadBytes(zipFilePath)) : "";

    public static string DecompressFromFile2(string zipFilePath) => DecompressFromFile(zipFilePath);
}
