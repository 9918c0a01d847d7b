namespace Hushery.Engine;

/// <summary>Shows any texture, or a part of it, stretched over its rectangle.</summary>
public class RawImage : Graphic
{
    private Texture? texture;
    private Rect uvRect = new(0, 0, 1, 1);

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
            SetLayoutDirty();
        }
    }

    /// <summary>The part of the texture shown; beyond 0 to 1 it repeats.</summary>
    [Setting]
    public Rect UvRect
    {
        get => uvRect;
        set
        {
            if (value == uvRect)
                return;
            uvRect = value;
            SetVerticesDirty();
        }
    }

    public override Texture? MainTexture => texture.Exists() ? texture : base.MainTexture;

    protected override void FillMesh(MeshBuilder builder) => builder.AddRect(RectTransform.Rect, uvRect, Color);
}
