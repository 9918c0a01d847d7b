/*
 * Runs the form from opening to closing. OnOpen pauses the automatic play, connects the taps and
 * hides the bar's parts. SetData then names the line, asks for its first page and slides the bar
 * in, so it has to come after OnOpen, which would stop those tweens. Leave takes the bar out and,
 * if the opening had finished, closes the form. OnClose empties the screen and drops the line.
 */
using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>Floats a line's live comments over the story, with a bar to choose how they move and to write one.</summary>
[ScriptVisible]
public partial class DanmakuForm : BaseUIForm
{
    private const float BarBeforeOpening = -800, BarAfterClosing = -680, FadeSeconds = 0.3f;

    [Setting(Required = true)] public SceneObject ItemsPool = null!;
    [Setting(Required = true)] public SceneObject ItemFather = null!;
    [Setting(Required = true)] public SceneObject ItemChild = null!;
    [Setting(Required = true)] public RectTransform SelectGroup = null!;
    [Setting(Required = true)] public Group ShowTypeFader = null!;
    [Setting(Required = true)] public InputField InputTxt = null!;
    [Setting(Required = true)] public SceneObject SendBtn = null!;
    [Setting(Required = true)] public Image EnterIcon = null!;
    [Setting(Required = true)] public SceneObject ReturnBtn = null!;
    [Setting(Required = true)] public Image Type1Btn = null!;
    [Setting(Required = true)] public Image Type2Btn = null!;
    [Setting(Required = true)] public Image Type3Btn = null!;

    /// <summary>Dims the story, and comes and goes with the bar.</summary>
    [Setting(Required = true)] public Group Shade = null!;

    /// <summary>Shown while the line is known to have no comments.</summary>
    [Setting(Required = true)] public SceneObject EmptyNote = null!;

    private readonly Taps taps = new();
    private int cur_bookid, cur_dialogid;
    /// <summary>
    /// InClose is set once the bar starts to leave, and stops the clock for new comments.
    /// mCanCloseForm is set when the opening has played to its end, or when a bar dismissed early
    /// is out.
    /// </summary>
    private bool InClose, mCanCloseForm;

    public void Init(int vType) { }

    public void SetData(int bookid, int dialogid)
    {
        ShowLine(bookid, dialogid);
        // Cleared before the request, because the page to ask for is counted from it.
        UserDataManager.Instance.BookBarrageInfoList = null;
        RequestPageWhenDue();

        StopBar();
        SelectGroup.AnchoredPosition = new(BarBeforeOpening, 0);
        Shade.TweenAlpha(1, FadeSeconds);
        // The form can be closed after 0.1 + 0.4 + 0.3 = 0.8 seconds.
        SlideBar(0, 0.4f).SetDelay(0.1f).OnComplete(() => ShowTypeFader.TweenAlpha(1, FadeSeconds).OnComplete(() => mCanCloseForm = true));
    }

    public override void OnOpen()
    {
        base.OnOpen();
        GameDataMgr.Instance.PauseAutoPlay();

        InClose = mCanCloseForm = false;
        mInterval = LaneSeconds;

        InputTxt.HideDeviceLine = true;
        // OnClose leaves the handler on, so it is removed first to keep it from being added twice.
        InputTxt.Changed.Remove(ShowSendIcon);
        InputTxt.Changed.Add(ShowSendIcon);
        ShowSendIcon(InputTxt.Text);
        ShowMode();

        taps.Add(SendBtn, Send);
        taps.Add(ReturnBtn, Leave);
        taps.Add(Shade.SceneObject, OnShadeTap);
        taps.Add(Type1Btn.SceneObject, () => ChooseMode(DanmakuMode.Across));
        taps.Add(Type2Btn.SceneObject, () => ChooseMode(DanmakuMode.Rising));
        taps.Add(Type3Btn.SceneObject, () => ChooseMode(DanmakuMode.Scattered));

        StopBar();
        ShowTypeFader.Alpha = Shade.Alpha = 0;
    }

    public override void OnClose()
    {
        GameDataMgr.Instance.ResumeAutoPlay();
        base.OnClose();
        taps.Clear();
        StopBar();
        InputTxt.Unfocus();
        IdleAllItems();
        ShowLine(0, 0);
    }

    // The second tap of a double tap on the button that opened the form lands on the shade.
    private void OnShadeTap()
    {
        // After an early dismissal the form stays open without its bar, and a tap here closes it
        // once the shade has faded out.
        if (!mCanCloseForm)
            return;
        if (!InClose)
            Leave();
        else if (Shade.Alpha == 0)
            CUIManager.Instance.CloseForm(UIFormName.DanmakuForm);
    }

    private void Leave()
    {
        AudioManager.Instance.PlayTones(AudioTones.dialog_choice_click);
        InClose = true;
        // Also cuts off an unfinished opening, so mCanCloseForm stays false and the bar may stand
        // half way. It is therefore put at its place before it slides out.
        StopBar();
        SelectGroup.AnchoredPosition = Vector2.Zero;
        // The 0.6 seconds match the fade and the slide of the bar together.
        Shade.TweenAlpha(0, 2 * FadeSeconds);
        ShowTypeFader.TweenAlpha(0, FadeSeconds).OnComplete(() => SlideBar(BarAfterClosing, 0.3f).OnComplete(() =>
        {
            // A tap during the opening only hides the bar. The next one, anywhere, closes.
            if (mCanCloseForm)
                CUIManager.Instance.CloseForm(UIFormName.DanmakuForm);
            mCanCloseForm = true;
        }));
    }

    private Tween SlideBar(float x, float seconds) => SelectGroup.TweenAnchoredPosition(new(x, 0), seconds).SetEase(Ease.Flash);

    private void StopBar()
    {
        Tweens.Kill(SelectGroup);
        Tweens.Kill(ShowTypeFader);
        Tweens.Kill(Shade);
    }
}
