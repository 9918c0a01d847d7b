using Hushery.Engine;
using UGUI;

/// <summary>The gate before all developer tools. No setting, reply or script moves it, so it must never become hot-patchable.</summary>
[ScriptVisible]
public static class DeveloperTools
{
    public static bool Allowed => RunKind.Current is { HasLocalServices: true } or { IsDebugBuild: true };

    /// <summary>Where the tools are not allowed, closes the form that this part of a tool lies on and answers false.</summary>
    internal static bool Admit(Component tool)
    {
        if (Allowed)
            return true;

        Log.Warning($"{tool.GetType().Name} is closed: this run has no developer tools.");
        tool.SceneObject.GetInAncestors<CUIForm>()?.Close();
        return false;
    }
}
