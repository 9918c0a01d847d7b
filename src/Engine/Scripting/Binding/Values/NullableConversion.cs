/*
 * Adds nil, at cost 0, to what the conversion of the underlying type accepts; other values keep
 * that conversion's cost and reading, and null is pushed as nil.
 */
namespace Hushery.Engine;

internal sealed class NullableConversion<T> : Conversion<T?> where T : struct
{
    private readonly Conversion<T> inner = (Conversion<T>)For(typeof(T));

    public override int Cost(LuaState lua, int index) => lua.IsNil(index) ? 0 : inner.Cost(lua, index);

    public override T? Read(LuaState lua, int index) => lua.IsNil(index) ? null : inner.Read(lua, index);

    public override void Push(LuaState lua, T? value)
    {
        if (value is { } present)
            inner.Push(lua, present);
        else
            lua.PushNil();
    }
}
