/*
 * Runs the loading screen between opening and closing, while the other half of the class moves the
 * bar and follows the preload. Waking finds the owning form and the feedback button, both of which
 * OnOpen uses. OnOpen then changes the drawing rate, listens to the button and sets both bars to
 * zero; OnClose undoes the rate and the listener and hides the panels. In between, CustomUpdate
 * hands each call on to FollowPreload, which polls ABSystem.ui and aims the bar.
 */
using Hushery.Engine;
using UGUI;

/// <summary>
/// Covers the screen from the start until the scripts take over: background, logo, progress, and one launch panel at a time.
/// </summary>
[ScriptVisible]
public partial class LaunchLoadingForm : BaseUIForm
{
    /// <summary>
    /// Length of one bar movement. MoveOn starts a tween as far along as the last frame took of it:
    /// a frame of 0.1 against 0.5 begins a fifth of the way, and a frame at least this long begins
    /// at the aim.
    /// </summary>
    [Setting] public float LoadDuration;
    [Setting] public bool IsNewPlayer;

    [Setting(Required = true)] public Image LoadingBG = null!;
    [Setting(Required = true)] public Image IconBG = null!;
    [Setting(Required = true)] public Image LogoImage = null!;
    [Setting(Required = true)] public ProgressBar progressBar = null!;
    [Setting(Required = true)] public Label Percentage = null!;
    [Setting(Required = true)] public Label ResSizeText = null!;
    [Setting(Required = true)] public Label CurLoadContInfoTxt = null!;
    [Setting(Required = true)] public Label VersionInfoTxt = null!;
    [Setting(Required = true)] public Group BGCanvasGroup = null!;
    [Setting(Required = true)] public Group RootCanvasGroup = null!;
    [Setting(Required = true)] public SceneObject MiniBarGroup = null!;
    [Setting(Required = true)] public Image MiniBarCurProgress = null!;
    [Setting(Required = true)] public SkeletonGraphic LogoSkeleton = null!;
    [Setting(Required = true)] public SkeletonGraphic LoadingSkeleton = null!;

    [Child(nameof(FeedbackButton))] private SceneObject FeedbackButton = null!;

    /// <summary>The open form, if there is one.</summary>
    public static LaunchLoadingForm? Current => CUIManager.Instance.GetForm<LaunchLoadingForm>(UIFormName.LoadingForm);

    protected override void OnWake()
    {
        base.OnWake();
        Children.Find(this);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        // The start has more to do than to show how it goes.
        Drawing.FramesPerPicture = 2;
        UIEventListener.AddOnClickListener(FeedbackButton, FeedbackButtonOnClick);
        if (myForm?.canvasScaler is { } scaler)
            scaler.Match = MatchMode.WidthOrHeight;
        SetLoadingBG();
        SetConfigProgress(0);
        UiTween();
        // Forced, because SetProgress otherwise keeps the highest value so far. Zero hides the bar
        // and its percentage, and size 0 returns before the size label is touched.
        SetProgress(0, 0, true, 1);
    }

    public override void OnClose()
    {
        base.OnClose();
        Drawing.FramesPerPicture = 1;
        UIEventListener.RemoveOnClickListener(FeedbackButton, FeedbackButtonOnClick);
        // FollowPreload updates the running panel only while CurUI names it, so this stops it.
        CurUI = EnumUpdate.None;
        hidePanelAll();
    }

    public override void CustomUpdate()
    {
        base.CustomUpdate();
        FollowPreload();
    }

    /// <summary>Says what is being done, beside the app's version.</summary>
    public void SetStep(string step)
    {
        CurLoadContInfoTxt.Text = step;
        VersionInfoTxt.Text = "V " + SdkMgr.Instance.GameVersion;
    }

    public void SetMiniProgressStage(bool value)
    {
        if (MiniBarGroup.Exists())
            MiniBarGroup.ActiveSelf = value;
    }

    public void SetConfigProgress(float value)
    {
        if (MiniBarCurProgress.Exists())
            MiniBarCurProgress.FillAmount = value;
    }

    public void FeedbackButtonOnClick(PointerEvent eventData) => TrelvanSDKManager.Instance.OpenMurlo();
}
