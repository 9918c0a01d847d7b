using System.Runtime.CompilerServices;

namespace Hushery.Engine;

/// <summary>Enumerations are integers both ways. An overload that takes a plain integer comes first.</summary>
internal sealed class EnumConversion<T, TNumber> : Conversion<T> where T : struct where TNumber : struct
{
    private readonly Conversion<TNumber> number = (Conversion<TNumber>)For(typeof(TNumber));

    public override int Cost(LuaState lua, int index) => number.Cost(lua, index) is var cost and not NoFit ? cost + 2 : NoFit;

    public override T Read(LuaState lua, int index) => Unsafe.BitCast<TNumber, T>(number.Read(lua, index));

    public override void Push(LuaState lua, T value) => number.Push(lua, Unsafe.BitCast<T, TNumber>(value));
}
