using System.Collections;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>The entries of arrays, lists and maps, for the prelude's metamethods. A name that can be no key is left to the members.</summary>
internal static class Collections
{
    public static int Count(LuaState lua)
    {
        var collection = Read(lua, out _);
        lua.Push(collection is ICollection counted ? counted.Count : collection.Cast<object>().Count());
        return 1;
    }

    /// <summary>Gives keys and values in turn, and their number. It is a copy, so a loop may change the collection.</summary>
    public static int Entries(LuaState lua)
    {
        var collection = Read(lua, out var shape);
        var (keys, values) = (Conversion.For(shape.Key ?? typeof(int)), Conversion.For(shape.Value));
        var filled = 0;
        lua_createtable(lua.L, 0, 0);
        if (collection is IDictionary map)
        {
            foreach (DictionaryEntry entry in map)
                Add(entry.Key, entry.Value);
        }
        else
        {
            foreach (var value in collection)
                Add(filled / 2, value);
        }
        lua.Push(filled);
        return 2;

        void Add(object key, object? value)
        {
            keys.PushBoxed(lua, key);
            lua_rawseti(lua.L, -2, ++filled);
            values.PushBoxed(lua, value);
            lua_rawseti(lua.L, -2, ++filled);
        }
    }

    /// <summary>Takes a collection and a key; gives true and the value, or nothing for a member's name.</summary>
    public static int GetEntry(LuaState lua)
    {
        var collection = Read(lua, out var shape);
        if (IsMemberName(lua, shape))
            return 0;
        var value = collection is IDictionary map
            ? lua.IsNil(2) ? null : map[Key(lua, shape)]
            : List(lua, collection, out var index)[index];
        lua.Push(true);
        if (value == null)
            lua.PushNil();
        else
            Conversion.For(shape.Value).PushBoxed(lua, value);
        return 2;
    }

    /// <summary>Takes a collection, a key and a value; gives true, or nothing for a member's name. Nil takes an entry out of a map.</summary>
    public static int SetEntry(LuaState lua)
    {
        var collection = Read(lua, out var shape);
        if (IsMemberName(lua, shape))
            return 0;
        if (collection is not IDictionary map)
            List(lua, collection, out var index)[index] = Take(lua, 3, shape.Value, "a value");
        else if (lua.IsNil(3))
            map.Remove(Key(lua, shape));
        else
            map[Key(lua, shape)] = Take(lua, 3, shape.Value, "a value");
        lua.Push(true);
        return 1;
    }

    private static IEnumerable Read(LuaState lua, out CollectionShape shape)
    {
        var collection = lua.Objects.At(1);
        if (collection is DestroyedObject gone)
            throw gone.Refuse("An entry");
        shape = CollectionShape.Of(collection.GetType())!;
        return (IEnumerable)collection;
    }

    private static bool IsMemberName(LuaState lua, CollectionShape shape) =>
        lua.TypeAt(2) == LuaType.String && (shape.Key == null || Conversion.For(shape.Key).Cost(lua, 2) == Conversion.NoFit);

    private static object Key(LuaState lua, CollectionShape shape) =>
        Take(lua, 2, shape.Key!, "a key") ?? throw new ScriptException($"{lua.Describe(1)} can't take nil as a key");

    private static IList List(LuaState lua, IEnumerable collection, out int index)
    {
        if (collection is not IList list)
            throw new ScriptException($"{lua.Describe(1)} has no indexes; walk it with pairs");
        index = (int)Take(lua, 2, typeof(int), "an index")!;
        if (index < 0 || index >= list.Count)
            throw new ScriptException($"index {index} is outside a {lua.Describe(1)} of {list.Count}; it counts from 0, and pairs walks it");
        return list;
    }

    private static object? Take(LuaState lua, int index, Type type, string role) =>
        Conversion.For(type) is var conversion && conversion.Cost(lua, index) != Conversion.NoFit
            ? conversion.ReadBoxed(lua, index)
            : throw new ScriptException($"{lua.Describe(1)} can't take {lua.Describe(index)} as {role}");
}
