using System.Numerics;
using Hushery.Engine;

/// <summary>A tip that slides in from the top. It leaves after a while, or when it is tapped.</summary>
[ScriptVisible]
public class UITipsImage : Component
{
    private const float SlideSeconds = 0.5f, StaySeconds = 5;

    private static readonly Vector2 Above = new(0, 900), Shown = new(0, 525), Aside = new(800, 347);

    /// <summary>What slides in and out.</summary>
    [Setting(Required = true)] public Image TipsGo = null!;

    /// <summary>Takes the tap that closes the tip.</summary>
    [Setting(Required = true)] public Image UImask = null!;

    [Setting(Required = true)] public Label TipsText = null!;

    /// <summary>The card, whose height follows the text.</summary>
    [Setting(Required = true)] public Group tipsT = null!;

    /// <summary>What leaves to the right on a tap.</summary>
    [Setting(Required = true)] public RectTransform Peson = null!;

    [Setting] private RectTransform? TipsTextTect { get; set; }

    private Vector2? pesonHome;
    private bool nofirst, cantouch;

    /// <summary>Starts from the top, whatever an earlier tip is doing. No text hides the panel.</summary>
    public void ShowTips(string? vTips)
    {
        if (string.IsNullOrEmpty(vTips))
        {
            HideTips();
            return;
        }

        Stop();
        Peson.AnchoredPosition = pesonHome ??= Peson.AnchoredPosition;
        TipsText.Text = StringUtils.ReplaceChar(vTips);
        TipsGo.RectTransform.AnchoredPosition = Above;
        TipsGo.SceneObject.SetActiveEx(true);
        changeHight();
        Slide(Shown).OnComplete(() =>
        {
            cantouch = true;
            if (TipsTextTect != null)
                TipsGo.RectTransform.SizeDelta = new(549, TipsTextTect.Size.Y + 65);
            CallLater(HideTips, StaySeconds);
        });
    }

    /// <summary>Does nothing until the tip has slid in.</summary>
    public void Close(PointerEvent? data)
    {
        if (!cantouch)
            return;

        Stop();
        Peson.TweenAnchoredPosition(Aside, SlideSeconds).SetId(this).OnComplete(Hide);
    }

    private void HideTips()
    {
        if (!TipsGo.Exists())
            return;

        Stop();
        Slide(Above).OnComplete(Hide);
    }

    private void changeHight()
    {
        if (!nofirst)
            UIEventListener.AddOnClickListener(UImask.SceneObject, Close);
        nofirst = true;

        LayoutQueue.RebuildNow(TipsText.RectTransform);
        var text = TipsText.RectTransform.Size.Y;
        ((RectTransform)tipsT.Transform).SizeDelta = new(628, text > 80 ? text + 105 : 148);
    }

    private Tween Slide(Vector2 to) => TipsGo.RectTransform.TweenAnchoredPosition(to, SlideSeconds).SetEase(Ease.Flash).SetId(this);

    private void Stop()
    {
        cantouch = false;
        CancelCalls(HideTips);
        Tweens.Kill(this);
    }

    private void Hide() => TipsGo.SceneObject.SetActiveEx(false);
}
