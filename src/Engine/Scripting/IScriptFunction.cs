namespace Hushery.Engine;

/// <summary>A function of the script side, held until it is released or collected.</summary>
public interface IScriptFunction
{
    /// <exception cref="ScriptException">The function failed.</exception>
    object?[] Call(params object?[] arguments);

    void Release();
}
