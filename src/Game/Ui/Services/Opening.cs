using System.Numerics;
using Hushery.Engine;

/// <summary>How dialogs come up.</summary>
internal static class Opening
{
    private const float Seconds = 0.25f;

    /// <summary>Unfolds a panel downwards and upwards, from the beginning even when it is in the middle of it.</summary>
    public static void ScaleIn(this RectTransform panel)
    {
        Tweens.Kill(panel);
        panel.LocalScale = new Vector3(1, 0, 1);
        panel.TweenScale(Vector3.One, Seconds).SetEase(Ease.OutBack);
    }
}
