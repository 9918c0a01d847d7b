using System.Security.Cryptography;
using System.Text;

namespace Hushery.Packer;

/// <summary>The private key that signs the script package, kept as a PEM file.</summary>
public static class ScriptKey
{
    /// <summary>The name of the public half in the served tree. It holds what the client's setting takes: the key info in Base64.</summary>
    public const string PublicFile = "scripts.pub";

    private const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static RSA Read(string file)
    {
        var key = RSA.Create();
        try
        {
            key.ImportFromPem(File.ReadAllText(file));
            // Raises for the public half alone.
            key.ExportParameters(includePrivateParameters: true);
            if (key.KeySize >= ScriptSignature.KeyBits)
                return key;
        }
        catch (Exception e) when (e is ArgumentException or CryptographicException)
        {
        }
        key.Dispose();
        throw new PackException(new Mistake(file, 0, $"this is no private RSA key of at least {ScriptSignature.KeyBits} bits in PEM form"));
    }

    /// <summary>The key of this working copy, made on first use.</summary>
    public static RSA Own(string folder)
    {
        var file = Path.GetFullPath(Path.Combine(folder, "scripts.pem"));
        if (!File.Exists(file))
            Make(file);
        return Read(file);
    }

    internal static byte[] PublicHalf(RSA key) => Encoding.ASCII.GetBytes(Convert.ToBase64String(key.ExportSubjectPublicKeyInfo()));

    private static void Make(string file)
    {
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            (folder.UnixFileMode, options.UnixCreateMode) = (OwnerOnly | UnixFileMode.UserExecute, OwnerOnly);

        using var key = RSA.Create(ScriptSignature.KeyBits);
        var draft = $"{file}.{Guid.NewGuid():N}";
        using (var writer = new StreamWriter(draft, options))
            writer.WriteLine(key.ExportPkcs8PrivateKeyPem());
        try
        {
            File.Move(draft, file);
        }
        catch (IOException) when (File.Exists(file))
        {
            // Another build was quicker, and may have signed with its key already.
            File.Delete(draft);
        }
    }
}
