using Hushery.Engine;

/// <summary>The asset system's base: steps the loading tasks and holds assets by tag. One component of it lives as long as the process.</summary>
[HotPatchable]
public abstract class ABMgr : Component
{
    public const string const_extension = ".ab";

    private const int LongestPassMilliseconds = 1000;

    // A bundle opens for all its assets at once, and a long chapter has hundreds of pictures in one.
    private const int MostAssetsInAPass = 30;

    /// <summary>What is loading, in the order of creation.</summary>
    public readonly List<AbTask> asyncTaskList = new(512);

    public readonly Dictionary<string, HashSet<CAsset>> assetTagMap = new(512);

    // Kept over frames: after a pass that took too long, the tasks at the end have their turn first.
    private int position;

    private int assetsInPass;

    static ABMgr() => ProcessState.Register(() => Instance = null!);

    /// <summary>Stepping a task has raised.</summary>
    public event Action<AbTask, Exception>? onLoadException;

    /// <summary>Null before the component has woken.</summary>
    public static ABMgr Instance { get; private set; } = null!;

    public bool isUseAssetBundle { get; set; } = true;

    internal static bool UsesBundles => Instance?.isUseAssetBundle ?? true;

    public static Shader? FindShader(string name) => Shader.Find(name);

    public abstract void Init();

    /// <summary>Sweeps, then frees every object that nothing refers to.</summary>
    public abstract void GC();

    public virtual void EditorAssertLoadAb(string name)
    {
        if (name.Contains('\\'))
            throw new ArgumentException("asset name路径分隔符必须为[/]");
    }

    /// <summary>The source of bundle assets while bundles are not in use. Only a script can give it a body.</summary>
    public abstract EngineObject? LoadAssetInEditor(string name, Type type);

    /// <inheritdoc cref="AbWork.LoadAsync"/>
    public abstract CAsset? LoadAsync(string? refTag, enResType resType, string strAssetName, Action<CAsset?>? finishFunc = null, bool isAbRes = true);

    /// <inheritdoc cref="AbWork.LoadImme"/>
    public abstract CAsset? LoadImme(string? refTag, enResType resType, string strAssetName, bool isAbRes = true);

    /// <summary>Holds the asset under the tag, at most once. An empty tag holds nothing.</summary>
    public void AddAssetTag(string? tag, CAsset asset)
    {
        if (string.IsNullOrEmpty(tag))
            return;

        if (!assetTagMap.TryGetValue(tag, out var assets))
            assetTagMap[tag] = assets = [];
        if (assets.Add(asset))
            asset.Retain(tag);
    }

    public void RemoveAssetTag(string? tag, CAsset asset)
    {
        if (tag != null && assetTagMap.TryGetValue(tag, out var assets) && assets.Remove(asset))
            asset.Release(tag, true);
    }

    public void ClearAssetTag(string? tag)
    {
        if (tag == null || !assetTagMap.Remove(tag, out var assets))
            return;

        foreach (var asset in assets)
            asset?.Release(tag, true);
    }

    protected override void OnWake()
    {
        Instance = this;
        isUseAssetBundle = !GameUtility.isEditorMode;
        RefCountMgr.CreateInstance();
        Init();
    }

    protected override void OnDestroy()
    {
        foreach (var task in asyncTaskList)
            task.Abandon();
        asyncTaskList.Clear();
        RefCountMgr.DestroyInstance();
    }

    /// <summary>Whether an asset may be taken out of its bundle in this pass.</summary>
    internal bool TakeTurn() => assetsInPass++ < MostAssetsInAPass;

    protected override void OnUpdate()
    {
        var start = Time.BootMilliseconds;
        assetsInPass = 0;
        if (position >= asyncTaskList.Count)
            position = 0;

        while (position < asyncTaskList.Count)
        {
            var task = asyncTaskList[position];
            if (task.IsDispose)
            {
                asyncTaskList.RemoveAt(position);
                task.Abandon();
                continue;
            }

            if (!TryStep(task, out var isRunning))
                return;

            if (Time.BootMilliseconds - start > LongestPassMilliseconds)
                return;

            if (isRunning)
                position++;
        }
    }

    private bool TryStep(AbTask task, out bool isRunning)
    {
        try
        {
            isRunning = task.Advance();
            if (!isRunning)
            {
                asyncTaskList.RemoveAt(position);
                task.DoneCallback();
            }

            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Loading {task}");
            onLoadException?.Invoke(task, e);
            return isRunning = false;
        }
    }
}
