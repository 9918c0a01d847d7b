/*
 * Gives scene components one-call tweens of a single property, such as position, size, colour or
 * volume. Each method hands Tweens.To a getter and a setter that work on the live component, and
 * To puts the tween on the list that Tweens.Run moves on. SetTarget ties it to the component, so
 * that Tweens.Kill with that component ends it. Starting one doesn't end an earlier tween of the
 * same property.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Tweens for what moves most. Each has the moved component as its target.</summary>
public static class TweenShortcuts
{
    public static Tween TweenAnchoredPosition(this RectTransform rect, Vector2 end, float seconds) =>
        Tweens.To(() => rect.AnchoredPosition, v => rect.AnchoredPosition = v, end, seconds).SetTarget(rect);

    public static Tween TweenSize(this RectTransform rect, Vector2 end, float seconds) =>
        Tweens.To(() => rect.SizeDelta, v => rect.SizeDelta = v, end, seconds).SetTarget(rect);

    public static Tween TweenLocalPosition(this Transform transform, Vector3 end, float seconds) =>
        Tweens.To(() => transform.LocalPosition, v => transform.LocalPosition = v, end, seconds).SetTarget(transform);

    public static Tween TweenScale(this Transform transform, Vector3 end, float seconds) =>
        Tweens.To(() => transform.LocalScale, v => transform.LocalScale = v, end, seconds).SetTarget(transform);

    public static Tween TweenColor(this Graphic graphic, Color end, float seconds) =>
        Tweens.To(() => graphic.Color, v => graphic.Color = v, end, seconds).SetTarget(graphic);

    /// <summary>
    /// Takes the colour anew at each step and replaces only its alpha, so a tint set meanwhile
    /// survives.
    /// </summary>
    public static Tween TweenAlpha(this Graphic graphic, float end, float seconds) =>
        Tweens.To(() => graphic.Color.A, v => graphic.Color = graphic.Color.WithAlpha(v), end, seconds).SetTarget(graphic);

    public static Tween TweenAlpha(this Group group, float end, float seconds) =>
        Tweens.To(() => group.Alpha, v => group.Alpha = v, end, seconds).SetTarget(group);

    /// <summary>
    /// Visible only while the image's Kind is Filled.
    /// </summary>
    public static Tween TweenFill(this Image image, float end, float seconds) =>
        Tweens.To(() => image.FillAmount, v => image.FillAmount = v, end, seconds).SetTarget(image);

    public static Tween TweenVolume(this SoundSource source, float end, float seconds) =>
        Tweens.To(() => source.Volume, v => source.Volume = v, end, seconds).SetTarget(source);
}
