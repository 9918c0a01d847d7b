/*
 * Takes booleans only, because Cost refuses other types; lua_toboolean alone would read a 0 or a
 * text as true.
 */
namespace Hushery.Engine;

internal sealed class BooleanConversion : Conversion<bool>
{
    public override int Cost(LuaState lua, int index) => lua.TypeAt(index) == LuaType.Boolean ? 0 : NoFit;

    public override bool Read(LuaState lua, int index) => LuaApi.lua_toboolean(lua.L, index) != 0;

    public override void Push(LuaState lua, bool value) => lua.Push(value);
}
