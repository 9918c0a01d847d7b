/*
 * Shows the picture that the record's selection_1 names, or a placeholder when there is none. The
 * bubble calls RefreshUI before it reads the size, since the size follows from the sprite set
 * there.
 */
using System.Numerics;
using GameCore.UGUI;
using Hushery.Engine;

namespace UI;

/// <summary>A small view of a story's picture.</summary>
[HotPatchable]
public class UIBubbleBox_Image : UIBubbleBox
{
    private const float Widest = 330;

    public UITweenButton btnImage;
    public Image imgPicture;

    private readonly SceneObject? placeholder;

    public UIBubbleBox_Image(UIBubbleItem item, SceneObject root) : base(item, root)
    {
        btnImage = WireButton();
        imgPicture = Part<Image>("picture");
        placeholder = transform.FindChild("placeholder")?.SceneObject;
    }

    public override Vector2 size => imgPicture.Sprite == null ? new(750, 250) : imgPicture.RectTransform.Size;

    public override void RefreshUI()
    {
        var picture = item.data?.bookCfg is { } record
            ? BookReadingWrapper.Instance.GetUITexture("UI/PhoneCallImage/icon" + record.selection_1, true)
            : null;
        imgPicture.Sprite = picture;
        imgPicture.Enabled = picture != null;
        placeholder.SetActiveEx(picture == null);
        // Wider pictures shrink in proportion and narrower ones keep their own size: 660 by 400
        // becomes 330 by 200, while 200 by 300 stays.
        if (picture?.Rect.Size is { } own)
            imgPicture.RectTransform.SizeDelta = own.X > Widest ? new(Widest, own.Y * Widest / own.X) : own;
    }
}
