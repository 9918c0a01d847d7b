namespace Hushery.Engine;

/// <summary>Bytes are a script's string as it is. An overload that takes text comes first.</summary>
internal sealed class BytesConversion : Conversion<byte[]?>
{
    public override int Cost(LuaState lua, int index) => lua.TypeAt(index) is LuaType.String or LuaType.Nil ? 1 : NoFit;

    public override byte[]? Read(LuaState lua, int index) => lua.IsNil(index) ? null : lua.BytesAt(index).ToArray();

    public override void Push(LuaState lua, byte[]? value)
    {
        if (value == null)
            lua.PushNil();
        else
            lua.Push(value);
    }
}
