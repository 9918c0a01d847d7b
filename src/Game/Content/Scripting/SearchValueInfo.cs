using Hushery.Engine;

/// <summary>A value of a script as a search has found it.</summary>
[ScriptVisible]
public class SearchValueInfo
{
    public object? value;
    public string? key;
    public LuaValueInfo? luaValueInfo;
}
