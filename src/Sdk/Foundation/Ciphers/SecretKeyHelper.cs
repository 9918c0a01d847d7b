namespace Trelvan.SDK.Foundation;

/// <summary>Derives cipher keys from stored hexadecimal seeds. The key is made when needed and never kept.</summary>
public sealed class SecretKeyHelper
{
    private const string HEX_LIST = "0123456789abcdef";
    private const int Distance = -11;

    // Not secret: what protects a key is its seed, which differs for each installation.
    private const string Mask = "7c1e09b5d34fa28" + "e60b97f2158ad3c41" + "3f9a06de8b72c5104e" + "b8d51f60a9e273";

    /// <summary>Takes an even number of at most 64 hexadecimal digits and gives as many back.</summary>
    public string Mix(string text) => Xorxor(PaintChars(SwapChars(text), Distance));

    public string SwapChars(string text)
    {
        var chars = text.ToCharArray();
        for (var i = 0; i + 1 < chars.Length; i += 2) (chars[i], chars[i + 1]) = (chars[i + 1], chars[i]);
        return new string(chars);
    }

    public string PaintChars(string text, int distance) =>
        string.Concat(text.Select(x => HEX_LIST[((HEX_LIST.IndexOf(x) + distance) % 16 + 16) % 16]));

    public string Xorxor(string hexText)
    {
        var bytes = Convert.FromHexString(hexText);
        var mask = Convert.FromHexString(PaintChars(Mask, Distance));
        for (var i = 0; i < bytes.Length; i++) bytes[i] ^= mask[i];
        return Convert.ToHexStringLower(bytes);
    }
}
