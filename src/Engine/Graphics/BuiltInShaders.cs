/*
 * Keeps a fixed table of shaders and looks them up by their full name.
 */
namespace Hushery.Engine;

/// <summary>The shaders that come with the client.</summary>
internal static class BuiltInShaders
{
    public static readonly Shader Default = new("UI/Default", "default");

    /// <summary>
    /// Static fields are set from top to bottom, so Default must stay above, else a null would
    /// enter the table and s.Name would throw. ToDictionary also throws when two names are equal.
    /// </summary>
    private static readonly Dictionary<string, Shader> All = new Shader[]
    {
        Default,
        new("Sprites/Default", "default"),
        new("UI/Default_Grey", "grey"),
        new("Unlit/UIGrayScale", "grey"),
        new("Ostrel Shaders/UI/TextShader", "text") { DrawsOutline = true },
        new("UI/Glitch", "glitch"),
        new("Game/UI/Effect/Wave", "wave"),
        new("Custom/UISimpleBlurEffect", "blur"),
        new("Custom/GaussianBlur", "gaussian"),
        new("Framework/UGUI/Obj3D2UI", "object3d"),
        new("Skeleton/Default", "default"),
    }.ToDictionary(s => s.Name);

    /// <summary>
    /// Upper and lower case matter; an unknown name gives null.
    /// </summary>
    public static Shader? Find(string name) => All.GetValueOrDefault(name);
}
