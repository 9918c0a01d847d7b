using Hushery.Engine;

/// <summary>Describes one value of a script, for scripts that inspect themselves.</summary>
[ScriptVisible]
public class LuaValueInfo
{
    public string? name;
    public string? valueType;
    public string? valueStr;
    public bool isValue;
}
