using System.Numerics;
using Hushery.Engine;
using UI;

// A tapped picture grows from its bubble to the whole view.
public partial class BubbleForm
{
    private const float ZoomSeconds = 0.25f;

    /// <summary>The layer that carries the zoomed picture. A tap closes it.</summary>
    [Setting(Required = true)] public Button btnShowImage = null!;

    [Setting(Required = true)] public Image picture = null!;

    private void Zoom(UIBubbleItem bubble)
    {
        if (isTween)
            return;

        NoteTap(bubble.data);
        if (uiform == null || bubble.curBox is not UIBubbleBox_Image { imgPicture: { Sprite: not null } small } box)
            return;

        var form = uiform.Transform;
        var layer = (RectTransform)btnShowImage.Transform;
        var (view, size) = (uiform.GetViewSize(), small.RectTransform.Size);
        // Last in the form, it covers the header and the footer too.
        layer.SetParent(form, keepWorld: false);
        layer.MoveToLast();

        picture.Sprite = small.Sprite;
        layer.SizeDelta = picture.RectTransform.SizeDelta = size;
        layer.AnchoredPosition = form.ToLocal(small.Transform.Position).AsVector2() + size * (new Vector2(0.5f) - box.transform.Pivot);
        layer.SceneObject.SetActiveEx(true);

        layer.TweenAnchoredPosition(Vector2.Zero, ZoomSeconds).SetEase(Ease.Flash).OnComplete(() => isTween = false);
        layer.TweenSize(view, ZoomSeconds).SetEase(Ease.Flash);
        picture.RectTransform.TweenSize(new(view.X, view.X * size.Y / size.X), ZoomSeconds).SetEase(Ease.Flash);
    }

    private void HideZoom()
    {
        if (isTween)
            return;

        // Who closes it right where he has opened it taps on.
        NotePlace();
        btnShowImage.SceneObject.SetActiveEx(false);
    }
}
