using System.Numerics;

namespace Hushery.Engine;

/// <summary>Cuts everything below its object to its rectangle, for the eye and for pointers.</summary>
[RequiresRect]
public class RectMask : Component, IClip, IHitFilter
{
    public Rect ClipArea => ((RectTransform)Transform).Rect;

    Sprite? IClip.Shape => null;
    bool IClip.ShowsGraphic => true;

    public bool AcceptsHit(Vector2 screen, Camera? camera) => RectConvert.Contains((RectTransform)Transform, screen, camera);

    protected override void OnEnable() => Drawing.MarkChanged();
    protected override void OnDisable() => Drawing.MarkChanged();
}
