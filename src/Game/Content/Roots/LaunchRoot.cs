using System.Collections;

/// <summary>What the common root and the data-table root share: an index that is downloaded only when its version has changed.</summary>
public abstract class LaunchRoot(string rootPath) : AbResBundle(rootPath)
{
    /// <summary>The version is no part of it: the download manager appends it.</summary>
    public string GetConfigUrl(string strVer) => (AbUtility.IsFileMode ? AbUtility.abReadonlyPath : BundleFolder) + "config";

    /// <summary>Reports true also after an index that can't be read; requests then miss.</summary>
    public override IEnumerator DoLoadBundleConfig(string strAssetName, Action<bool>? callback, Action<float>? progressCallBack)
    {
        if (!ABMgr.UsesBundles)
        {
            callback?.Invoke(true);
            yield break;
        }

        yield return DoDownload(strAssetName, Version, (isThere, file) =>
        {
            if (isThere)
            {
                ReadIndex(file);
                OnIndexRead();
            }

            callback?.Invoke(isThere);
        }, progressCallBack);
    }

    public override IEnumerator DoDownload(string name, string strVer, Action<bool, string>? callback, Action<float>? progressCallBack)
    {
        if (AbUtility.IsFileMode)
        {
            progressCallBack?.Invoke(1);
            callback?.Invoke(true, GetConfigUrl(strVer));
            yield break;
        }

        yield return Follow(DownloadMgr.Instance.Download(GetConfigUrl(strVer), CachedIndex, strVer, 0, false, true), progressCallBack);
        callback?.Invoke(true, CachedIndex);
    }

    private protected virtual void OnIndexRead() { }
}
