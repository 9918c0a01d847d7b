using Hushery.Engine;

/// <summary>Shows how far the new content has come.</summary>
public class UpdateRunningPanel : LaunchPanel
{
    [Child(nameof(ProgressBarSlider))] private Image ProgressBarSlider = null!;
    [Child(nameof(ContentText))] private Label ContentText = null!;
    [Child(nameof(ProgressBarText))] private Label ProgressBarText = null!;
    [Child(nameof(SizeText))] private Label SizeText = null!;
    private bool m_isComplete = true;
    private Tween? tweener;

    /// <summary>Shown at present, and the highest aim so far; both from 0 to 1.</summary>
    private float m_progress, m_toProgress;

    /// <summary>Seconds that the bar takes to its next aim.</summary>
    public float LoadDuration;

    public Action<bool>? onComplete { get; private set; }

    public void SetData()
    {
        if (UserDataManager.Instance.appconfinfo.messagesInfo?.content?.update is { Length: > 0 } text)
            ContentText.Text = text;
    }

    public void StartLoading2(Action<bool>? callback)
    {
        m_isComplete = false;
        onComplete = callback;
        ABSystem.ui.PreLoad();
    }

    /// <summary>Follows the preload until it is done.</summary>
    public void CustomUpdate()
    {
        if (m_isComplete)
            return;

        m_isComplete = ABSystem.ui.IsPreLoadDone();
        MoveTo(m_isComplete ? 1 : ABSystem.ui.GetPreLoadProgress(), ABSystem.ui.AllSize);
    }

    private void MoveTo(float progress, int size)
    {
        if (!m_isComplete && progress == m_toProgress)
            return;

        m_toProgress = Math.Max(m_toProgress, progress);
        tweener?.Kill();
        var value = m_progress;
        tweener = Tweens.To(() => value, next => Show(value = next, size, false), m_toProgress, LoadDuration).SetEase(Ease.Flash).SetTarget(this);
        if (m_isComplete)
            tweener.OnComplete(() =>
            {
                Show(1, size, true);
                CTimerManager.Instance.AddTimer(500, 1, static _ => Finish());
            });
    }

    private void Show(float value, int size, bool isForced)
    {
        m_progress = isForced ? value : Math.Max(value, m_progress);
        ProgressBarSlider.FillAmount = m_progress;
        ProgressBarText.Text = m_progress == 1 ? "100%" : ProgressText.Percentage(m_progress);
        if (size <= 0)
            return;

        SizeText.SceneObject.ActiveSelf = true;
        SizeText.Text = ProgressText.Size(m_progress, size);
    }

    private static void Finish()
    {
        if (UserDataManager.Instance.appconfinfo.loginboxInfo?.version is { Length: > 0 } version)
            KeyValueStore.SetText("updateVersion", version);
        LaunchLoadingForm.Current?.SetPanel(EnumUpdate.UpdateEndPanel, "", "", 0);
    }
}
