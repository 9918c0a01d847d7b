/// <summary>Several values in one text, with commas between.</summary>
internal static class CommaList
{
    /// <summary>An empty text has no pieces; empty pieces of any other are kept.</summary>
    public static string[] Split(string? text) => string.IsNullOrEmpty(text) ? [] : text.Split(',');
}
