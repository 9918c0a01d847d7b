using System.Numerics;

namespace Hushery.Engine;

public enum ImageKind
{
    /// <summary>The sprite stretched over the rectangle.</summary>
    Simple,

    /// <summary>Borders keep their size, the middle is stretched.</summary>
    Sliced,

    /// <summary>A part of the sprite, as the fill amount says.</summary>
    Filled,

    /// <summary>Borders keep their size, the middle is repeated.</summary>
    Tiled,
}

/// <summary>Shows a sprite, or plain white without one.</summary>
public class Image : Graphic
{
    private Sprite? sprite, overrideSprite;
    private ImageKind kind;
    private FillMethod fillMethod = FillMethod.Circle;
    private FillOrigin fillOrigin;
    private float fillAmount = 1;
    private bool clockwise = true;

    [Setting]
    public Sprite? Sprite
    {
        get => sprite;
        set => Change(ref sprite, value);
    }

    /// <summary>Shown in place of the sprite while it is set. Answers what is shown.</summary>
    public Sprite? OverrideSprite
    {
        get => overrideSprite.Exists() ? overrideSprite : sprite.Exists() ? sprite : null;
        set => Change(ref overrideSprite, value);
    }

    [Setting]
    public ImageKind Kind
    {
        get => kind;
        set
        {
            if (value == kind)
                return;
            kind = value;
            SetVerticesDirty();
            SetLayoutDirty();
        }
    }

    /// <summary>The part that is shown, 0 to 1.</summary>
    [Setting]
    public float FillAmount
    {
        get => fillAmount;
        set => ChangeFill(ref fillAmount, Math.Clamp(value, 0, 1));
    }

    [Setting]
    public FillMethod FillMethod
    {
        get => fillMethod;
        set => ChangeFill(ref fillMethod, value);
    }

    /// <summary>The side or corner where filling begins.</summary>
    [Setting]
    public FillOrigin FillOrigin
    {
        get => fillOrigin;
        set => ChangeFill(ref fillOrigin, value);
    }

    [Setting]
    public bool Clockwise
    {
        get => clockwise;
        set => ChangeFill(ref clockwise, value);
    }

    /// <summary>Pixels of the sprite for each unit of the canvas.</summary>
    public float PixelsPerUnit => (OverrideSprite?.PixelsPerUnit ?? 100) / (Canvas?.PixelsPerUnit ?? 100);

    public override Texture? MainTexture => OverrideSprite?.Texture ?? base.MainTexture;

    public override float MinWidth => 0;
    public override float MinHeight => 0;
    public override float PreferredWidth => NativeSize.X;
    public override float PreferredHeight => NativeSize.Y;

    // What keeps its borders can be as small as they are.
    private Vector2 NativeSize => OverrideSprite switch
    {
        null => Vector2.Zero,
        { } shown when kind is ImageKind.Sliced or ImageKind.Tiled =>
            new Vector2(shown.Border.X + shown.Border.Z, shown.Border.Y + shown.Border.W) / PixelsPerUnit,
        { } shown => shown.Rect.Size / PixelsPerUnit,
    };

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (OverrideSprite is not { } shown)
            return;
        var size = shown.Rect.Size / PixelsPerUnit;
        RectTransform.SetSize(0, size.X);
        RectTransform.SetSize(1, size.Y);
    }

    protected override void FillMesh(MeshBuilder builder)
    {
        var area = RectTransform.Rect;
        if (OverrideSprite is not { } shown)
        {
            if (kind == ImageKind.Filled)
                PartialMesh.Fill(builder, area, new(0, 0, 1, 1), this);
            else
                base.FillMesh(builder);
            return;
        }
        switch (kind)
        {
            case ImageKind.Sliced or ImageKind.Tiled:
                BorderedMesh.Fill(builder, area, shown, PixelsPerUnit, kind == ImageKind.Tiled, Color);
                break;
            case ImageKind.Filled:
                PartialMesh.Fill(builder, area, shown.OuterUv, this);
                break;
            default:
                builder.AddRect(area, shown.OuterUv, Color);
                break;
        }
    }

    private void Change(ref Sprite? current, Sprite? value)
    {
        if (value == current)
            return;
        var (texture, size) = (MainTexture, NativeSize);
        current = value;
        SetVerticesDirty();
        if (MainTexture != texture)
            SetMaterialDirty();
        if (NativeSize != size)
            SetLayoutDirty();
    }

    private void ChangeFill<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        if (kind == ImageKind.Filled)
            SetVerticesDirty();
    }
}
