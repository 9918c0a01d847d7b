using Hushery.Engine;

/// <summary>Hosts the script layer.</summary>
[HotPatchable]
public class LuaManager : Component
{
    protected IScriptEnvironment? luaEnv;

    static LuaManager() => ProcessState.Register(() => Instance = null);

    /// <summary>Null before the component has woken.</summary>
    public static LuaManager? Instance { get; private set; }

    /// <summary>Null before the scripts have been started.</summary>
    public IScriptEnvironment? GetLuaEnv() => luaEnv;

    protected override void OnWake() => Instance = this;
}
