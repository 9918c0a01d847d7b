/*
 * Stores the language as the name of its enum member and keeps no copy in memory, so each read
 * parses the stored text again. Writes go through SaveSerializeLanguage, which turns a language
 * outside the four into English. GetCurrentLanguage first writes back what it finds, or a default,
 * and then reads that.
 */
using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>Keeps the player's language, one of four.</summary>
public class Localized
{
    private const string LocalizedKey = "CorvaneLanguage";

    public static Localized Instance { get; } = new();

    public void Init() => CheckLanguage();

    /// <summary>Makes sure that a valid language is stored: at first the device's.</summary>
    public void CheckLanguage() => SaveSerializeLanguage(TryRead(out var stored) ? stored.Value : Device.Language);

    public void SetCurrentLanguage(SystemLanguage language) => SaveSerializeLanguage(language);

    public SystemLanguage GetCurrentLanguage()
    {
        CheckLanguage();
        return GetDeserializationLanguage();
    }

    /// <summary>
    /// Tests only that the key exists, not that its text can be read.
    /// </summary>
    public bool HasCurrentLanguage() => KeyValueStore.Has(LocalizedKey);

    public void SaveSerializeLanguage(SystemLanguage language) => KeyValueStore.SetText(LocalizedKey, language switch
    {
        SystemLanguage.Indonesian or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional => language.ToString(),
        _ => nameof(SystemLanguage.English),
    });

    public SystemLanguage GetDeserializationLanguage() => TryRead(out var stored) ? stored.Value : SystemLanguage.English;

    private static bool TryRead([NotNullWhen(true)] out SystemLanguage? stored)
    {
        // Text that does not parse gives null; CheckLanguage then falls back to the device's
        // language, GetDeserializationLanguage to English.
        stored = Enum.TryParse(KeyValueStore.GetText(LocalizedKey), out SystemLanguage language) ? language : null;
        return stored != null;
    }
}
