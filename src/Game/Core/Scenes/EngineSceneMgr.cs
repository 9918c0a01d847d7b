using Framework;
using Hushery.Engine;

/// <summary>Loads scenes, and tells once who waits for the next one.</summary>
public class EngineSceneMgr : CSingleton<EngineSceneMgr>
{
    private readonly SceneLoader mLoader = new();

    /// <summary>Called by the next scene that has loaded, then forgotten.</summary>
    public event Action<SceneInfo, LoadMode>? sceneLoaded;

    public SceneLoader loader => mLoader;

    protected override void Init()
    {
        base.Init();
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void UnInit()
    {
        base.UnInit();
        Scenes.Loaded -= OnSceneLoaded;
    }

    public void LoadSceneImme(string sceneName, Action<SceneInfo, LoadMode>? finishDelegate = null)
    {
        sceneLoaded += finishDelegate;
        Scenes.Load(sceneName);
    }

    public void LoadSceneSync(string sceneName, Action<SceneInfo, LoadMode>? finishDelegate = null)
    {
        LoadBundleSceneSync(null, sceneName, finishDelegate);
    }

    public void LoadBundleSceneSync(string? tag, string sceneName, Action<SceneInfo, LoadMode>? finishDelegate = null)
    {
        sceneLoaded += finishDelegate;
        mLoader.Load(tag, sceneName, null);
    }

    public void LoadBundleSceneImme(string? tag, string sceneName, Action<SceneInfo, LoadMode>? finishDelegate = null) { }

    private void OnSceneLoaded(SceneInfo scene, LoadMode mode)
    {
        // Those added by a callback wait for the next scene.
        var waiting = sceneLoaded;
        sceneLoaded = null;
        waiting?.Invoke(scene, mode);
    }
}
