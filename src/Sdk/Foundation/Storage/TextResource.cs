using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Texts that are built into the app.</summary>
internal static class TextResource
{
    /// <summary>None when there is no such resource.</summary>
    public static string? Load(string path) => Resources.Load<TextAsset>(path)?.Text;
}
