/*
 * Plays the form's opening as a set of delayed tweens. UiTween schedules them in one go and
 * returns at once, so all outer delays count from the same moment. The two Move helpers animate
 * height alone, one for local and one for anchored positions.
 */
using Hushery.Engine;

public partial class LaunchLoadingForm
{
    /// <summary>The logo first; after 4.5 seconds the rest comes up.</summary>
    private void UiTween()
    {
        if (LogoSkeleton.Data != null)
        {
            LogoSkeleton.Skin = "default";
            LogoSkeleton.Play("animation3");
        }

        if (LoadingSkeleton.Data != null)
        {
            LoadingSkeleton.Skin = "default";
            LoadingSkeleton.Play("animation4", true);
        }

        // Waits 3 s and moves for 1 s, then the image takes 0.5 s: together the 4.5 s that the
        // other delays wait for. Change them together.
        MoveLocal(LogoSkeleton.Transform, 330, 1).SetDelay(3).OnComplete(() =>
        {
            LogoImage.TweenColor(Color.White, 0.5f);
            MoveLocal(LogoImage.Transform, -120, 0.5f);
        });

        LoadingSkeleton.TweenColor(Color.White, 0.6f).SetDelay(4.5f).SetEase(Ease.Flash);
        // Until then its button takes no taps, either.
        RootCanvasGroup.BlocksHits = false;
        RootCanvasGroup.TweenAlpha(1, 0.6f).SetDelay(4.5f).SetEase(Ease.Flash).OnStarted(() => RootCanvasGroup.BlocksHits = true);
        var miniBar = (RectTransform)MiniBarGroup.Transform;
        // The goal is fixed now, not when the delay ends: from a height of 80 the bar goes to 30.
        MoveBar(miniBar.AnchoredPosition.Y - 50, 1).SetDelay(4.5f);
    }

    /// <summary>
    /// Reads the position anew at each step and replaces only Y, so X and Z may change meanwhile.
    /// </summary>
    private static Tween MoveLocal(Transform part, float height, float seconds) =>
        Tweens.To(() => part.LocalPosition.Y, y => part.LocalPosition = part.LocalPosition with { Y = y }, height, seconds).SetTarget(part);

    private Tween MoveBar(float height, float seconds)
    {
        var bar = (RectTransform)progressBar.Transform;
        return Tweens.To(() => bar.AnchoredPosition.Y, y => bar.AnchoredPosition = bar.AnchoredPosition with { Y = y }, height, seconds)
            .SetEase(Ease.InOutBack).SetTarget(bar);
    }
}
