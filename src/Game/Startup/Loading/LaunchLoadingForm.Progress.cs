using Hushery.Engine;

public partial class LaunchLoadingForm
{
    // While it loads the bar stops short of its end.
    private const float LoadingShare = 0.97f;

    private Action<bool>? onComplete;
    private Tween? tweener;
    private bool m_isComplete = true;

    /// <summary>The share of the bar that progress fills.</summary>
    private float mPersent = 0.7f;

    /// <summary>Shown at present, and the highest aim so far; both from 0 to 1.</summary>
    private float m_progress, m_toProgress;

    /// <summary>The bar goes back only when forced.</summary>
    public void SetProgress(float p, int _allSize, bool bForce, float percent)
    {
        m_progress = bForce ? p : Math.Max(m_progress, p);
        var shown = mPersent * percent * m_progress;
        progressBar.Value = shown;
        // Empty it would stand below the small bar, which is empty as well.
        progressBar.SceneObject.ActiveSelf = Percentage.SceneObject.ActiveSelf = p != 0;
        Percentage.Text = ProgressText.Percentage(shown);
        if (_allSize <= 0)
            return;

        ResSizeText.SceneObject.ActiveSelf = true;
        ResSizeText.Text = ProgressText.Size(shown, _allSize);
    }

    /// <summary>Preloads what the first screens need, and calls back when the bar has gone.</summary>
    public void StartLoading(Action<bool>? callback)
    {
        onComplete = callback;
        mPersent = IsNewPlayer ? 0.7f : 1;
        m_isComplete = false;
        m_toProgress = 0;
        tweener?.Kill();
        SetProgress(0, 0, true, 1);
        ABSystem.ui.PreLoad();
        FetchPicture();
        StartRoutine(ShowCachedCover());
    }

    public void DoProgress(float p, int _allsize, bool isComplete)
    {
        // Asked every frame while it loads.
        if (m_isComplete || p > m_toProgress)
            MoveOn(p, _allsize);
    }

    private void MoveOn(float p, int _allsize)
    {
        m_toProgress = Math.Max(m_toProgress, p);
        // A new tween rests in its first frame, and during a download every frame brings a new one.
        var from = Time.FrameTime < LoadDuration ? float.Lerp(m_progress, m_toProgress, Time.FrameTime / LoadDuration) : m_toProgress;
        Animate(from, m_toProgress, value => SetProgress(value, _allsize, false, LoadingShare));
        if (!m_isComplete)
            return;

        tweener!.OnComplete(() =>
        {
            SetProgress(1, _allsize, false, LoadingShare);
            CTimerManager.Instance.AddTimer(0, 1, _ => HideProgressBar());
        });
    }

    public void SetProgressMove(float p, int _allsize, bool isForce) =>
        Animate(progressBar.Value, p, value => SetProgress(value, _allsize, isForce, 1));

    public void loadFinish() => HideProgressBar();

    public void LoadAllComplete() => HideProgressBar();

    public void HideProgressBar() => MoveBar(-100, IfSeen(0.5f)).OnComplete(() =>
    {
        progressBar.SceneObject.ActiveSelf = false;
        GameDataMgr.Instance.table.GetLocalizationData();
        SdkMgr.Instance.Start();
        onComplete?.Invoke(true);
    });

    private void FollowPreload()
    {
        // That panel follows a preload of its own starting, for which the form's bar stays idle.
        if (CurUI == EnumUpdate.UpdateRunningPanel)
            mUpdateRunningPanel.CustomUpdate();
        if (m_isComplete)
            return;

        var progress = ABSystem.ui.GetPreLoadProgress();
        if (ABSystem.ui.IsPreLoadDone() && ABSystem.ui.BannerLoadOk)
        {
            m_isComplete = true;
            progress = 1;
        }

        DoProgress(progress, ABSystem.ui.AllSize, false);
    }

    // Until the bar has faded in, nobody should wait for its movements.
    private float IfSeen(float seconds) => RootCanvasGroup.Alpha > 0 ? seconds : 0;

    private void Animate(float from, float to, Action<float> show)
    {
        tweener?.Kill();
        var value = from;
        tweener = Tweens.To(() => value, next => show(value = next), to, IfSeen(LoadDuration)).SetEase(Ease.Flash).SetTarget(this);
    }
}
