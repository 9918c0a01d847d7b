/*
 * Runs the scripts' Update, LateUpdate and FixedUpdate from delegates that OnInit caches.
 * LuaManager calls OnInit after the main module has been required, so that its globals can be
 * found, and OnDispose before it disposes of the environment, so that no phase calls into a dead
 * one.
 */
using Hushery.Engine;

/// <summary>Hands the three phases of the frame to the scripts' global functions of those names.</summary>
[HotPatchable]
public class LuaUpdater : Component
{
    private Action<float, float>? luaUpdate;
    private Action? luaLateUpdate;
    private Action<float>? luaFixedUpdate;

    /// <summary>Looks the functions up once: one that is defined later is not seen.</summary>
    public void OnInit(IScriptEnvironment luaEnv)
    {
        luaUpdate = luaEnv.Globals.Get<Action<float, float>>("Update");
        luaLateUpdate = luaEnv.Globals.Get<Action>("LateUpdate");
        luaFixedUpdate = luaEnv.Globals.Get<Action<float>>("FixedUpdate");
    }

    public void Restart(IScriptEnvironment luaEnv) => OnInit(luaEnv);

    public void OnDispose() => (luaUpdate, luaLateUpdate, luaFixedUpdate) = (null, null, null);

    protected override void OnUpdate() => Run(luaUpdate, nameof(luaUpdate), static update => update(Time.FrameTime, Time.UnscaledFrameTime));

    protected override void OnLateUpdate() => Run(luaLateUpdate, nameof(luaLateUpdate), static update => update());

    protected override void OnFixedUpdate() => Run(luaFixedUpdate, nameof(luaFixedUpdate), static update => update(Time.FixedStep));

    protected override void OnDestroy() => OnDispose();

    /// <summary>
    /// A script's failure is logged and the delegate stays set, so the function is called again in
    /// the next phase. The delegate comes in as an argument so that the lambdas can be static and
    /// capture nothing.
    /// </summary>
    private static void Run<T>(T? function, string name, Action<T> call) where T : Delegate
    {
        try
        {
            if (function != null)
                call(function);
        }
        catch (ScriptException e)
        {
            Log.Exception($"{name} err : {e.Message}\n{e.ScriptStack}");
        }
    }
}
