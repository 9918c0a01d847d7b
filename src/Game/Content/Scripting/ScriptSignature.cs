using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

/// <summary>
/// The publisher's signature over a script package: RSA with SHA-256 and PKCS#1 v1.5, so equal input gives equal bytes.
/// The packer signs with it and the client checks with it.
/// </summary>
public static class ScriptSignature
{
    public const int KeyBits = 3072;

    private const int Missing = -1;

    public static byte[] Sign(RSA key, IReadOnlyList<string> keys, IReadOnlyList<byte[]?> sources)
    {
        if (keys.Count != sources.Count)
            throw new ArgumentException($"There are {keys.Count} keys for {sources.Count} sources.");

        return key.SignHash(Digest(keys, sources), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
    }

    public static bool Verify(RSA key, IReadOnlyList<string> keys, IReadOnlyList<byte[]?> sources, byte[] signature) =>
        keys.Count == sources.Count && key.VerifyHash(Digest(keys, sources), signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);

    // Every part goes in behind its length, so that no byte can move from one part to the next unnoticed.
    private static byte[] Digest(IReadOnlyList<string> keys, IReadOnlyList<byte[]?> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData("Hushery scripts 1"u8);
        AppendNumber(keys.Count);
        for (var i = 0; i < keys.Count; i++)
        {
            Append(Encoding.UTF8.GetBytes(keys[i]));
            Append(sources[i]);
        }

        return hash.GetHashAndReset();

        void Append(byte[]? part)
        {
            AppendNumber(part?.Length ?? Missing);
            hash.AppendData(part.AsSpan());
        }

        void AppendNumber(int number)
        {
            Span<byte> bytes = stackalloc byte[sizeof(int)];
            BinaryPrimitives.WriteInt32LittleEndian(bytes, number);
            hash.AppendData(bytes);
        }
    }
}
