/*
 * Draws a settable texture, falling back to the base class's while none exists; only a different
 * value marks the material dirty.
 */
namespace Hushery.Engine;

/// <summary>Shows any texture, stretched over its rectangle.</summary>
public class RawImage : Graphic
{
    private Texture? texture;

    [Setting]
    public Texture? Texture
    {
        get => texture;
        set
        {
            if (value == texture)
                return;
            texture = value;
            SetMaterialDirty();
        }
    }

    public override Texture? MainTexture => texture.Exists() ? texture : base.MainTexture;
}
