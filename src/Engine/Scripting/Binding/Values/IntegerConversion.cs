/*
 * Matches Lua numbers to one integer type. Cost does the checking, for range and fraction, and
 * Read relies on it.
 */
using System.Numerics;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>Takes whole numbers within the type's range. A float without a fraction, such as 10 / 2, will do where nothing else fits.</summary>
internal sealed unsafe class IntegerConversion<T> : Conversion<T> where T : IBinaryInteger<T>, IMinMaxValue<T>
{
    private const int FromFloat = 8;

    /// <summary>
    /// Lua integers are signed 64-bit, so for ulong the upper limit saturates to long.MaxValue, and
    /// the lower stays 0.
    /// </summary>
    private readonly long least = long.CreateSaturating(T.MinValue), most = long.CreateSaturating(T.MaxValue);
    private readonly int own = typeof(T) == typeof(int) ? 0 : typeof(T) == typeof(long) ? 1 : 2;

    public override int Cost(LuaState lua, int index)
    {
        var isInteger = lua_isinteger(lua.L, index) != 0;
        // lua_tointegerx would also convert a string such as "10", so the type is checked first.
        if (!isInteger && lua.TypeAt(index) != LuaType.Number)
            return NoFit;
        int isWhole;
        var value = lua_tointegerx(lua.L, index, &isWhole);
        // For int, 5 costs 0, 5.0 costs 8, and 2.5 doesn't fit; nor does 300 for byte.
        return isWhole == 0 || value < least || value > most ? NoFit : isInteger ? own : own + FromFloat;
    }

    public override T Read(LuaState lua, int index) => T.CreateTruncating(lua_tointegerx(lua.L, index, null));

    public override void Push(LuaState lua, T value) => lua.Push(long.CreateTruncating(value));
}
