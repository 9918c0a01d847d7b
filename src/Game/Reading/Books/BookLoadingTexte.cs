/*
 * Fades through tips from a text resource, one a line, for as long as the label's component is
 * enabled. OnEnable loads the tips and starts a repeating call of Change, which OnDisable cancels
 * together with the running fade.
 */
using Hushery.Engine;

/// <summary>The line of the chapter's loading screen that shows one tip after another.</summary>
public class BookLoadingTexte : Component
{
    private const string TipsFile = "UI/Loading/Tips";
    private const float SecondsForATip = 4, FadeSeconds = 1;

    private Label MyText = null!;
    private string[] myArraylist = [];
    private int LastNumber = -1;

    protected override void OnEnable()
    {
        MyText = SceneObject.Get<Label>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no label for its tips.");
        MyText.Text = "";
        myArraylist = Resources.Load<TextAsset>(TipsFile)?.Text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) ?? [];
        // No tip follows itself, which takes two.
        if (myArraylist.Length < 2)
        {
            Log.Error($"'{TipsFile}' holds too few tips.");
            return;
        }
        Change();
        CallLater(Change, SecondsForATip, every: SecondsForATip);
    }

    protected override void OnDisable()
    {
        CancelCalls(Change);
        Tweens.Kill(MyText);
    }

    private void Change()
    {
        // The last pick outlives a disable, so a reopened screen doesn't start with the same tip.
        // The initial -1 matches no index. With a single tip this loop would never end on the
        // second call.
        var former = LastNumber;
        while (LastNumber == former)
            LastNumber = Rng.Next(0, myArraylist.Length);

        var tip = myArraylist[LastNumber];
        MyText.Color = Color.White;
        // Of each 4 seconds, one fades the old tip out and one fades the new one in.
        MyText.TweenAlpha(0, FadeSeconds).OnComplete(() =>
        {
            MyText.Text = tip;
            MyText.TweenAlpha(1, FadeSeconds);
        });
    }
}
