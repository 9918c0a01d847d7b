/*
 * Carries a call from a Lua stack to a .NET member and back. Of, Reading and Writing hand out one
 * cached instance per member and use; Cost rates how well the stack's values fit, and Call then
 * relies on a fit. Call first goes the slow way, ReadArguments, Invoke and pushing boxed results,
 * and switches to a compiled delegate once the member has proved busy. In both ways, first is the
 * stack index of the first argument and count the number of values given.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Hushery.Engine;

/// <summary>One method or constructor, or the reading or writing of a field, with the way of its values. All states share it.</summary>
internal sealed partial class Callable
{
    // Compiling takes a millisecond, and a screen that opens uses a hundred members once or twice.
    private const int CallsBeforeCompiling = 30;

    /// <summary>
    /// Tokens are unique only within a module, and the closed forms of a generic type share them,
    /// so the owner belongs to the key. Writes keeps apart the reading and writing of a field,
    /// which have the same token.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type Owner, int Token, bool Writes), Callable> known = new();

    private readonly MemberInfo member;
    /// <summary>
    /// Parameters follow the member's signature, while arguments are just those a script supplies,
    /// so an index into one need not fit the other.
    /// </summary>
    private readonly Parameter[] parameters, arguments;
    private readonly Conversion? result, eachOfRest;
    private readonly int required;
    private int calls;
    private Invoker? compiled;

    private Callable(MemberInfo member, Parameter[] parameters, Type resultType)
    {
        this.member = member;
        this.parameters = parameters;
        arguments = Array.FindAll(parameters, parameter => parameter.IsArgument);
        // One more than the index of the last argument that must be given: (a, b, c = 1) needs 2.
        // When none must be, FindLastIndex gives -1 and this becomes 0.
        required = Array.FindLastIndex(arguments, argument => !argument.IsOptional && argument.Each == null) + 1;
        eachOfRest = arguments is [.., var last] ? last.Each : null;
        result = resultType == typeof(void) ? null : Conversion.For(resultType);
    }

    public Type Owner => member.DeclaringType!;

    /// <summary>
    /// A constructor has no return type, so its declaring type stands in and the new object is
    /// pushed as the result.
    /// </summary>
    public static Callable Of(MethodBase method) => known.GetOrAdd((method.DeclaringType!, method.MetadataToken, false),
        _ => new Callable(method, Parameter.AllOf(method), (method as MethodInfo)?.ReturnType ?? method.DeclaringType!));

    /// <summary>Those that scripts can call. Of two that fit equally well the earlier wins, so a method hides its base's.</summary>
    public static Callable[] Among(IEnumerable<MethodBase> methods) => [.. methods.Where(Parameter.AllCross).Select(Of)];

    public static Callable Reading(MemberInfo member) => member is FieldInfo field
        ? known.GetOrAdd((field.DeclaringType!, field.MetadataToken, false), _ => new Callable(field, [], field.FieldType))
        : Of(((PropertyInfo)member).GetMethod!);

    public static Callable Writing(MemberInfo member) => member is FieldInfo field
        ? known.GetOrAdd((field.DeclaringType!, field.MetadataToken, true), _ => new Callable(field, [new("value", field.FieldType)], typeof(void)))
        : Of(((PropertyInfo)member).SetMethod!);

    /// <summary>How badly the values on the stack fit. Needing defaults or "params" counts half a step.</summary>
    public int Cost(LuaState lua, int first, int count)
    {
        if (count < required || (count > arguments.Length && eachOfRest == null))
            return Conversion.NoFit;
        // A "params" array is passed whole only if the count matches exactly and the last value
        // isn't nil and converts to the array. Otherwise the trailing values, possibly none, are
        // its elements.
        var spreads = Spreads(lua, first, count);
        var sum = spreads || count < arguments.Length ? 1 : 0;
        for (var i = 0; i < count; i++)
        {
            var cost = (spreads && i >= arguments.Length - 1 ? eachOfRest! : arguments[i].Conversion).Cost(lua, first + i);
            if (cost == Conversion.NoFit)
                return cost;
            // Costs are doubled so that the half step stays below one whole step: costs 0 and 1
            // give 2 on an exact fit, but 3 when a default is needed too.
            sum += 2 * cost;
        }
        return sum;
    }

    /// <summary>Calls with values that fit, pushes the results and gives their number.</summary>
    public int Call(LuaState lua, object? self, int first, int count)
    {
        if (compiled != null)
            return compiled(lua, self, first, count);
        // The 30th call compiles, yet still runs by reflection itself; later ones use the
        // delegate. Members with a "params" array or result parameters stay with reflection.
        if (++calls == CallsBeforeCompiling && eachOfRest == null && !Array.Exists(parameters, parameter => parameter.IsResult))
            compiled = Compile();

        var values = ReadArguments(lua, first, count);
        var returned = Invoke(self, values);
        lua.Reserve(LuaCall.Room);
        // Taken after the call, so the difference at the end covers only what is pushed here: the
        // return value first, then the result parameters in signature order, which reflection has
        // written back into values.
        var top = lua.Top;
        result?.PushBoxed(lua, returned);
        for (var i = 0; i < parameters.Length; i++)
        {
            if (parameters[i].IsResult)
                parameters[i].Conversion.PushBoxed(lua, values[i]);
        }
        return lua.Top - top;
    }

    public override string ToString() => $"({string.Join<Parameter>(", ", arguments)})";

    /// <summary>Whether the last values are the elements of a "params" array, and not that array itself.</summary>
    private bool Spreads(LuaState lua, int first, int count) =>
        eachOfRest != null
        && (count != arguments.Length || lua.IsNil(first + count - 1) || arguments[^1].Conversion.Cost(lua, first + count - 1) == Conversion.NoFit);

    private object?[] ReadArguments(LuaState lua, int first, int count)
    {
        // One slot for each parameter, as reflection demands; those that aren't arguments stay
        // null.
        var values = new object?[parameters.Length];
        var (next, end) = (first, first + count);
        for (var i = 0; i < values.Length; i++)
        {
            var parameter = parameters[i];
            if (parameter.Each is { } each && Spreads(lua, first, count))
            {
                // For (a, params b) with first 2 and count 4, end is 6: a comes from 2, and the
                // array holds the three values from 3 to 5.
                var rest = Array.CreateInstanceFromArrayType(parameter.Type, end - next);
                for (var k = 0; k < rest.Length; k++)
                    rest.SetValue(each.ReadBoxed(lua, next + k), k);
                values[i] = rest;
            }
            else if (parameter.IsArgument)
                values[i] = next < end ? parameter.Conversion.ReadBoxed(lua, next++) : parameter.Default;
        }
        return values;
    }

    private object? Invoke(object? self, object?[] values)
    {
        // Exceptions come through unwrapped, as they do from the compiled delegate, so callers see
        // the same type either way. A field is written when there is one value and read when there
        // is none.
        switch (member)
        {
            case ConstructorInfo constructor:
                return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, values, null);
            case MethodInfo method:
                return method.Invoke(self, BindingFlags.DoNotWrapExceptions, null, values, null);
            case FieldInfo field when values is [var value]:
                field.SetValue(self, value);
                return null;
            default:
                return ((FieldInfo)member).GetValue(self);
        }
    }
}
