/*
 * Turns Lua functions into C# delegates of a requested type. Of first looks for a live delegate
 * made earlier from the same function and type, and otherwise wraps the function in a LuaFunction
 * and passes it to a maker compiled for that delegate type. The makers are shared between states,
 * while the two dictionaries belong to one state and must change together, with Forget clearing
 * them when a reference is given back.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using static System.Linq.Expressions.Expression;

namespace Hushery.Engine;

/// <summary>Makes delegates of script functions. One function and type give one delegate while C# holds it, so a listener can be removed again.</summary>
internal sealed class ScriptDelegates(LuaState lua)
{
    /// <summary>
    /// A maker takes its LuaFunction as an argument and captures no state, so one compilation per
    /// delegate type is enough.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Func<LuaFunction, Delegate>> makers = new();

    /// <summary>
    /// The reference to the delegate is weak, so this cache does not keep a listener alive. The key
    /// holds the type as well, since one function may serve two delegate types.
    /// </summary>
    private readonly Dictionary<(nint Function, Type Type), (WeakReference<Delegate> Made, int Reference)> made = [];
    private readonly Dictionary<int, (nint Function, Type Type)> byReference = [];

    public Delegate Of(int index, Type type)
    {
        var key = (LuaApi.lua_topointer(lua.L, index), type);
        if (made.TryGetValue(key, out var known) && known.Made.TryGetTarget(out var same))
            return same;
        var function = new LuaFunction(lua, index);
        var fresh = MakerOf(type)(function);
        made[key] = (new WeakReference<Delegate>(fresh), function.Reference);
        byReference[function.Reference] = key;
        return fresh;
    }

    /// <summary>A reference is given back; the address of its function may soon be another's.</summary>
    public void Forget(int reference)
    {
        // The entry may already belong to a newer delegate. If the one with reference 5 died and
        // the same function was wrapped again as 7, Forget(5) must leave the entry that now says
        // 7.
        if (byReference.Remove(reference, out var key) && made.TryGetValue(key, out var known) && known.Reference == reference)
            made.Remove(key);
    }

    public static Func<LuaFunction, Delegate> MakerOf(Type type) => makers.GetOrAdd(type, CompileMaker);

    private static Func<LuaFunction, Delegate> CompileMaker(Type type)
    {
        var signature = type.GetMethod("Invoke")!;
        var parameters = Parameter.AllOf(signature);
        // By-ref types are kept here, unlike in Parameter, so assigning to such a variable writes
        // to the caller's own.
        var variables = Array.ConvertAll(signature.GetParameters(), info => Expression.Parameter(info.ParameterType));
        var (function, call) = (Variable(typeof(LuaFunction)), Variable(typeof(LuaCall)));
        var lua = Property(function, nameof(LuaFunction.Lua));
        var returned = signature.ReturnType == typeof(void) ? null : Variable(signature.ReturnType);

        var pairs = parameters.Zip(variables, (parameter, variable) => (Parameter: parameter, Variable: variable)).ToList();
        // The order fixes what the script function must return: the return value first, then ref
        // and out parameters as declared, the same order that Patches reads.
        var results = pairs.Where(pair => pair.Parameter.IsResult).Select(pair => pair.Variable).ToList();
        if (returned != null)
            results.Insert(0, returned);

        var steps = Block(
        [
            .. pairs.Where(pair => pair.Parameter.IsArgument).Select(pair => pair.Parameter.Conversion.Express(nameof(Conversion<>.Push), lua, pair.Variable)),
            Call(call, nameof(LuaCall.Run), null, Constant(results.Count)),
            .. results.Select((result, i) => Assign(result, Conversion.For(result.Type).Express(
                nameof(Conversion<>.ReadResult), lua, Add(Property(call, nameof(LuaCall.First)), Constant(i)), Constant(type.ScriptName())))),
        ]);
        // Out parameters get defaults before TryBegin, because when it returns false the steps are
        // skipped and the delegate still returns, with a default result. Once begun, the call is
        // disposed even if a conversion or the script throws.
        var body = Block(returned == null ? [call] : [call, returned],
        [
            .. pairs.Where(pair => !pair.Parameter.IsArgument).Select(pair => Assign(pair.Variable, Default(pair.Variable.Type))),
            IfThen(Call(function, nameof(LuaFunction.TryBegin), null, call), TryFinally(steps, Call(call, nameof(LuaCall.Dispose), null))),
            returned ?? (Expression)Empty(),
        ]);
        // The outer lambda binds a LuaFunction to the compiled body, so making another delegate of
        // the type needs no new compilation.
        return Lambda<Func<LuaFunction, Delegate>>(Lambda(type, body, "script function", variables), function).Compile();
    }
}
