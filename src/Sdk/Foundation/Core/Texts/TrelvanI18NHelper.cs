using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Core;

/// <summary>The SDK's own texts. Two digits of the game id name the language.</summary>
public sealed class TrelvanI18NHelper
{
    private static readonly Dictionary<string, string> gameIDToLanguageCodeMap = new()
    {
        ["01"] = "en",
        ["02"] = "zh-Hant",
        ["05"] = "de",
        ["06"] = "fr",
        ["07"] = "ru",
        ["08"] = "ja",
        ["09"] = "es",
        ["10"] = "th",
        ["11"] = "id",
        ["12"] = "it",
        ["13"] = "kr",
        ["14"] = "my",
        ["15"] = "vi",
        ["16"] = "tr",
        ["18"] = "ar",
        ["19"] = "zh-Hans",
        ["22"] = "cz",
        ["24"] = "uk",
        ["25"] = "ro",
        ["26"] = "pl",
        ["27"] = "nl",
    };

    private readonly Dictionary<string, JObject> languageCodeToLocalStringMap = [];

    public string GetLanguage(string code) => gameIDToLanguageCodeMap.GetValueOrDefault(code, "en");

    public string CurrentLanguage(string gameId) => GetLanguage(CodeOf(gameId));

    /// <summary>The text of a key; "" when the table or the key is missing.</summary>
    public string GetString(string gameId, string key)
    {
        try
        {
            if ((string?)GetLocalStringsByGameId(gameId)[key] is { } text) return text;
            Log.Error($"There is no text '{key}' for game {gameId}.");
        }
        catch (Exception e)
        {
            Log.Exception(e, $"There are no texts for game {gameId}");
        }
        return "";
    }

    public void ClearCache() => languageCodeToLocalStringMap.Clear();

    /// <summary>The resource with the texts of a language code: the one for the device's country where there is one.</summary>
    public string GetFileName(string code)
    {
        var language = "TrelvanSDK/i18n/" + GetLanguage(code);
        var regional = $"{language}-{LocaleHelper.GetCountry()}/strings";
        return Resources.Has<TextAsset>(regional) ? regional : language + "/strings";
    }

    /// <exception cref="FileNotFoundException">There are no texts in that language.</exception>
    public JObject GetLocalStringsByGameId(string gameId)
    {
        var code = CodeOf(gameId);
        if (languageCodeToLocalStringMap.TryGetValue(code, out var texts)) return texts;
        var file = GetFileName(code);
        return languageCodeToLocalStringMap[code] = Json.ParseObject(TextResource.Load(file) ?? throw new FileNotFoundException(file + " Not Found."));
    }

    // Before the SDK is configured there is no game id.
    private static string CodeOf(string gameId) => gameId.Length < 6 ? "" : gameId.Substring(4, 2);
}
