/*
 * Reads and pushes structs through the object table; Read unboxes, which demands the exact type,
 * so Cost must accept first.
 */
namespace Hushery.Engine;

/// <summary>Structs are copied both ways.</summary>
internal sealed class StructConversion<T> : Conversion<T> where T : struct
{
    public override int Cost(LuaState lua, int index) => lua.Objects.Find(index) is T ? 0 : NoFit;

    public override T Read(LuaState lua, int index) => (T)lua.Objects.At(index);

    public override void Push(LuaState lua, T value) => lua.Objects.PushStruct(value);
}
