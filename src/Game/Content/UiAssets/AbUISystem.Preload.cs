using Hushery.Engine;

// What the preload loads stays held for the whole run, so that the first screens can load from those bundles at once.
public partial class AbUISystem
{
    private const string PreloadList = "assets/bundle/BookPreview/icon.prefab", Definitions = "assets/bundle/data/pb_define.txt";
    private const string Tables = "assets/bundle/data/common.ab", Click = "assets/bundle/music/audiotones/book_click.mp3";

    public readonly List<AbTask> m_preLoadData = [];

    /// <summary>How many tasks the last <see cref="IsPreLoadDone"/> found done.</summary>
    public int hadLoaded;

    /// <summary>Steps still to take before the list of tasks is whole.</summary>
    public int needDownloadNum;

    /// <summary>Bytes of the first preload.</summary>
    public int AllSize;

    /// <summary>For the scripts' own use.</summary>
    public float abAllSize;

    /// <summary>Set by the scripts once their first pictures are there; the loading form waits for it.</summary>
    public bool BannerLoadOk;

    // Whose index this preload has had fetched anew.
    private readonly HashSet<AbWork> renewedRoots = [];

    private bool isPreLoadStarted;

    private bool IsMeasurable => needDownloadNum <= 0 && m_preLoadData.Count > 0;

    public void PreLoad()
    {
        isPreLoadStarted = true;
        hadLoaded = 0;
        needDownloadNum = 1;
        m_preLoadData.Clear();
        renewedRoots.Clear();
        PreLoadBookBanner();
    }

    /// <summary>Loads the template that lists what to preload, then all that it lists.</summary>
    public void PreLoadBookBanner() => bundleDataTable.LoadAsync(AbTag.Global, enResType.eTemplate, PreloadList, asset =>
    {
        var paths = asset?.Get<AbBookRes>()?.objs;
        if (DoubtfulRoots(paths).FirstOrDefault(root => !renewedRoots.Contains(root)) is { } root)
        {
            renewedRoots.Add(root);
            root.Replace(AbTag.Global, paths == null ? asset : null, PreLoadBookBanner);
            return;
        }

        if (paths == null && ABMgr.UsesBundles)
        {
            // Without it the first screens would find none of their bundles open.
            Log.Error($"'{PreloadList}' gives no list of assets.");
            UIAlertMgr.Instance.ShowNetworkAlert(DownloadMgr.UnstableNetworkText, PreLoad);
            return;
        }

        foreach (var path in paths ?? [])
            PreLoadAsset(enResType.eObject, path);
        needDownloadNum--;
        PreLoadOther();
    });

    public void PreLoadOther()
    {
        if (needDownloadNum > 0)
            return;

        PreLoadAsset(enResType.eText, Definitions);
        PreLoadBundle(Tables);
        PreLoadAsset(enResType.eAudio, Click);
        GetAllSize();
    }

    public void PreLoadAsset(enResType resType, string path, Action<CAsset?>? finishFunc = null) =>
        Keep(RootOf(path).LoadAsync(AbTag.Global, resType, path, finishFunc));

    public CBundle? PreLoadBundle(string name)
    {
        if (!ABMgr.UsesBundles)
            return null;

        var filename = AbUtility.NormalizerAbName(name);
        var root = RootOf(filename);
        var loading = CBundle.Get(root, root.resConfig?.GetConfigItemByAbName(filename), false, false);
        Keep(loading);
        return loading;
    }

    public CAsset? PreLoadAtlas(string name)
    {
        var path = AbAtlasMgr.PathOf(name);
        var asset = RootOf(path).LoadAsync(AbTag.Global, enResType.eTemplate, path);
        Keep(asset);
        asset?.AddCall(loaded => m_atlasDict[name] = loaded.Get<AbAtlas>());
        return asset;
    }

    /// <summary>A bundle counts once for each of its assets in the preload.</summary>
    public int GetAllSize()
    {
        if (AllSize <= 0 && m_preLoadData.Count > 0)
            AllSize = m_preLoadData.Sum(static task => task.GetAllSize()) + BannerResAllSize;
        return Math.Max(AllSize, 0);
    }

    public int GetCurSize() => !IsMeasurable ? 0
        : m_preLoadData.Sum(static task => task.GetCurSize()) + BannerLoadList.Sum(static download => download.IsCurrent() ? 0 : download.downloadedBytes);

    /// <summary>Stays below 1: the end is told by <see cref="IsPreLoadDone"/>.</summary>
    public float GetPreLoadProgress()
    {
        if (!IsMeasurable)
            return 0;

        var sum = 0f;
        foreach (var task in m_preLoadData)
            sum += task.Progress(true);
        foreach (var download in BannerLoadList)
            sum += download.IsDone() ? 1 : 0;
        return sum / (m_preLoadData.Count + BannerLoadList.Count + 1);
    }

    /// <summary>The pictures of <see cref="BannerLoadList"/> are not waited for.</summary>
    public bool IsPreLoadDone()
    {
        if (needDownloadNum > 0 || (m_preLoadData.Count == 0 && !isPreLoadStarted))
            return false;

        // By position: a callback may add to the list.
        hadLoaded = 0;
        for (var i = 0; i < m_preLoadData.Count; i++)
        {
            if (!m_preLoadData[i].IsDone())
                return false;

            m_preLoadData[i].DoneCallback();
            hadLoaded++;
        }

        return true;
    }

    /// <summary>Those whose index lacks what the preload needs, and so is damaged or out of date.</summary>
    private IEnumerable<AbWork> DoubtfulRoots(string[]? paths) => !ABMgr.UsesBundles ? []
        : paths == null ? [bundleDataTable]
        : paths.Append(Definitions).Append(Tables).Append(Click).Where(path => !RootOf(path).Names(path)).Select(RootOf);

    private void Keep(AbTask? task)
    {
        if (task == null)
            return;

        task.Retain(this);
        m_preLoadData.Add(task);
    }
}
