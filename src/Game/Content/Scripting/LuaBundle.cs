using System.Security.Cryptography;
using Hushery.Engine;

/// <summary>The script package: the source of every module under its key, and the publisher's signature over all of them.</summary>
public class LuaBundle : DataObject
{
    public const string PATH = "Assets/Bundle/lua/Lua.asset";

    /// <summary>Paths in lower case, such as "logic/uimgr.lua".</summary>
    [Setting] public List<string> keys = [];
    [Setting] public List<TextAsset?> sources = [];

    /// <summary>Base64.</summary>
    [Setting] public string signature = "";

    private Dictionary<string, byte[]>? map;

    // A second start may get this very object, whose lists are gone by then.
    private string? provenKey;

    /// <summary>The source under exactly this key.</summary>
    public byte[]? Pop(string key) => (map ??= TakeSources()).GetValueOrDefault(key);

    /// <summary>Whether the holder of the key (Base64 of its public key info) has signed this. If not, one log line says why.</summary>
    public bool IsSignedBy(string publicKey)
    {
        if ((provenKey == null || publicKey != provenKey) && FindFault(publicKey) is { } fault)
        {
            Log.Error($"The script package is refused: {fault}.");
            return false;
        }

        provenKey = publicKey;
        return true;
    }

    private string? FindFault(string publicKey)
    {
        using var key = ReadKey(publicKey);
        if (key == null)
            return "the setting scripts.publicKey holds no usable key";
        if (keys.Count != sources.Count)
            return $"it has {keys.Count} keys for {sources.Count} sources";
        if (signature.Length == 0)
            return "it has no signature";

        return ScriptSignature.Verify(key, keys, sources.ConvertAll(source => source?.Bytes), FromBase64(signature)) ? null : "its signature is wrong";
    }

    private static RSA? ReadKey(string publicKey)
    {
        var key = RSA.Create();
        try
        {
            key.ImportSubjectPublicKeyInfo(FromBase64(publicKey), out _);
            if (key.KeySize >= ScriptSignature.KeyBits)
                return key;
        }
        catch (CryptographicException)
        {
            // No key at all is refused like one that is too short.
        }

        key.Dispose();
        return null;
    }

    private static byte[] FromBase64(string? text) => text != null && System.Buffers.Text.Base64.IsValid(text) ? Convert.FromBase64String(text) : [];

    private Dictionary<string, byte[]> TakeSources()
    {
        var taken = new Dictionary<string, byte[]>(keys.Count);
        foreach (var (key, source) in keys.Zip(sources))
        {
            if (source != null)
                taken[key] = source.Bytes;
        }

        (keys, sources) = ([], []);
        return taken;
    }
}
