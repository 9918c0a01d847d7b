namespace Trelvan.SDK.Foundation;

public static class URLEncodeHelper
{
    /// <summary>Escapes a value for a URL. Without plus signs for spaces, a colon stays as it is.</summary>
    public static string EscapeURL(string? text, bool isPlusForSpace)
    {
        if (string.IsNullOrEmpty(text)) return "";
        var escaped = WWWTranscoder.UrlEncode(text);
        return isPlusForSpace ? escaped : escaped.Replace("+", "%20").Replace("%3a", ":");
    }

    /// <summary>Escapes a value for form data, colons included.</summary>
    public static string EscapeData(string? text, bool isUpper = false) =>
        string.IsNullOrEmpty(text) ? "" : WWWTranscoder.DataEncode(text, isUpper);
}
