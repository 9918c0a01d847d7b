using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;

/// <summary>SHA-1 digests as lower-case hexadecimal.</summary>
[HotPatchable]
public static class HashUtil
{
    /// <summary>The digest of what remains in the stream, which is closed.</summary>
    public static string Get(Stream stream)
    {
        using (stream)
            return ToHexString(SHA1.HashData(stream));
    }

    [return: NotNullIfNotNull(nameof(text))]
    public static string? Get(string? text) => text == null ? null : Get(Encoding.UTF8.GetBytes(text));

    public static string Get(byte[] bytes) => ToHexString(SHA1.HashData(bytes));

    public static string ToHexString(byte[]? bytes) => Convert.ToHexStringLower(bytes ?? []);

    /// <summary>SHA-1 too, despite the name that scripts know it by. Null when there is no such file.</summary>
    public static string? GetFileMd5(string path) => File.Exists(path) ? Get(File.OpenRead(path)) : null;
}
