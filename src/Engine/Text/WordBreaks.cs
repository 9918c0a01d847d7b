namespace Hushery.Engine;

/// <summary>Finds where a line may be broken: at blanks, after hyphens, and around Chinese and Japanese signs.</summary>
internal static class WordBreaks
{
    // These never begin a line, or never end one.
    private const string Closing = "、。，．：；？！）」』】》〉〕］｝”’…—·％";
    private const string Opening = "（「『【《〈〔［｛“‘";

    public static bool IsBlank(char c) => c is ' ' or '\t' or '\u3000';

    /// <summary>The end of the word that begins at <paramref name="start"/>, which is no blank and no line break.</summary>
    public static int WordEnd(ReadOnlySpan<char> text, int start)
    {
        var end = start;
        while (end < text.Length - 1 && Opening.Contains(text[end]) && !IsEnd(text[end + 1]))
            end++;
        if (IsWide(text[end]))
        {
            end += char.IsHighSurrogate(text[end]) && end + 1 < text.Length ? 2 : 1;
        }
        else
        {
            do
                end++;
            while (end < text.Length && !IsEnd(text[end]) && !IsWide(text[end]) && !Opening.Contains(text[end]) && !FollowsHyphen(text, end, start));
        }
        while (end < text.Length && Closing.Contains(text[end]))
            end++;
        return end;
    }

    private static bool IsEnd(char c) => IsBlank(c) || c is '\n' or '\r';

    private static bool FollowsHyphen(ReadOnlySpan<char> text, int index, int start) =>
        text[index - 1] == '-' && index - 2 >= start && char.IsLetter(text[index - 2]) && char.IsLetter(text[index]);

    private static bool IsWide(char c) => c is
        >= '\u2E80' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFE30' and <= '\uFE4F' or >= '\uFF00' and <= '\uFFEF'
        or >= '\uD840' and <= '\uD87F';
}
