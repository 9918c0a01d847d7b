/*
 * Converts values whose C# type isn't known beforehand: Read goes by the Lua type, Push by the
 * runtime type. ObjectConversion hands it what needs no special reading, and Push hands strings,
 * value types and byte arrays on to the conversion of their own type.
 */
using System.Runtime.CompilerServices;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>The conversion of "object": each value goes as what it is. Every other overload that fits comes first.</summary>
internal sealed unsafe class AnyConversion : Conversion<object?>
{
    public static readonly AnyConversion Instance = new();

    /// <summary>
    /// Above the 50 of an object that fits through an interface, yet below NoFit.
    /// </summary>
    public override int Cost(LuaState lua, int index) => 100;

    public override object? Read(LuaState lua, int index) => lua.TypeAt(index) switch
    {
        LuaType.Boolean => lua_toboolean(lua.L, index) != 0,
        LuaType.Number when lua_isinteger(lua.L, index) != 0 => Narrowed(lua_tointegerx(lua.L, index, null)),
        LuaType.Number => lua_tonumberx(lua.L, index, null),
        LuaType.String => lua.TextAt(index),
        LuaType.Table => new LuaTable(lua, index),
        LuaType.Function => new LuaFunction(lua, index),
        LuaType.Thread => new LuaCoroutine(lua, index),
        LuaType.Userdata when lua.Objects.At(index) is var value and not DestroyedObject => RuntimeHelpers.GetObjectValue(value),
        _ => null,
    };

    public override void Push(LuaState lua, object? value)
    {
        if (value == null)
            lua.PushNil();
        else if (value is LuaReference own)
            own.PushTo(lua);
        else if (value is string or ValueType || value.GetType() == typeof(byte[]))
            For(value.GetType()).PushBoxed(lua, value);
        else
            lua.Objects.Push(value);
    }

    /// <summary>
    /// The cast drops the upper bits: 7 comes back equal and is boxed as int, while 3000000000
    /// turns negative, differs and stays a long. Without the cast to object, the conditional would
    /// widen the int to long again.
    /// </summary>
    private static object Narrowed(long value) => value == (int)value ? (object)(int)value : value;
}
