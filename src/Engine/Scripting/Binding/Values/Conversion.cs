using System.Collections.Concurrent;
using System.Linq.Expressions;

namespace Hushery.Engine;

/// <summary>How the values of one C# type cross to scripts and back. Indexes count from the bottom of the stack.</summary>
internal abstract class Conversion
{
    public const int NoFit = int.MaxValue;

    private static readonly ConcurrentDictionary<Type, Conversion> known = new();

    /// <summary>False for spans and pointers, which no script can hold.</summary>
    public static bool Exists(Type type) => !(type.IsByRefLike || type.IsByRef || type.IsPointer || type.IsFunctionPointer);

    public static Conversion For(Type type) => known.GetOrAdd(type, Choose);

    /// <summary>How badly a script's value fits: 0 for its natural type, up to <see cref="NoFit"/>. Overloads are chosen by it.</summary>
    public abstract int Cost(LuaState lua, int index);

    public abstract object? ReadBoxed(LuaState lua, int index);

    public abstract object? ReadBoxedResult(LuaState lua, int index, string of);

    public abstract void PushBoxed(LuaState lua, object? value);

    /// <summary>A call of one of the typed methods, for code that is being compiled.</summary>
    public Expression Express(string method, params Expression[] arguments) =>
        Expression.Call(Expression.Constant(this), GetType().GetMethod(method)!, arguments);

    private static Conversion Choose(Type type) => type.IsEnum
        ? Make(typeof(EnumConversion<,>), type, type.GetEnumUnderlyingType())
        : Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => new BooleanConversion(),
            TypeCode.String => new TextConversion(),
            TypeCode.Char => new CharConversion(),
            >= TypeCode.SByte and <= TypeCode.UInt64 => Make(typeof(IntegerConversion<>), type),
            >= TypeCode.Single and <= TypeCode.Decimal => Make(typeof(FloatConversion<>), type),
            _ when type == typeof(object) => AnyConversion.Instance,
            _ when type == typeof(byte[]) => new BytesConversion(),
            _ when Nullable.GetUnderlyingType(type) is { } inner => Make(typeof(NullableConversion<>), inner),
            _ when type.IsValueType => Make(typeof(StructConversion<>), type),
            _ => Make(typeof(ObjectConversion<>), type),
        };

    private static Conversion Make(Type definition, params Type[] arguments) => (Conversion)Activator.CreateInstance(definition.MakeGenericType(arguments))!;
}

/// <inheritdoc/>
internal abstract class Conversion<T> : Conversion
{
    /// <summary>Reads a value that fits.</summary>
    public abstract T Read(LuaState lua, int index);

    public abstract void Push(LuaState lua, T value);

    /// <summary>Reads what a script function returned. Nothing stands for the default value.</summary>
    public T ReadResult(LuaState lua, int index, string of) =>
        lua.IsNil(index) ? default!
        : Cost(lua, index) != NoFit ? Read(lua, index)
        : throw new ScriptException($"a script function gave {lua.Describe(index)} for {of}, which needs {typeof(T).ScriptName()}");

    public sealed override object? ReadBoxed(LuaState lua, int index) => Read(lua, index);

    public sealed override object? ReadBoxedResult(LuaState lua, int index, string of) => ReadResult(lua, index, of);

    public sealed override void PushBoxed(LuaState lua, object? value) => Push(lua, (T)value!);
}
