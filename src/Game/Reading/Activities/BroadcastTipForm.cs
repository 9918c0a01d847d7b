using System.Text.RegularExpressions;
using Hushery.Engine;
using UGUI;

/// <summary>A banner across the top of the screen. It scrolls each waiting broadcast once, then closes itself.</summary>
[ScriptVisible]
public partial class BroadcastTipForm : BaseUIForm
{
    private const float TopBarHeight = 103, SafeAreaHeight = 60, StartX = 400, CharacterWidth = 15.7f;
    private const float UsualSeconds = 7, SecondsPerFurtherCharacter = 0.13f;
    private const int UsualLength = 50;

    // Of text that must be in sight until the pill is whole.
    private const float FadeWidth = 48;

    [Setting(Required = true)] public RectTransform FrameTrans = null!;
    [Setting(Required = true)] public Label TxtContent = null!;
    [Setting(Required = true)] public Hushery.Engine.Group Pill = null!;

    private bool mBroadcastIsRun;

    [GeneratedRegex(@"</?\w+[^>]*>")]
    private static partial Regex Tags { get; }

    /// <summary>Changes nothing while a message scrolls.</summary>
    public void ShowUI()
    {
        if (mBroadcastIsRun)
            return;

        mBroadcastIsRun = true;
        ShowNext();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        mBroadcastIsRun = false;
        Tweens.Kill(TxtContent.RectTransform);
    }

    private void ShowNext()
    {
        var user = UserDataManager.Instance;
        while (user.GMBroadcastQueue.TryDequeue(out var message) || user.BroadcastQueue.TryDequeue(out message))
        {
            if (!string.IsNullOrEmpty(message))
            {
                Scroll(message);
                return;
            }
        }

        CUIManager.Instance.CloseForm(UIFormName.BroadcastTipForm);
        mBroadcastIsRun = false;
    }

    private void Scroll(string message)
    {
        TxtContent.Text = message;

        var length = Tags.Replace(message, "").Length;
        var seconds = UsualSeconds + Math.Max(0, length - UsualLength) * SecondsPerFurtherCharacter;
        var text = TxtContent.RectTransform;
        Tweens.Kill(text);
        Place(StartX);
        Tweens.To(() => text.AnchoredPosition.X, Place, -Screen.Width / 2f - CharacterWidth * length, seconds)
            .SetTarget(text).SetEase(Ease.Linear).OnComplete(ShowNext);
    }

    // The pill comes and goes with its text: empty, it would look like a field.
    private void Place(float x)
    {
        // A chapter may have opened or closed meanwhile.
        FrameTrans.AnchoredPosition = new(
            0, (MyBooksDisINSTANCE.Instance.GetIsPlaying() ? 0 : -TopBarHeight) - (ResolutionAdapter.androidisSafeArea ? SafeAreaHeight : 0));
        var text = TxtContent.RectTransform;
        text.AnchoredPosition = new(x, 0);
        var half = ((RectTransform)text.Parent!).Rect.Width / 2;
        Pill.Alpha = (Math.Min(x + TxtContent.PreferredWidth, half) - Math.Max(x, -half)) / FadeWidth;
    }
}
