using System.Collections;
using Hushery.Engine;
using UGUI;

/// <summary>Hosts the script layer.</summary>
[HotPatchable]
public class LuaManager : Component
{
    protected IScriptEnvironment? luaEnv;

    /// <summary>A start was asked for. Cleared when another account has logged in, so that the scripts start anew.</summary>
    public bool mIsStartup;

    static LuaManager() => ProcessState.Register(() => Instance = null);

    /// <summary>Null before the component has woken.</summary>
    public static LuaManager? Instance { get; private set; }

    /// <summary>Null before the scripts have been started.</summary>
    public IScriptEnvironment? GetLuaEnv() => luaEnv;

    /// <summary>Runs a chunk, once there is a script runtime.</summary>
    public void Execute(string chunk, string chunkName = "chunk", IScriptTable? env = null) { }

    /// <summary>Calls a function of a global table, once there is a script runtime.</summary>
    public void CallFunction(string tableName, string functionName, params object?[] args) { }

    public void Startup()
    {
        if (mIsStartup)
        {
            LOG.Error("重复Startup!!!!!");
            return;
        }

        mIsStartup = true;
        var form = CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        if (form?.SceneObject.Get<LaunchLoadingForm>() is not { } loading)
            return;

        loading.SetStep("config loading.....");
        StartRoutine(Load(loading));
    }

    private static IEnumerator Load(LaunchLoadingForm loading)
    {
        while (loading.Exists() && loading.RootCanvasGroup.Alpha < 1)
            yield return null;

        if (!loading.Exists())
            yield break;

        loading.SetMiniProgressStage(false);
        ABSystem.ui.BannerLoadOk = true;
        loading.StartLoading(_ =>
        {
            loading.SetStep("Start-up finished");
            Log.Warning("Start-up finished; there are no scripts to run yet.");
        });
    }

    protected override void OnWake() => Instance = this;
}
