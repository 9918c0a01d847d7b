using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

[ScriptVisible]
public static class EngineObjectExtention
{
    /// <summary>There is no object, or it has been destroyed.</summary>
    public static bool IsNull([NotNullWhen(false)] this EngineObject? obj) => !obj.Exists();

    public static bool CheckNull([NotNullWhen(false)] this EngineObject? obj) => !obj.Exists();
}
