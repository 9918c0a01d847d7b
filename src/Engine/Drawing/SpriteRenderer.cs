/*
 * Draws a sprite as one quad with the sprite's own texture; without a sprite the mesh stays empty
 * and nothing is listed for drawing.
 */
namespace Hushery.Engine;

/// <summary>Shows a sprite in the world, in its own size.</summary>
public sealed class SpriteRenderer : Renderer
{
    private Sprite? sprite;
    private Color color = Color.White;

    [Setting]
    public Sprite? Sprite
    {
        get => sprite;
        set => Change(ref sprite, value);
    }

    [Setting]
    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    protected override Texture? MainTexture => sprite.Exists() ? sprite.Texture : base.MainTexture;

    protected override void FillMesh(MeshBuilder mesh)
    {
        // With 100 pixels per unit, a 100 x 50 sprite with its pivot at (50, 25) starts at (-0.5,
        // -0.25) and measures 1 x 0.5.
        if (sprite.Exists())
            mesh.AddRect(new Rect(-sprite.Pivot / sprite.PixelsPerUnit, sprite.Rect.Size / sprite.PixelsPerUnit), sprite.OuterUv, color);
    }
}
