using Hushery.Engine;
using Trelvan.SDK.Foundation;

// Making the environment, feeding it modules, and ending it.
public partial class LuaManager
{
    /// <summary>A new environment over the same package. It requires the main module, but does not start it.</summary>
    public void Restart()
    {
        if (luaEnv != null && !HasGameStart)
        {
            Log.Error("The main module asked for a restart while it was being loaded. It would do so again for ever.");
            return;
        }

        EndScripts();
        InitLuaEnv();
    }

    /// <summary>Ends the scripts of a player who has left, so that none of them acts for the next. A new start is allowed again.</summary>
    internal void Stop()
    {
        EndScripts();
        HasGameStart = mIsStartup = false;
    }

    public void ReloadScript(string scriptName)
    {
        Execute($"package.loaded['{scriptName}'] = nil", OwnChunks);
        LoadScript(scriptName);
    }

    /// <summary>The source of a module of the package; null, with a log line, when there is none.</summary>
    public byte[]? CustomLoader(string moduleName)
    {
        if (FindKey(moduleName) is { } key)
            return luaBundle!.Pop(key);

        Log.Error("ab未发现lua文件:" + moduleName);
        return null;
    }

    internal void InitLuaEnv()
    {
        luaEnv = new LuaEnvironment(typeof(LuaManager).Assembly, typeof(SdkSettings).Assembly);
        foreach (var reply in UserDataManager.ReplyTypes)
            ScriptTypes.Register(reply);
        HasGameStart = false;
        searchPaths = [""];
        luaEnv.AddLoader(name => CustomLoader(name) is { } source ? new ScriptSource(FindKey(name) ?? name, source) : null);
        luaEnv.AddModule("rapidjson", JsonModule.Make);
        luaEnv.AddModule("lpeg", () => EmbeddedModules.Read("lpeg"));
        luaEnv.AddModule("pb", ProtobufModule.Make);
        luaEnv.AddModule("ffi", () => EmbeddedModules.Read("ffi"));
        LoadScript("GameMain");

        luaUpdater = SceneObject.Get<LuaUpdater>() ?? SceneObject.AddComponent<LuaUpdater>();
        luaUpdater.OnInit(luaEnv);
        HasGameStart = true;
    }

    private void LoadScript(string scriptName) => Execute($"require('{scriptName}')", OwnChunks);

    private void EndScripts()
    {
        // Forms and message listeners would outlive the environment whose views they serve.
        Execute("if logic and logic.UIMgr then logic.UIMgr:CloseAll() end", OwnChunks);
        Execute("if GameMain and GameMain.Shutdown then GameMain.Shutdown() end", OwnChunks);
        Dispose();
    }

    private void Dispose()
    {
        luaUpdater?.OnDispose();
        try
        {
            luaEnv?.Dispose();
        }
        catch (Exception e)
        {
            Log.Error($"{e.Message}\n{e.StackTrace}");
        }

        luaEnv = null;
    }

    private string? FindKey(string moduleName) => searchPaths
        .Select(prefix => ((prefix + moduleName).Replace('.', '/') + ".lua").ToLowerInvariant())
        .FirstOrDefault(key => luaBundle?.Pop(key) != null);
}
