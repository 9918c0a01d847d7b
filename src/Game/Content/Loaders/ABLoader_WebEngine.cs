using System.Collections;
using Hushery.Engine;

/// <summary>Asks the runtime for a bundle, which comes from its cache or from the server. It never gives up.</summary>
[HotPatchable]
public class ABLoader_WebEngine(AbResItem item) : ABLoader
{
    /// <summary>Seconds that the first attempt may take.</summary>
    public static int TIME_OUT = FirstTimeOut;

    private const int FirstTimeOut = 30, TimeOutStep = 10, AttemptsWithoutPause = 3;
    private const float PauseSeconds = 2;

    private int curSize;
    private float pauseLeft;
    private string? lastFailure;

    static ABLoader_WebEngine() => ProcessState.Register(() => TIME_OUT = FirstTimeOut);

    public override int GetAllSize() => item.size;

    public override int GetCurSize() => curSize;

    public override IEnumerator DoUpdate()
    {
        var timeOut = TIME_OUT;
        yield return null;

        for (var attempt = 1; ; attempt++)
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

            if (request is { IsNetworkError: false, IsErrorStatus: false, Error: "" })
            {
                (progress, assetBundle) = (1, request.Bundle);
                if (attempt > AttemptsWithoutPause)
                    UIAlertMgr.Instance.WithdrawNetworkAlert(EndPause);
                yield break;
            }

            if (Time.RealTime >= start + timeOut)
            {
                timeOut += TimeOutStep;
                Report($"下载超时:{item.abFilePath}\n{Time.RealTime - start}");
            }
            else
                Report($"加载错误:{request.Error},url = {item.abFilePath}");

            pauseLeft = attempt < AttemptsWithoutPause ? 0 : PauseSeconds;
            if (attempt == AttemptsWithoutPause)
                UIAlertMgr.Instance.ShowNetworkAlert(DownloadMgr.UnstableNetworkText, EndPause);
            do
                yield return null;
            while ((pauseLeft -= Time.UnscaledFrameTime) > 0);
        }
    }

    private void EndPause() => pauseLeft = 0;

    // A server that stays down would fill the log.
    private void Report(string failure)
    {
        if (failure != lastFailure)
            Log.Error(lastFailure = failure);
    }
}
