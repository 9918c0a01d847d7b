using GameCore;
using Hushery.Engine;

/// <summary>Makes a template an atlas: pictures that are found by name.</summary>
[HotPatchable]
public class AbAtlas : Component
{
    /// <summary>Read once, at the first look-up. Of two pictures with one name the first counts.</summary>
    [Setting] public List<Sprite?> spriteSheet = [];

    private Dictionary<string, Sprite>? mSheetDict;

    public Sprite? this[string sheetName]
    {
        get
        {
            var sprite = GetSprite(sheetName);
            if (sprite == null)
                Log.Error($"The atlas '{Name}' has no picture '{sheetName}'.");
            return sprite;
        }
    }

    public Sprite? GetSprite(string sheetName) => (mSheetDict ??= ByName()).GetValueOrDefault(sheetName);

    /// <param name="applyMaterial">Has no effect.</param>
    public void SetSprite(Image image, string spriteName, bool applyMaterial = false, bool NativeSize = false)
    {
        image.Sprite = this[spriteName];
        if (NativeSize)
            image.SetNativeSize();
    }

    /// <param name="applyMaterial">Has no effect.</param>
    public void SetSprite(SpriteRenderer renderer, string sptName, bool applyMaterial = false) => renderer.Sprite = this[sptName];

    /// <summary>Where the picture of this name lies in its texture.</summary>
    public UVDetail? GetUV(string atlasName) => this[atlasName] is { } sprite ? UVDetail.Create(sprite) : null;

    /// <summary>For scripts to replace.</summary>
    public void Release() { }

    private Dictionary<string, Sprite> ByName()
    {
        var sprites = new Dictionary<string, Sprite>(spriteSheet.Count);
        foreach (var sprite in spriteSheet)
        {
            if (sprite.Exists())
                sprites.TryAdd(sprite.Name, sprite);
        }

        return sprites;
    }
}
