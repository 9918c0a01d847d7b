using GameCore.UGUI;
using Hushery.Engine;

/// <summary>A cell of the shop's lists. It slides in from the right when its turn comes.</summary>
public abstract class ShopCell : Component
{
    private const float StartX = 800, SecondsPerIndex = 0.1f, SlideSeconds = 0.5f;

    // More than a screen holds. Whoever scrolls down to the fiftieth would else find nothing there for five seconds.
    private const int LastIndexThatWaits = 8;

    /// <summary>What slides. The list places the cell itself, so this is a child.</summary>
    [Setting(Required = true)] public RectTransform rectTransform = null!;
    [Setting(Required = true)] public Image ShowImage = null!;

    /// <summary>Late replies ask this: the object lives on to the end of the frame.</summary>
    protected bool IsDisposed { get; private set; }

    public void Disposal()
    {
        Release();
        ShowImage.Sprite = null;
        SceneObject.ActiveSelf = false;
        SceneObject.Destroy();
    }

    /// <summary>Takes back handlers, listeners and timers.</summary>
    protected virtual void Release()
    {
        IsDisposed = true;
        Tweens.Kill(rectTransform);
    }

    protected override void OnDestroy() => Release();

    protected void SlideIn(int index)
    {
        Tweens.Kill(rectTransform);
        var y = rectTransform.AnchoredPosition.Y;
        rectTransform.AnchoredPosition = new(StartX, y);
        rectTransform.TweenAnchoredPosition(new(0, y), SlideSeconds).SetDelay(Math.Min(index, LastIndexThatWaits) * SecondsPerIndex).SetEase(Ease.OutCubic);
    }

    protected static void OnTap(UITweenButton button, Action tapped)
    {
        button.buttonSounds = Storefront.ClickTone;
        button.Clicked.Remove(tapped);
        button.Clicked.Add(tapped);
    }
}
