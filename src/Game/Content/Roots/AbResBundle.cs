using System.Collections;
using Hushery.Engine;

/// <summary>A root whose index is loaded by a routine at every launch. The routines of this base never call back.</summary>
[HotPatchable]
public class AbResBundle(string rootPath) : AbWork(rootPath)
{
    /// <param name="callback">Told whether the root may be used.</param>
    /// <param name="progressCallBack">Told a share from 0 to 1.</param>
    public virtual IEnumerator DoLoadBundleConfig(string strAssetName, Action<bool>? callback, Action<float>? progressCallBack)
    {
        yield return null;
    }

    /// <param name="callback">Told the outcome and the local file.</param>
    public virtual IEnumerator DoDownload(string name, string strVer, Action<bool, string>? callback, Action<float>? progressCallBack)
    {
        yield return null;
    }

    /// <param name="callback">Told the outcome, the local file and the name that it has on the server.</param>
    public virtual IEnumerator DoDownload(string name, string strVer, Action<bool, string, string>? callback, Action<float>? progressCallBack)
    {
        yield return null;
    }

    /// <summary>Waits for a download and reports its progress each frame, 1 at the end.</summary>
    private protected static IEnumerator Follow(DownloadMgr.Task download, Action<float>? progress)
    {
        while (!download.IsDone())
        {
            progress?.Invoke(download.Progress());
            yield return null;
        }

        progress?.Invoke(1);
    }
}
