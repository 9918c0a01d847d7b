using System.Security.Cryptography;
using System.Text;

namespace Trelvan.SDK.Foundation;

/// <summary>AES in ECB mode under the UTF-8 bytes of a key text, with Base64 around it. Failures are raised.</summary>
public static class AESHelper
{
    public static string AESEncrypt(string text, string key) => Convert.ToBase64String(AESEncrypt(Encoding.UTF8.GetBytes(text), key));

    public static byte[] AESEncrypt(byte[] bytes, string key)
    {
        using var aes = WithKey(key);
        return aes.EncryptEcb(bytes, PaddingMode.PKCS7);
    }

    public static string AESDecrypt(string text, string key)
    {
        using var aes = WithKey(key);
        return Encoding.UTF8.GetString(aes.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
    }

    private static Aes WithKey(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
