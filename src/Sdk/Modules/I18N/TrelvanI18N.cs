using System.Text.RegularExpressions;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Modules.I18N;

/// <summary>The SDK's texts in the language of the configured game.</summary>
public sealed partial class TrelvanI18N : AbstractBaseModule
{
    private readonly TrelvanI18NHelper i18NHelper = new();

    public TrelvanI18N(TrelvanConfiguration? configuration, TrelvanContent? content) : base(configuration, content)
    {
    }

    public string GetString(string key)
    {
        var text = i18NHelper.GetString(configuration.GameId, key);
        return configuration.Family == Family.Brightmere ? ReplaceTrelvan(text) : text;
    }

    public string CurrentLanguage() => i18NHelper.CurrentLanguage(configuration.GameId);

    public override void Destroy() => i18NHelper.ClearCache();

    /// <summary>Takes the maker's brand words out, each with one space beside it. The last one goes first.</summary>
    public static string ReplaceTrelvan(string input)
    {
        while (BrandWord().Match(input) is { Success: true } match)
        {
            var head = match.Groups[1].Value;
            var tail = match.Groups[3].Value;
            if (tail.StartsWith(' ')) tail = tail[1..];
            else if (head.Length > 0) head = head[..^1];
            input = head + tail;
        }
        return input;
    }

    [GeneratedRegex(@"^(.*)\b(Trelvan|TrelvanID|TrelvanAccount)\b(.*)$", RegexOptions.IgnoreCase | RegexOptions.Singleline | RegexOptions.CultureInvariant)]
    private static partial Regex BrandWord();
}
