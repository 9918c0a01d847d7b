using System.Security.Cryptography;
using System.Text;

namespace Trelvan.SDK.Foundation;

public static class MD5Helper
{
    /// <summary>The MD5 of the text's UTF-8 bytes in lower-case hexadecimal digits; "" when there is no text.</summary>
    public static string GetMd5String(string? text)
    {
        if (text != null) return Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
        UniformLogger.Info("MD5Helper", "There is no text to digest.");
        return "";
    }
}
