/*
 * Matches script values to one class or interface type. Cost ranks the fit by Lua type, and Read
 * then makes a delegate, a routine or a collection, or leaves the value to AnyConversion. The
 * special readings are settled once per type, in the fields.
 */
using System.Collections;

namespace Hushery.Engine;

/// <summary>
/// Objects go by reference. A function can also stand for a delegate, a routine or its own handle, and a table for its handle
/// or, as a copy, for a collection.
/// </summary>
internal sealed class ObjectConversion<T> : Conversion<T?> where T : class
{
    private const int ThroughInterface = 50;

    private readonly Type type = typeof(T);
    private readonly TableCopy? copy = TableCopy.Into(typeof(T));
    /// <summary>
    /// A delegate type counts only if the parameters of its Invoke pass Parameter.AllCross;
    /// otherwise a function doesn't fit it.
    /// </summary>
    private readonly bool isDelegate = typeof(T).IsSubclassOf(typeof(MulticastDelegate)) && Parameter.AllCross(typeof(T).GetMethod("Invoke")!);

    public override int Cost(LuaState lua, int index) => lua.TypeAt(index) switch
    {
        LuaType.Userdata => lua.Objects.At(index) switch
        {
            T value => Distance(value.GetType()),
            DestroyedObject => 1,
            _ => NoFit,
        },
        LuaType.Nil => 1,
        LuaType.Function => isDelegate ? 0 : type == typeof(IScriptFunction) ? 1 : type == typeof(IEnumerator) ? 2 : NoFit,
        LuaType.Table => type == typeof(IScriptTable) ? 0 : copy?.Cost(lua, index) ?? NoFit,
        _ => NoFit,
    };

    public override T? Read(LuaState lua, int index) => (T?)(lua.TypeAt(index) switch
    {
        LuaType.Function when isDelegate => lua.Delegates.Of(index, type),
        LuaType.Function when type == typeof(IEnumerator) => new ScriptRoutine(lua, index),
        LuaType.Table when copy != null => copy.Read(lua, index),
        _ => AnyConversion.Instance.Read(lua, index),
    });

    public override void Push(LuaState lua, T? value) => AnyConversion.Instance.Push(lua, value);

    /// <summary>
    /// Counts the base classes from the object up to the wanted type: 0 for the class itself, 1 for
    /// its direct base. An interface is never met on that walk and costs 50, so an overload naming
    /// a nearer class wins.
    /// </summary>
    private int Distance(Type actual)
    {
        var steps = 0;
        for (var at = actual; at != null; at = at.BaseType, steps++)
        {
            if (at == type)
                return steps;
        }
        return ThroughInterface;
    }
}
