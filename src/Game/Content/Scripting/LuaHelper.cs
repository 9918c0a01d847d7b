using Hushery.Engine;

/// <summary>Services for the script layer.</summary>
[HotPatchable]
public static class LuaHelper
{
    /// <summary>New content has to be loaded before the game goes on.</summary>
    public static bool isHotUpdate;

    static LuaHelper() => ProcessState.Register(() => isHotUpdate = false);

    /// <summary>The picture of a file; null when the file is missing or empty.</summary>
    public static Sprite? LoadSprite(string path, int type)
    {
        if (!Files.Exists(path) || Files.Size(path) == 0)
            return null;

        return Sprite.Decode(Files.ReadBytes(path)) ?? throw new InvalidDataException($"'{path}' holds no picture.");
    }
}
