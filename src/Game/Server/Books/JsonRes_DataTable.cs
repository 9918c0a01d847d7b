using System.Collections;
using Hushery.Engine;

/// <summary>The root that brings the archive of the book table.</summary>
[HotPatchable]
public class JsonRes_DataTable(string rootPath) : AbResBundle(rootPath)
{
    public string jsonfilename = "datatable.json";
    public string jsonZipName = "2101242233.json.gz";

    /// <summary>Reports true also after an archive that can't be read; the next start fetches it anew.</summary>
    public override IEnumerator DoLoadBundleConfig(string strAssetName, Action<bool>? callback, Action<float>? progressCallBack)
    {
        yield return DoDownload(strAssetName, UserDataManager.Instance.DataTableVersion, (isThere, file, _) =>
        {
            if (isThere)
                HandOver(file);
            callback?.Invoke(isThere);
        }, progressCallBack);
    }

    public override IEnumerator DoDownload(string name, string strVer, Action<bool, string, string>? callback, Action<float>? progressCallBack)
    {
        var address = UserDataManager.Instance.versionInfo?.data?.zip?.Replace('\\', '/') ?? "";
        if (address.Length == 0)
            Log.Error("json GZ 压缩包 路径错误");
        else
            jsonZipName = address[(address.LastIndexOf('/') + 1)..];

        var download = DownloadMgr.Instance.DownloadInto(AbUtility.CacheFolder, jsonZipName, address, jsonZipName, 0, false, true);
        yield return Follow(download, progressCallBack);
        callback?.Invoke(true, download.filename, jsonZipName);
    }

    private static void HandOver(string file)
    {
        try
        {
            JsonDTManager.Instance.SaveJDTToLocal(GZipUtils.DecompressFromFile2(file));
        }
        catch (Exception e)
        {
            Log.Error($"加载配置失败 '{file}': {e.Message}");
            AbUtility.ForgetVersion(file);
        }
    }
}
