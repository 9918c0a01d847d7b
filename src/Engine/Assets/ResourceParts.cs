/*
 * Loads the whole that a reference names and picks the part by its exact name, or lists the parts
 * of a whole at hand.
 */
namespace Hushery.Engine;

/// <summary>"Picture#sprite" is a part of an atlas, "Panel#clip" one of an animator.</summary>
internal static class ResourceParts
{
    public static EngineObject? Find(string reference, Type type, TemplateResolver findWhole)
    {
        // The caller makes sure that there is a "#"; without one the slice below would fail.
        var mark = reference.LastIndexOf('#');
        var (path, name) = (reference[..mark], reference[(mark + 1)..]);
        // Also true for EngineObject, so a request for any type looks for a sprite, never a clip.
        if (type.IsAssignableFrom(typeof(Sprite)))
            return (findWhole(path, typeof(SpriteAtlas)) as SpriteAtlas)?.Get(name);
        if (type != typeof(AnimationClip))
            return null;
        return (findWhole(path, typeof(AnimatorController)) as AnimatorController)?.Clips.FirstOrDefault(clip => clip.Name == name);
    }

    public static IEnumerable<EngineObject> Of(EngineObject whole) => whole switch
    {
        SpriteAtlas atlas => atlas.Sprites,
        AnimatorController animator => animator.Clips,
        _ => [],
    };
}
