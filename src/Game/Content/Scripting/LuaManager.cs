using Hushery.Engine;

/// <summary>Owns the one script environment: starts it from the signed package, keeps it tidy, and calls into it.</summary>
[HotPatchable]
public partial class LuaManager : Component
{
    private const string OwnChunks = nameof(LuaManager);
    private const int FramesBetweenCollections = 100;

    public bool isDebug;

    /// <summary>The prefixes under which a module is looked for, in order.</summary>
    public List<string> searchPaths = [];

    /// <summary>The main module has been asked for, whether or not it ran without a failure.</summary>
    public bool HasGameStart;

    /// <summary>A start was asked for. Cleared when another account has logged in, so that the scripts start anew.</summary>
    public bool mIsStartup;

    protected IScriptEnvironment? luaEnv;

    internal LuaBundle? luaBundle;

    private LuaUpdater? luaUpdater;

    // Not when the component is destroyed: the rest of the scene may still call scripts on its way out.
    static LuaManager() => ProcessState.Register(() =>
    {
        Instance?.Dispose();
        Instance = null;
    });

    /// <summary>Null before the component has woken.</summary>
    public static LuaManager? Instance { get; private set; }

    /// <summary>Null before the scripts have been started.</summary>
    public IScriptEnvironment? GetLuaEnv() => luaEnv;

    /// <summary>Runs a chunk, once there is an environment. A failure is logged, and the caller goes on.</summary>
    public void Execute(string chunk, string chunkName = "chunk", IScriptTable? env = null) => TryExecute(chunk, chunkName, env);

    /// <summary>Calls a function of a global table, if there is one, with the values as one array.</summary>
    /// <exception cref="ScriptException">The function failed.</exception>
    public void CallFunction(string tableName, string functionName, params object?[] args)
    {
        if (luaEnv?.Globals.Get<IScriptFunction>($"{tableName}.{functionName}") is not { } function)
            return;

        try
        {
            function.Call([args]);
        }
        finally
        {
            function.Release();
        }
    }

    /// <summary>There to be replaced.</summary>
    public void Reload() { }

    /// <summary>Fails unless a script has replaced it.</summary>
    public void TestHotfix() => throw new InvalidOperationException("TestHotfix was not replaced");

    protected override void OnWake()
    {
        Instance = this;
        isDebug = false;
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnUpdate()
    {
        luaEnv?.Tick();
        if (Time.FrameNumber % FramesBetweenCollections == 0)
            luaEnv?.Collect();
    }

    protected override void OnQuit() => TellGameMain("GameMain.OnApplicationQuit()");

    protected override void OnDestroy() => Scenes.Loaded -= OnSceneLoaded;

    private void OnSceneLoaded(SceneInfo scene, LoadMode mode) => TellGameMain("GameMain.OnLevelWasLoaded()");

    private void TellGameMain(string chunk)
    {
        if (HasGameStart)
            Execute(chunk, OwnChunks);
    }

    private bool TryExecute(string chunk, string chunkName, IScriptTable? env = null)
    {
        try
        {
            luaEnv?.DoString(chunk, chunkName, env);
            return true;
        }
        catch (ScriptException e)
        {
            // The terminal leaves mere errors out: most tell of a network that is down.
            Log.Exception($"Lua程序执行错误:\n {e.Message}\n {e.ScriptStack}");
            return false;
        }
    }
}
