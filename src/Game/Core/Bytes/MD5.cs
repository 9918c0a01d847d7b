/*
 * Feeds an incremental MD5 hash through the HashAlgorithm pattern: the inherited ComputeHash
 * passes its input to HashCore in pieces and takes the digest from HashFinal. GetMd5String runs
 * that path once on a text with an instance of its own. The running state sits in one hash object
 * per instance, so a computation must end before the next starts on the same instance.
 */
using System.Security.Cryptography;
using System.Text;

/// <summary>The MD5 digest of bytes, streams and texts.</summary>
public class MD5 : HashAlgorithm
{
    private readonly IncrementalHash digest = IncrementalHash.CreateHash(HashAlgorithmName.MD5);

    protected MD5() => HashSizeValue = 128;

    public static new MD5 Create() => new();

    public static new MD5 Create(string hashName) =>
        hashName == "MD5" ? new MD5() : throw new NotSupportedException($"No digest '{hashName}' here.");

    /// <summary>The digest of the text's UTF-8 bytes in lower-case hexadecimal digits.</summary>
    public static string GetMd5String(string source)
    {
        using var md5 = Create();
        return Convert.ToHexStringLower(md5.ComputeHash(Encoding.UTF8.GetBytes(source)));
    }

    /// <summary>
    /// Reading the hash out also resets it, so bytes of an abandoned computation don't enter the
    /// next digest.
    /// </summary>
    public override void Initialize() => digest.GetHashAndReset();

    protected override void HashCore(byte[] array, int ibStart, int cbSize) => digest.AppendData(array, ibStart, cbSize);

    protected override byte[] HashFinal() => digest.GetHashAndReset();

    protected override void Dispose(bool disposing)
    {
        if (disposing)
            digest.Dispose();
        base.Dispose(disposing);
    }
}

public class MD5CryptoServiceProvider : MD5;
