namespace Hushery.Engine;

/// <summary>
/// One state of the script runtime; it belongs to the main thread. Where no type is asked for, a script's values arrive as
/// bool, int (long when it doesn't fit), double, string, <see cref="IScriptTable"/>, <see cref="IScriptFunction"/> or the C# object itself.
/// Once disposed, it and its handles do nothing and give default values.
/// </summary>
public interface IScriptEnvironment : IDisposable
{
    IScriptTable Globals { get; }

    /// <summary>Runs a chunk and gives its results.</summary>
    /// <exception cref="ScriptException">The chunk is no valid text, or it failed.</exception>
    object?[] DoString(string chunk, string chunkName = "chunk", IScriptTable? env = null);

    /// <summary>Adds a place where "require" looks after the added modules. The loader gives null for a name that it doesn't know.</summary>
    void AddLoader(Func<string, ScriptSource?> loader);

    /// <summary>Adds a module that is made at its first "require". Reading a name that it lacks raises "module.name is not offered".</summary>
    void AddModule(string name, Func<IScriptEnvironment, IScriptTable> make);

    /// <summary>The same for a module written in Lua, whose text returns its table.</summary>
    void AddModule(string name, Func<string> source);

    IScriptTable NewTable();

    /// <summary>A script function that runs the delegate by the value rules. Its out parameters are further results, and what it throws is a script error.</summary>
    IScriptFunction NewFunction(string name, Delegate body);

    /// <summary>The upkeep of a frame: lets go of what the other side no longer uses.</summary>
    void Tick();

    /// <summary>A full collection of the scripts' garbage.</summary>
    void Collect();
}
