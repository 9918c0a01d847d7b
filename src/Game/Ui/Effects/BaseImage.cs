using Hushery.Engine;

/// <summary>The base of graphics that show a sprite in a shape of their own.</summary>
public abstract class BaseImage : Graphic
{
    private Sprite? m_Sprite;
    private Sprite? m_OverrideSprite;

    [Setting]
    public Sprite? sprite
    {
        get => m_Sprite;
        set
        {
            if (SetPropertyUtilityExt.SetClass(ref m_Sprite, value))
                SetAllDirty();
        }
    }

    /// <summary>Shown in place of the sprite while it is set. Answers what is shown.</summary>
    public Sprite? overrideSprite
    {
        get => m_OverrideSprite.Exists() ? m_OverrideSprite : m_Sprite;
        set
        {
            if (SetPropertyUtilityExt.SetClass(ref m_OverrideSprite, value))
                SetAllDirty();
        }
    }

    /// <summary>Pixels of the sprite for each unit of the canvas.</summary>
    public float pixelsPerUnit => (m_Sprite?.PixelsPerUnit ?? 100) / (Canvas?.PixelsPerUnit ?? 100);

    public override Texture MainTexture => overrideSprite?.Texture ?? Texture.White;

    public override float MinWidth => 0;
    public override float MinHeight => 0;
    public override float PreferredWidth => overrideSprite?.Rect.Width / pixelsPerUnit ?? 0;
    public override float PreferredHeight => overrideSprite?.Rect.Height / pixelsPerUnit ?? 0;
}
