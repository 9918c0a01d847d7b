using System.Numerics;

namespace Hushery.Engine;

/// <summary>Cuts everything below its object to the shape of the image beside it.</summary>
[RequiresRect]
public class ShapeMask : Component, IClip, IHitFilter
{
    private bool showsGraphic = true;

    /// <summary>Whether the image itself is drawn too.</summary>
    [Setting]
    public bool ShowsGraphic
    {
        get => showsGraphic;
        set => Drawing.Change(ref showsGraphic, value);
    }

    public Rect ClipArea => ((RectTransform)Transform).Rect;
    public Sprite? Shape => SceneObject.Get<Image>()?.OverrideSprite;

    public bool AcceptsHit(Vector2 screen, Camera? camera) => RectConvert.Contains((RectTransform)Transform, screen, camera);

    protected override void OnEnable() => Drawing.MarkChanged();
    protected override void OnDisable() => Drawing.MarkChanged();
}
