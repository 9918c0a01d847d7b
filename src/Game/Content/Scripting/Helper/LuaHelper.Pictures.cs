using Hushery.Engine;

public static partial class LuaHelper
{
    /// <summary>The picture of a file; null when the file is missing or empty.</summary>
    /// <exception cref="InvalidDataException">The file holds something else.</exception>
    public static Sprite? LoadSprite(string path, bool readable = false)
    {
        if (!Files.Exists(path) || Files.Size(path) == 0)
            return null;

        var texture = Texture.Decode(Files.ReadBytes(path), readable) ?? throw new InvalidDataException($"'{path}' holds no picture.");
        texture.Name = path;
        return Sprite.FromTexture(texture);
    }

    public static void UnloadSprite(Sprite? sprite)
    {
        sprite?.Texture.Destroy();
        sprite?.Destroy();
    }
}
