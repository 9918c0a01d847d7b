using System.Security.Cryptography;
using System.Text;

namespace Trelvan.SDK.Foundation;

public static class SignatureHelper
{
    /// <summary>HMAC-MD5 in lower-case hexadecimal digits.</summary>
    public static string HamcMd5(string data, string key) =>
        Convert.ToHexStringLower(HMACMD5.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(data)));
}
