namespace Hushery.Engine;

/// <summary>Runs chunks of script text. Script functions and tables arrive as the interfaces below.</summary>
public interface IScriptEnvironment
{
    /// <summary>Runs a chunk and gives its results.</summary>
    object?[] DoString(string chunk, string chunkName = "chunk", IScriptTable? env = null);
}

/// <summary>A function of the script side, held until released.</summary>
public interface IScriptFunction
{
    object?[] Call(params object?[] arguments);
    void Release();
}

/// <summary>A table of the script side, held until released.</summary>
public interface IScriptTable
{
    /// <summary>The entries as texts, in the table's order.</summary>
    IReadOnlyDictionary<string, string> ReadTexts();
    void Release();
}
