/*
 * Constant strings for tagging assets: given to ABMgr.AddAssetTag, Null holds nothing, while a
 * named tag holds the asset until removed or cleared.
 */
using Hushery.Engine;

/// <summary>Under which name an asset is held.</summary>
[ScriptVisible]
public static class AbTag
{
    public const string? Null = null;
    public const string Debug = "Debug";
    public const string Game = "Game";
    public const string Global = "Global";
    public const string Map = "Map";
    public const string Atlas = "Atlas";
    public const string Lua = "Lua";
    public const string Cat = "Cat";
    public const string DialogDisplay = "DialogDisplay";
}
