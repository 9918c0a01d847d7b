using Hushery.Engine;

/// <summary>Small services that scripts call, and the flags that they share with the launch.</summary>
[ScriptVisible]
public static partial class LuaHelper
{
    /// <summary>New content has to be loaded before the game goes on.</summary>
    public static bool isHotUpdate;

    // These three are the scripts' own; they outlast a restart of the environment.
    public static bool isHotfixPanel;
    public static bool isEnd2;
    public static int LimitTimeActivity;

    static LuaHelper() => ProcessState.Register(() =>
    {
        isHotUpdate = isHotfixPanel = isEnd2 = false;
        LimitTimeActivity = 0;
        SkeletonMaterial = null!;
        ClearBooks();
        ClearItemTemplates();
    });
}
