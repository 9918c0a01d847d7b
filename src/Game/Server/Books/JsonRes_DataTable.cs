using System.Collections;
using System.Text;
using Hushery.Engine;

/// <summary>The root whose index is the archive of all books: fetches it and hands it to <see cref="JsonDTManager"/>.</summary>
[HotPatchable]
public class JsonRes_DataTable(string rootPath) : AbResBundle(rootPath)
{
    // What file systems allow, less the ending of the version file.
    private const int LongestName = 251;

    public string jsonfilename = "datatable.json";

    /// <summary>Also its version: the server gives every archive a new name.</summary>
    public string jsonZipName = "2101242233.json.gz";

    private string address = "";

    /// <summary>Reports false when the archive can't be read, also after it has been fetched once more.</summary>
    public override IEnumerator DoLoadBundleConfig(string strAssetName, Action<bool>? callback, Action<float>? progressCallBack)
    {
        yield return DoDownload(strAssetName, UserDataManager.Instance.DataTableVersion, static (_, _, _) => { }, progressCallBack);
        JsonDataTable? table = null;
        yield return Wait(done => Request().Read(TakeTable, taken =>
        {
            table = taken;
            done();
        }));
        callback?.Invoke(table != null);
    }

    public override IEnumerator DoDownload(string name, string strVer, Action<bool, string, string>? callback, Action<float>? progressCallBack)
    {
        address = (UserDataManager.Instance.versionInfo?.data?.zip ?? "").Replace('\\', '/');
        if (FileNameOf(address) is { } archive)
        {
            jsonZipName = archive;
        }
        else
        {
            Log.Error("json GZ 压缩包 路径错误");
            address = "";
        }

        var download = Request();
        yield return Follow(download, progressCallBack);
        callback?.Invoke(true, download.filename, jsonZipName);
    }

    /// <summary>Null when the address ends in nothing that a file may be called.</summary>
    private static string? FileNameOf(string address)
    {
        var name = address.Split('?', '#')[0].Split('/')[^1];
        var isUnfit = name is "" or "." or ".." || name.AsSpan().ContainsAny(Path.GetInvalidFileNameChars()) || Encoding.UTF8.GetByteCount(name) > LongestName;
        return isUnfit ? null : name;
    }

    private static JsonDataTable? TakeTable(string file)
    {
        JsonDTManager.Instance.SaveJDTToLocal(GZipUtils.DecompressFromFile2(file));
        return JsonDTManager.Instance.serJsonDataTable;
    }

    private DownloadMgr.Task Request() =>
        DownloadMgr.Instance.DownloadInto(AbUtility.CacheFolder, jsonZipName, address, jsonZipName, 0, stopIfError: false, autoConnectVersion: true);
}
