using Hushery.Engine;

/// <summary>Decides whether a bundle that didn't come is tried again, and when.</summary>
/// <param name="isIndispensable">It is tried until it comes, and the player is told.</param>
internal sealed class BundleTries(bool isIndispensable)
{
    private const int TriesInSilence = 3;

    // What the server sends wrongly would be downloaded in vain each time, and so would another index.
    private const float PauseSeconds = 2, LongPauseSeconds = 30;

    private int failures;
    private float pauseLeft;
    private bool isTold;

    /// <summary>The index has been renewed for this bundle's sake.</summary>
    public bool HasNewIndex { get; private set; }

    /// <summary>To be asked once a frame, until the next try is due.</summary>
    public bool IsPausing => (pauseLeft -= Time.UnscaledFrameTime) > 0;

    /// <summary>Whether another try follows a failure. After one that is of no use it goes by a new index.</summary>
    public bool GoOnAfter(LoadFailure failure)
    {
        if (failure == LoadFailure.ForGood)
            return false;

        if (failure == LoadFailure.OfNoUse && !HasNewIndex)
        {
            HasNewIndex = true;
            failures = TriesInSilence - 1;
            return true;
        }

        if (++failures < TriesInSilence)
        {
            // The first failure may be an accident. A server that limits requests would refuse a third at once, too.
            pauseLeft = failures == 1 ? 0 : PauseSeconds;
            return true;
        }
        if (!isIndispensable)
            return false;

        pauseLeft = failure == LoadFailure.OfNoUse ? LongPauseSeconds : PauseSeconds;
        if (!isTold)
            UIAlertMgr.Instance.ShowNetworkAlert(DownloadMgr.UnstableNetworkText, TryNow);
        isTold = true;
        return true;
    }

    /// <summary>The bundle is there, or given up.</summary>
    public void End()
    {
        if (isTold)
            UIAlertMgr.Instance.WithdrawNetworkAlert(TryNow);
    }

    // Who presses in vain is told again.
    private void TryNow() => (pauseLeft, isTold) = (0, false);
}
