/*
 * Fits a text of exactly one UTF-16 unit, at cost 2, so that an overload taking string wins.
 */
namespace Hushery.Engine;

/// <summary>A character is a text of one.</summary>
internal sealed class CharConversion : Conversion<char>
{
    public override int Cost(LuaState lua, int index) => lua.TextAt(index) is [_] ? 2 : NoFit;

    public override char Read(LuaState lua, int index) => lua.TextAt(index)![0];

    public override void Push(LuaState lua, char value) => lua.Push(value.ToString());
}
