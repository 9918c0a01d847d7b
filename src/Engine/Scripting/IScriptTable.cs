namespace Hushery.Engine;

/// <summary>A table of the script side, held until it is released or collected. Two handles of one table are equal.</summary>
public interface IScriptTable
{
    /// <summary>An entry, past any metatable. Null stands for nil; any C# object is a value that equals only itself.</summary>
    object? this[object key] { get; set; }

    /// <summary>What "#" gives without a metatable.</summary>
    int Length { get; }

    /// <summary>Also serves as a mark that a table carries through a script.</summary>
    IScriptTable? Metatable { get; set; }

    /// <summary>
    /// What a script finds at a key or a dotted path, as any type that the value rules allow: a delegate, a handle, a number.
    /// The default value when the path leads nowhere, or to another kind of value.
    /// </summary>
    /// <exception cref="ScriptException">A metamethod on the way failed.</exception>
    T? Get<T>(string path);

    /// <summary>The entries as they are now, in the table's order.</summary>
    IReadOnlyList<KeyValuePair<object, object>> ReadEntries();

    /// <summary>The entries as texts, in the table's order.</summary>
    IReadOnlyDictionary<string, string> ReadTexts();

    void Release();
}
