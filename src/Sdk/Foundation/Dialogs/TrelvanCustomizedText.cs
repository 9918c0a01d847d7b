using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>The text widget of the SDK's panels.</summary>
public class TrelvanCustomizedText : Label
{
    private const string FontOfThai = "Fonts/NotoSansHans-Regular";

    /// <summary>The object's first component of this type.</summary>
    public static T? GetAttachedScript<T>(SceneObject? sceneObject) where T : class => sceneObject?.Get<T>();

    public static T? GetAttachedScript<T>(Transform? transform) where T : class => GetAttachedScript<T>(transform?.SceneObject);

    /// <summary>Shows a text, in another font where the system's own lacks the language.</summary>
    public void SetTextCustom(string currentLanguage, string text)
    {
        if (FontFor(currentLanguage) is { } font) Font = font;
        Text = text;
    }

    /// <summary>None where the system's own font will do.</summary>
    internal static Font? FontFor(string language) =>
        language == "th" && DeviceInfoHelper.IsIOSOSVersionAbove() ? Resources.Load<Font>(FontOfThai) : null;
}
