using System.Text;

namespace Trelvan.SDK.Foundation;

/// <summary>Percent encoding as the publisher's services expect it. Signatures depend on the exact bytes.</summary>
public static class WWWTranscoder
{
    private static ReadOnlySpan<byte> ucHexChars => "0123456789ABCDEF"u8;
    private static ReadOnlySpan<byte> lcHexChars => "0123456789abcdef"u8;
    private static ReadOnlySpan<byte> urlForbidden => "@&;:<>=?\"'/\\!#%+$,{}|^[]`"u8;

    public static string DataEncode(string text, bool isUpper = false) => Encode(text, "%20"u8, isUpper);

    /// <summary>Blanks become <paramref name="space"/>; forbidden and unprintable bytes the escape character and two digits.</summary>
    public static byte[] Encode(ReadOnlySpan<byte> bytes, byte escapeChar, ReadOnlySpan<byte> space, ReadOnlySpan<byte> forbidden, bool uppercase)
    {
        var hex = uppercase ? ucHexChars : lcHexChars;
        var encoded = new List<byte>(bytes.Length + 16);
        foreach (var x in bytes)
        {
            if (x == ' ') encoded.AddRange(space);
            else if (x < 0x20 || x > 0x7E || forbidden.Contains(x)) encoded.AddRange(escapeChar, hex[x >> 4], hex[x & 15]);
            else encoded.Add(x);
        }
        return [.. encoded];
    }

    internal static string UrlEncode(string text) => Encode(text, "+"u8, false);

    private static string Encode(string text, ReadOnlySpan<byte> space, bool uppercase) =>
        Encoding.ASCII.GetString(Encode(Encoding.UTF8.GetBytes(text), (byte)'%', space, urlForbidden, uppercase));
}
