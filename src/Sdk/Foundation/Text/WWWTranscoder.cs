using System.Text;

namespace Trelvan.SDK.Foundation;

/// <summary>Percent encoding as the publisher's services expect it. Signatures depend on the exact bytes.</summary>
public static class WWWTranscoder
{
    private const string ucHexChars = "0123456789ABCDEF", lcHexChars = "0123456789abcdef";
    private const string urlForbidden = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    public static string DataEncode(string text, bool isUpper = false) => Encode(text, "%20", isUpper);

    internal static string UrlEncode(string text) => Encode(text, "+", false);

    private static string Encode(string text, string space, bool uppercase)
    {
        var hex = uppercase ? ucHexChars : lcHexChars;
        var encoded = new StringBuilder(text.Length + 16);
        foreach (var x in Encoding.UTF8.GetBytes(text))
        {
            if (x == ' ') encoded.Append(space);
            else if (x < 0x20 || x > 0x7E || urlForbidden.Contains((char)x)) encoded.Append('%').Append(hex[x >> 4]).Append(hex[x & 15]);
            else encoded.Append((char)x);
        }
        return encoded.ToString();
    }
}
