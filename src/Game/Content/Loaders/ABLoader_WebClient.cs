/*
 * Downloads only when the cached copy's version differs from the entry's crc or the file is
 * missing, then opens the cached file by hash name and crc. DoUpdate does both in one routine,
 * leaving either assetBundle or strError, with Failure telling the caller whether another try
 * makes sense. The version and the count of failed openings last from one run of DoUpdate to the
 * next.
 */
using System.Collections;
using Hushery.Engine;

/// <summary>Has the download manager fetch a bundle into the cache folder, and opens it there.</summary>
[HotPatchable]
public class ABLoader_WebClient : ABLoader
{
    // The index is doubted only then.
    private const int MostOpenings = 3;

    private readonly AbResItem item;
    private readonly string? filename;

    /// <summary>The version that is wanted, and that of the cached copy.</summary>
    private readonly string resVersion;
    private string version;

    private int curSize, loadErrorCount;

    public ABLoader_WebClient(AbResItem item, AbWork context)
    {
        this.item = item;
        filename = PathIn(context, item);
        resVersion = item.crc.ToString();
        version = filename == null ? "" : FileVersion.Of(filename);
    }

    private bool IsCurrent => version == resVersion && Files.Exists(filename!);

    /// <summary>Where the bundle is cached; null when its name would lead out of the cache.</summary>
    public static string? GetPath(AbResItem item) => PathIn(item.bundleContext, item);

    /// <summary>
    /// A current copy counts as zero bytes here and in GetCurSize, since nothing has to be
    /// downloaded.
    /// </summary>
    public override int GetAllSize() => IsCurrent ? 0 : item.size;

    public override int GetCurSize() => IsCurrent ? 0 : curSize;

    public override IEnumerator DoUpdate()
    {
        if (filename == null)
        {
            strError = $"The name '{item.fileHashName}' leads out of the cache.";
            yield break;
        }

        if (!IsCurrent)
        {
            var download = DownloadMgr.Instance.Download(item.abFilePath + Renewal, filename, resVersion, 0, false, true);
            download.MostBytes = BundleFormat.MostFileBytes;
            try
            {
                while (!download.IsDone())
                {
                    (progress, curSize) = (download.Progress(), download.downloadedBytes);
                    yield return null;
                }
            }
            finally
            {
                // Still unfinished here only if the routine was disposed midway or a step raised.
                if (!download.IsDone())
                    download.DestroyHeld();
            }

            curSize = download.size;
        }

        progress = 1;
        // The download's own outcome isn't read: a missing file is the sign of failure, and
        // ForGood rules out another try.
        if (!Files.Exists(filename))
        {
            (Failure, strError) = (LoadFailure.ForGood, "ab文件不存在:" + filename);
            FileVersion.Forget(filename);
            yield break;
        }

        var opening = Bundle.OpenAsync(filename, new BundleId(item.fileHashName, item.crc));
        try
        {
            while (!opening.IsDone)
                yield return null;
        }
        finally
        {
            opening.Abort();
        }

        assetBundle = opening.Bundle;
        if (assetBundle != null)
        {
            // Set only after the bundle has opened, so until then a fresh download keeps reporting
            // its real sizes.
            version = resVersion;
            yield break;
        }

        // The first and second failed openings give MayPass, the third and later ones OfNoUse.
        Failure = ++loadErrorCount < MostOpenings ? LoadFailure.MayPass : LoadFailure.OfNoUse;
        strError = $"{loadErrorCount}.加载bundle为空:\n{item.abFilePath}|{item.filename}\nsize={Files.Size(filename)}md5:{CFileManager.GetFileMd5(filename)}";
        FileVersion.Forget(filename);
    }

    private static string? PathIn(AbWork? root, AbResItem item) => Files.Resolve(AbUtility.CacheFolder, root?.rootPath + item.fileHashName);
}
