using Hushery.Engine;
using UGUI;

/// <summary>The gate before all developer tools. No setting, reply or script moves it, so it must never become hot-patchable.</summary>
[ScriptVisible]
public static class DeveloperTools
{
    public static bool Allowed => RunKind.Current is { HasLocalServices: true } or { IsDebugBuild: true };

    /// <summary>For a tool's opening hook. Where the tools are not allowed, closes its form unseen and answers false.</summary>
    internal static bool Admit(Component tool)
    {
        if (Allowed)
            return true;

        Log.Warning($"{tool.GetType().Name} is closed: this run has no developer tools.");
        if (tool.SceneObject.GetInAncestors<CUIForm>() is { } form)
        {
            form.Close();
            form.SceneObject.ActiveSelf = false;
        }

        return false;
    }
}
