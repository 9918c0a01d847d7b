/*
 * Builds a sprite atlas from one picture and a list of rectangles in it, all of whose sprites
 * share that texture.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Reads the names and rectangles of a picture's parts.</summary>
internal static class AtlasFile
{
    public static SpriteAtlas Read(ResourceFile file) => XmlFile.Read(file, "Atlas", root =>
    {
        // Without the attribute it is the picture with the atlas's own path.
        var picture = file.Beside(root.Value("picture", file.Name));
        var texture = file.Resolve(picture, typeof(Texture)) as Texture ?? throw new FormatException($"there is no picture '{picture}'");
        var sprites = new List<Sprite>();
        foreach (var element in root.Elements("Sprite"))
            sprites.Add(XmlFile.At(file, element, part =>
            {
                var rect = (Rect)ValueText.Read(typeof(Rect), part.Required("rect"));
                // Given as a share of the rectangle, but handed to the sprite in the rectangle's
                // units: (0.5, 0.5) of 40 by 60 becomes (20, 30).
                var pivot = part.Value("pivot", new Vector2(0.5f));
                return new Sprite(texture, rect, pivot * rect.Size, part.Value("pixelsPerUnit", 100f), part.Value("border", Vector4.Zero))
                {
                    Name = part.Required("name"),
                };
            }));
        return new SpriteAtlas(sprites);
    });
}
