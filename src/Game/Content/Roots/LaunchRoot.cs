using System.Collections;

/// <summary>What the common root and the data-table root share: an index that is downloaded only when its version has changed.</summary>
public abstract class LaunchRoot(string rootPath) : AbResBundle(rootPath)
{
    internal override bool IsIndispensable => true;

    /// <summary>The version is no part of it: the download manager appends it.</summary>
    public string GetConfigUrl(string strVer) => (AbUtility.IsFileMode ? AbUtility.abReadonlyPath : BundleFolder) + "config";

    /// <summary>Reports true also after an index that can't be read; requests then miss.</summary>
    public override IEnumerator DoLoadBundleConfig(string strAssetName, Action<bool>? callback, Action<float>? progressCallBack)
    {
        if (ABMgr.UsesBundles)
        {
            yield return DoDownload(strAssetName, Version, static (_, _) => { }, progressCallBack);
            yield return Wait(FetchIndex);
            OnIndexRead();
        }

        callback?.Invoke(true);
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

    private protected override string IndexAddress => GetConfigUrl(Version);

    private protected override string? IndexVersion => Version;

    private protected virtual void OnIndexRead() { }
}
