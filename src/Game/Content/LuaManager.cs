using Hushery.Engine;
using UGUI;

/// <summary>Hosts the script layer.</summary>
[HotPatchable]
public class LuaManager : Component
{
    protected IScriptEnvironment? luaEnv;
    private bool isStartup;

    static LuaManager() => ProcessState.Register(() => Instance = null);

    /// <summary>Null before the component has woken.</summary>
    public static LuaManager? Instance { get; private set; }

    /// <summary>Null before the scripts have been started.</summary>
    public IScriptEnvironment? GetLuaEnv() => luaEnv;

    public void Startup()
    {
        if (isStartup)
        {
            LOG.Error("重复Startup!!!!!");
            return;
        }

        isStartup = true;
        var form = CUIManager.Instance.OpenForm(UIFormName.LoadingForm, false, true, false);
        form?.SceneObject.Get<LaunchLoadingForm>()?.SetStep("config loading.....");
    }

    protected override void OnWake() => Instance = this;
}
