using System.Collections;
using Hushery.Engine;

/// <summary>
/// Asks the runtime for a bundle, which comes from its cache or from the server. For a root that is indispensable it never
/// gives up, but asks for another index where that might help.
/// </summary>
[HotPatchable]
public class ABLoader_WebEngine(AbResItem item) : ABLoader
{
    /// <summary>Seconds that the first attempt may take.</summary>
    public static int TIME_OUT = FirstTimeOut;

    private const int FirstTimeOut = 30, TimeOutStep = 10, AttemptsWithoutPause = 3;
    private const int NotFound = 404, Gone = 410;

    // What the server sends wrongly would be downloaded in vain each time, and so would another index.
    private const float PauseSeconds = 2, LongPauseSeconds = 30;

    private int curSize;
    private float pauseLeft;
    private bool isTold;
    private string? lastFailure;

    static ABLoader_WebEngine() => ProcessState.Register(() => TIME_OUT = FirstTimeOut);

    public override int GetAllSize() => item.size;

    public override int GetCurSize() => curSize;

    private bool MayGiveUp => item.bundleContext?.IsIndispensable != true;

    public override IEnumerator DoUpdate()
    {
        var timeOut = TIME_OUT;
        yield return null;

        for (var attempt = isSecond ? AttemptsWithoutPause : 1; ; attempt++)
        {
            var start = Time.RealTime;
            var request = BundleRequest.Send(item.abFilePath, item.crc, timeOut);
            try
            {
                while (!request.IsDone)
                {
                    (progress, curSize) = (request.Progress, (int)request.Bytes);
                    yield return null;
                }
            }
            finally
            {
                request.Abort();
            }

            assetBundle = request.Bundle;
            // The log has the reason already.
            var wasRefused = request is { Bundle: null, Error: "" };
            if (request.Error.Length > 0 && Time.RealTime >= start + timeOut)
            {
                timeOut += TimeOutStep;
                Report($"下载超时:{item.abFilePath}\n{Time.RealTime - start}");
            }
            else if (request.Error.Length > 0)
                Report($"加载错误:{request.Error},url = {item.abFilePath}");

            IsOfNoUse = (wasRefused || request.Status is NotFound or Gone) && !(isSecond && MayGiveUp);
            if (assetBundle != null || (IsOfNoUse && !isSecond) || (MayGiveUp && attempt >= AttemptsWithoutPause))
                break;

            pauseLeft = attempt < AttemptsWithoutPause ? 0 : IsOfNoUse ? LongPauseSeconds : PauseSeconds;
            if (attempt >= AttemptsWithoutPause && !isTold)
            {
                isTold = true;
                UIAlertMgr.Instance.ShowNetworkAlert(DownloadMgr.UnstableNetworkText, TryNow);
            }

            do
                yield return null;
            while ((pauseLeft -= Time.UnscaledFrameTime) > 0);
            if (IsOfNoUse)
                break;
        }

        progress = assetBundle == null ? 0 : 1;
        strError = lastFailure;
        if (isTold && !IsOfNoUse)
            UIAlertMgr.Instance.WithdrawNetworkAlert(TryNow);
    }

    /// <summary>The next <see cref="DoUpdate"/> goes by what a newer index says of the bundle.</summary>
    internal ABLoader_WebEngine GoOnWith(AbResItem entry)
    {
        (item, isSecond) = (entry, true);
        return this;
    }

    // Who presses in vain is told again.
    private void TryNow() => (pauseLeft, isTold) = (0, false);

    // A server that stays down would fill the log.
    private void Report(string failure)
    {
        if (failure != lastFailure)
            Log.Error(lastFailure = failure);
    }
}
