using Hushery.Engine;

/// <summary>The templates of the debug forms. Their bundle is no part of the launch: load one of them before opening any.</summary>
[ScriptVisible]
public static class CUIID
{
    public const string Canvas_Log = Folder + "Canvas_Log.prefab";
    public const string Canvas_Debug = Folder + "Canvas_Debug.prefab";
    public const string Canvas_Test = Folder + "Canvas_Test.prefab";
    public const string Canvas_Lua = Folder + "Canvas_Lua.prefab";
    public const string Canvas_Dump_Res = Folder + "Canvas_Dump_Res.prefab";
    public const string Canvas_Dump_AB = Folder + "Canvas_Dump_AB.prefab";
    public const string Canvas_GoogleSDK = Folder + "Canvas_GoogleSDK.prefab";
    public const string Canvas_Demos = Folder + "Canvas_Demos.prefab";

    // Older canvases. They have no template, and nothing opens them.
    public const string Canvas_Main = OlderFolder + "Canvas_Main.prefab";
    public const string Canvas_Level = OlderFolder + "Canvas_Level.prefab";
    public const string Canvas_Play = OlderFolder + "Canvas_Play.prefab";
    public const string Canvas_PopupTips = OlderFolder + "Canvas_PopupTips.prefab";
    public const string Canvas_Guide = OlderFolder + "Canvas_Guide.prefab";
    public const string Canvas_Setting = OlderFolder + "Canvas_Setting.prefab";

    private const string Folder = "Assets/Bundle/Debug/", OlderFolder = "Assets/Bundle/UI/";
}
