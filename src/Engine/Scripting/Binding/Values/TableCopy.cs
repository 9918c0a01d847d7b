/*
 * Turns a Lua table into a C# collection in three stages. Into picks the concrete type to make and
 * the conversions of its parts, Cost walks the entries to see whether they fit, and Read builds
 * the copy, relying on what Cost found. The table index must count from the bottom, as both walks
 * push onto the stack.
 */
using System.Collections;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>Copies a table into a new array, list or map. For an array or list its keys must be 1 to n.</summary>
internal sealed class TableCopy(Type made, Conversion? keys, Conversion values)
{
    private const int Copying = 2;

    /// <summary>Null for a type that no table can stand for.</summary>
    public static TableCopy? Into(Type type)
    {
        if (type.IsSZArray)
            return Conversion.Exists(type.GetElementType()!) ? new TableCopy(type, null, Conversion.For(type.GetElementType()!)) : null;
        var held = type.GenericTypeArguments;
        if (!type.IsAssignableTo(typeof(IEnumerable)) || !Array.TrueForAll(held, Conversion.Exists))
            return null;
        Type[] candidates = held.Length switch
        {
            1 => [typeof(List<>)],
            2 => [typeof(Dictionary<,>), typeof(OrderedDictionary<,>), typeof(SortedDictionary<,>)],
            _ => [],
        };
        // The first candidate that can be assigned wins: IReadOnlyList<int> gets a List<int>,
        // while HashSet<int> finds none and gives null.
        return candidates.Select(candidate => candidate.MakeGenericType(held)).FirstOrDefault(type.IsAssignableFrom) is { } made
            ? new TableCopy(made, held.Length == 2 ? Conversion.For(held[0]) : null, Conversion.For(held[^1]))
            : null;
    }

    /// <summary>That of the entry that fits worst.</summary>
    public unsafe int Cost(LuaState lua, int table)
    {
        lua.Reserve(LuaCall.Room);
        // Each step of lua_next leaves the key in this slot and the value above it. Popping only
        // the value keeps the key for the next step.
        var (key, length, worst) = (lua.Top + 1, (long)lua_rawlen(lua.L, table), 0);
        var count = 0;
        for (lua.PushNil(); lua_next(lua.L, table) != 0; lua.Pop(), count++)
        {
            // Without a key conversion, a key must be an integer from 1 to the raw length.
            var ofKey = keys?.Cost(lua, key)
                ?? (lua_isinteger(lua.L, key) != 0 && lua_tointegerx(lua.L, key, null) is > 0 and var at && at <= length ? 0 : Conversion.NoFit);
            worst = Math.Max(worst, Math.Max(ofKey, values.Cost(lua, key + 1)));
        }
        // Distinct keys within 1 to n are complete only if there are n of them: {1, 2, nil, 4}
        // with length 4 counts 3 and doesn't fit. An empty table costs just 2, and {1, 2} costs 2
        // for int[] but 102 for object[].
        return worst == Conversion.NoFit || (keys == null && count != length) ? Conversion.NoFit : worst + Copying;
    }

    public object Read(LuaState lua, int table)
    {
        lua.Reserve(LuaCall.Room);
        var next = lua.Top + 1;
        if (keys != null)
        {
            var map = (IDictionary)Activator.CreateInstance(made)!;
            for (lua.PushNil(); lua_next(lua.L, table) != 0; lua.Pop())
                map[keys.ReadBoxed(lua, next)!] = values.ReadBoxed(lua, next + 1);
            return map;
        }

        var length = (int)lua_rawlen(lua.L, table);
        var list = made.IsArray ? Array.CreateInstanceFromArrayType(made, length) : (IList)Activator.CreateInstance(made)!;
        // lua_rawgeti puts each value into the slot at "next", and the loop's Pop frees it again.
        // An array has its full length already and can't take Add, so it is filled by index.
        for (var i = 0; i < length; i++, lua.Pop())
        {
            lua_rawgeti(lua.L, table, i + 1);
            if (made.IsArray)
                list[i] = values.ReadBoxed(lua, next);
            else
                list.Add(values.ReadBoxed(lua, next));
        }
        return list;
    }
}
