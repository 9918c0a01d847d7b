using Hushery.Engine;

/// <summary>How compiled code reaches the script layer. Without scripts nothing happens; a script's failure passes to the caller.</summary>
internal static class Scripts
{
    public static IScriptEnvironment? Current => LuaManager.Instance.Exists() ? LuaManager.Instance.GetLuaEnv() : null;

    /// <summary>The chunk's first result.</summary>
    public static object? Run(string chunk) => Current?.DoString(chunk).FirstOrDefault();

    /// <summary>Calls a function of "GameHelper".</summary>
    public static void Tell(string function, params object?[] values) => LuaManager.Instance?.CallFunction("GameHelper", function, values);
}
