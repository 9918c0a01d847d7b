using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Hushery.Packer;

/// <summary>Versions that come from content: positive numbers that are equal or different, never older or newer.</summary>
internal static class ContentVersion
{
    public static int Of(byte[] content) => Math.Max(1, BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(content)) & int.MaxValue);

    /// <summary>Changes with the files' names too.</summary>
    public static int Of(params IEnumerable<ServedFile> files) =>
        Of(Encoding.UTF8.GetBytes(string.Concat(files.Select(file => $"{file.Path} {file.Digest}\n"))));
}
