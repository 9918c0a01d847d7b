/*
 * Reads Lua numbers as floating-point or decimal types, preferring double, and pushes them as
 * doubles.
 */
using System.Numerics;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

internal sealed unsafe class FloatConversion<T> : Conversion<T> where T : INumberBase<T>
{
    private const int FromInteger = 5;

    private readonly int own = typeof(T) == typeof(double) ? 0 : 1;

    /// <summary>
    /// 2.5 costs double 0 and float 1. The integer 3 costs them 5 and 6, more than an integer type
    /// or an enumeration asks.
    /// </summary>
    public override int Cost(LuaState lua, int index) =>
        lua.TypeAt(index) != LuaType.Number ? NoFit : lua_isinteger(lua.L, index) != 0 ? own + FromInteger : own;

    public override T Read(LuaState lua, int index) => T.CreateChecked(lua_tonumberx(lua.L, index, null));

    public override void Push(LuaState lua, T value) => lua_pushnumber(lua.L, double.CreateTruncating(value));
}
