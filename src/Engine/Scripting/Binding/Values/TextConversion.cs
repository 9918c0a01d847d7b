/*
 * Strings and nil fit at cost 0; a number doesn't, although Lua itself would turn it into text.
 * Null is pushed as nil.
 */
namespace Hushery.Engine;

internal sealed class TextConversion : Conversion<string?>
{
    public override int Cost(LuaState lua, int index) => lua.TypeAt(index) is LuaType.String or LuaType.Nil ? 0 : NoFit;

    public override string? Read(LuaState lua, int index) => lua.TextAt(index);

    public override void Push(LuaState lua, string? value)
    {
        if (value == null)
            lua.PushNil();
        else
            lua.Push(value);
    }
}
