using System.Collections;
using Hushery.Engine;

/// <summary>Asks the runtime for a bundle, which comes from its cache or from the server. After a time-out the next try has more patience.</summary>
[HotPatchable]
public class ABLoader_WebEngine(AbResItem item) : ABLoader
{
    /// <summary>Seconds without a byte that the first try bears.</summary>
    public static int TIME_OUT = FirstTimeOut;

    private const int FirstTimeOut = 30, TimeOutStep = 10;
    private const int NotFound = 404, Gone = 410;

    private int timeOut = TIME_OUT, curSize;

    static ABLoader_WebEngine() => ProcessState.Register(() => TIME_OUT = FirstTimeOut);

    public override int GetAllSize() => item.size;

    public override int GetCurSize() => curSize;

    public override IEnumerator DoUpdate()
    {
        yield return null;

        var start = Time.RealTime;
        var request = BundleRequest.Send(item.abFilePath + Renewal, item.crc, timeOut);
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
        if (assetBundle != null)
        {
            progress = 1;
            yield break;
        }

        // Of a bundle that was refused the log has the reason already.
        WasRefused = request.Error.Length == 0;
        Failure = WasRefused || request.Status is NotFound or Gone ? LoadFailure.OfNoUse : LoadFailure.MayPass;
        strError = WasRefused ? null : $"加载错误:{request.Error},url = {item.abFilePath}";
        if (request.HasTimedOut)
        {
            timeOut += TimeOutStep;
            strError = $"下载超时:{item.abFilePath}\n{Time.RealTime - start}";
        }
    }
}
