/*
 * Draws the progress of a preload inside the loading form. StartLoading2 starts the preload, and
 * the form's FollowPreload calls CustomUpdate as long as this is the current panel. Each call
 * polls ABSystem.ui and redraws only when progress has grown. Once the preload is done, a timer
 * calls Finish, which switches the form to the end panel.
 */
using Hushery.Engine;

/// <summary>Shows how far the new content has come.</summary>
public class UpdateRunningPanel : LaunchPanel
{
    [Child(nameof(ProgressBarSlider))] private Image ProgressBarSlider = null!;
    [Child(nameof(ContentText))] private Label ContentText = null!;
    [Child(nameof(ProgressBarText))] private Label ProgressBarText = null!;
    [Child(nameof(SizeText))] private Label SizeText = null!;
    /// <summary>
    /// True at first, so that CustomUpdate does nothing before StartLoading2.
    /// </summary>
    private bool m_isComplete = true;

    /// <summary>From 0 to 1, and never back.</summary>
    private float m_progress;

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
        // A finished preload counts as 1 whatever progress it reports, so the bar gets to its end.
        var progress = m_isComplete ? 1 : ABSystem.ui.GetPreLoadProgress();
        if (progress > m_progress)
            Show(progress, ABSystem.ui.AllSize);
        // Reached once for each start, since the next call returns at the top. The full bar stays
        // in view for 500 ms.
        if (m_isComplete)
            CTimerManager.Instance.AddTimer(500, 1, static _ => Finish());
    }

    private void Show(float progress, int size)
    {
        m_progress = progress;
        ProgressBarSlider.FillAmount = progress;
        ProgressBarText.Text = progress == 1 ? "100%" : ProgressText.Percentage(progress);
        if (size <= 0)
            return;

        SizeText.SceneObject.ActiveSelf = true;
        SizeText.Text = ProgressText.Size(progress, size);
    }

    private static void Finish()
    {
        // An empty or missing version leaves the stored one as it is.
        if (UserDataManager.Instance.appconfinfo.loginboxInfo?.version is { Length: > 0 } version)
            KeyValueStore.SetText("updateVersion", version);
        LaunchLoadingForm.Current?.SetPanel(EnumUpdate.UpdateEndPanel, "", "", 0);
    }
}
