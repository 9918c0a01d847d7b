/*
 * Keeps sprites in the given order and finds them by exact name, the first one where names repeat.
 */
namespace Hushery.Engine;

/// <summary>The named parts of one picture.</summary>
public sealed class SpriteAtlas(IReadOnlyList<Sprite> sprites) : EngineObject
{
    public IReadOnlyList<Sprite> Sprites { get; } = sprites;

    public Sprite? Get(string name)
    {
        foreach (var sprite in Sprites)
            if (sprite.Name == name)
                return sprite;
        return null;
    }
}
