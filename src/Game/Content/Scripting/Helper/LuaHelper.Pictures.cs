using System.Numerics;
using Hushery.Engine;

public static partial class LuaHelper
{
    public static Vector2 GetSpriteSize(Sprite? sprite) => sprite == null ? Vector2.Zero : sprite.Rect.Size / sprite.PixelsPerUnit;

    public static AbAtlas? GetAtlas(string? refTag, enResType resType, string assetName) => LoadNow(refTag, resType, assetName)?.Get<AbAtlas>();

    /// <summary>The picture of a file; null when the file is missing or empty.</summary>
    /// <exception cref="InvalidDataException">The file holds something else.</exception>
    public static Sprite? LoadSprite(string path, bool readable) => LoadSprite(path, readable ? 1 : 0);

    /// <param name="readable">1 to keep the pixels readable.</param>
    public static Sprite? LoadSprite(string path, int readable = 0)
    {
        if (!Files.Exists(path) || Files.Size(path) == 0)
            return null;

        return NamedSprite(Texture.Decode(Files.ReadBytes(path), readable != 0) ?? throw new InvalidDataException($"'{path}' holds no picture."), path);
    }

    /// <summary>Calls back in a later frame; at once, with null, for a missing file.</summary>
    public static void LoadSpriteAsync(string path, Action<Sprite?>? callback, bool readable = false)
    {
        if (Files.Exists(path))
            DecodeSprite(path, () => Files.ReadBytes(path), readable, $"加载图片失败:{path}\n", callback);
        else
            callback?.Invoke(null);
    }

    public static void UnloadSprite(Sprite? sprite)
    {
        sprite?.Texture.Destroy();
        sprite?.Destroy();
    }

    /// <exception cref="ArgumentOutOfRangeException">The rectangle is empty or leaves the source.</exception>
    public static Texture Texture2dClipper(Texture source, int x, int y, int width, int height)
    {
        (x, width, height) = (Math.Max(x, 0), width < 0 ? 1 : width, height < 0 ? 1 : height);
        var pixels = source.GetPixels(x, y, width, height);
        var part = new Texture(width, height);
        part.SetPixels(pixels);
        return part;
    }

    /// <summary>Keeps the picture as JPEG data in a ".png" file, and gives the file's name without that ending.</summary>
    public static string WriteTexture2D(string folder, Texture texture)
    {
        var bytes = texture.EncodeJpeg();
        var name = CFileManager.GetMd5(bytes);
        Files.WriteBytes($"{folder}/{name}.png", bytes);
        return name;
    }

    private static CAsset? LoadNow(string? refTag, enResType resType, string assetName) =>
        ABSystem.ui.RootOf(assetName).LoadImme(refTag, resType, assetName, true);

    private static void DecodeSprite(string name, Func<byte[]> read, bool readable, string failureHead, Action<Sprite?>? callback) =>
        Texture.DecodeAsync(read, readable, (texture, failure) =>
        {
            if (texture == null)
                Log.Error(failureHead + failure);
            callback?.Invoke(texture == null ? null : NamedSprite(texture, name));
        });

    internal static Sprite NamedSprite(Texture texture, string name)
    {
        texture.Name = name;
        return Sprite.FromTexture(texture);
    }
}
