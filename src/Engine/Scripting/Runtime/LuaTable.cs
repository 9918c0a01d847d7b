/*
 * Gives C# access to a script's table. Most members go through With, which opens a stretch of the
 * stack with the table at its first slot and drops it afterwards; Get and ReadTexts call helpers
 * of the prelude instead. Indexer, length and entries use raw access, so they run no metamethods.
 * On a disposed state reads give default or empty results and writes do nothing.
 */
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

internal sealed class LuaTable : LuaReference, IScriptTable
{
    public LuaTable(LuaState lua, int index) : base(lua, index) { }

    public LuaTable(LuaState disposed) : base(disposed) { }

    private static AnyConversion Any => AnyConversion.Instance;

    public object? this[object key]
    {
        get => With(table =>
        {
            Any.Push(Lua, key);
            lua_rawget(Lua.L, table);
            return Any.Read(Lua, Lua.Top);
        });
        set => With(table =>
        {
            Any.Push(Lua, key);
            // Lua raises an error for such keys, which would jump over managed frames, so they are
            // refused before lua_rawset.
            if (Lua.IsNil(-1) || key is double.NaN or float.NaN)
                throw new ArgumentException("Neither nil nor NaN can be a key.", nameof(key));
            Any.Push(Lua, value);
            lua_rawset(Lua.L, table);
            return true;
        });
    }

    public int Length => With(table => (int)lua_rawlen(Lua.L, table));

    public IScriptTable? Metatable
    {
        // Without a metatable Lua pushes nothing, so -1 would then be the table itself.
        get => With(table => lua_getmetatable(Lua.L, table) == 0 ? null : new LuaTable(Lua, -1));
        set => With(table =>
        {
            Any.Push(Lua, (LuaTable?)value);
            return lua_setmetatable(Lua.L, table);
        });
    }

    public T? Get<T>(string path)
    {
        if (!CheckUsable())
            return default;
        using var call = Lua.BeginHelper("at");
        PushTo(Lua);
        Lua.Push(path);
        call.Run(1);
        var conversion = (Conversion<T>)Conversion.For(typeof(T));
        // A value that doesn't fit T gives default rather than an exception.
        return conversion.Cost(Lua, call.First) == Conversion.NoFit ? default : conversion.Read(Lua, call.First);
    }

    public IReadOnlyList<KeyValuePair<object, object>> ReadEntries() => With(table =>
    {
        List<KeyValuePair<object, object>> entries = [];
        // Nil starts the walk. With the table at 2, each key lies at 3 and its value at 4; Pop
        // removes only the value, as lua_next needs the key to go on.
        for (Lua.PushNil(); lua_next(Lua.L, table) != 0; Lua.Pop())
            entries.Add(new(Any.Read(Lua, table + 1) ?? Lua.Objects.At(table + 1), Any.Read(Lua, table + 2) ?? Lua.Objects.At(table + 2)));
        return entries;
    }) ?? [];

    public IReadOnlyDictionary<string, string> ReadTexts()
    {
        OrderedDictionary<string, string> texts = [];
        if (!CheckUsable())
            return texts;
        using var call = Lua.BeginHelper("texts");
        PushTo(Lua);
        call.Run(1);
        var flat = (string[])Conversion.For(typeof(string[])).ReadBoxed(Lua, call.First)!;
        // Keys and values alternate: a, 1, b, 2 gives two entries, in that order.
        for (var i = 0; i < flat.Length; i += 2)
            texts[flat[i]] = flat[i + 1];
        return texts;
    }

    public override string ToString() => "table";

    /// <summary>
    /// The stretch is gone when this returns, so work must give back a finished value, never a
    /// stack index or span.
    /// </summary>
    private T? With<T>(Func<int, T> work)
    {
        if (!TryBegin(out var call))
            return default;
        using (call)
            return work(call.First);
    }
}
