/*
 * Builds and caches the Lua metatables that ObjectHandles sets on its userdata. Of looks the type
 * up in one of two dictionaries and, on a miss, fills a table with the name and the C#-side
 * metamethods, passes it to the "class" helper and holds the helper's single result as a
 * reference. Classes get __call for construction or for closing a generic, delegates get __call
 * for Invoke, and structs get equality and operators.
 */
using System.Reflection;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>A state's metatables: one for the objects of each class, and one for the class itself, which holds its statics.</summary>
internal sealed class Metatables(LuaState lua)
{
    private static readonly (string Metamethod, string Method)[] operators =
        [("__add", "op_Addition"), ("__sub", "op_Subtraction"), ("__mul", "op_Multiply"), ("__div", "op_Division")];

    /// <summary>
    /// Two maps are needed because one Type can be asked for twice: as the class of an object and
    /// as a class pushed itself. The numbers are references from lua.Hold, so they mean something
    /// only in this state.
    /// </summary>
    private readonly Dictionary<Type, int> ofObjects = [], ofClasses = [];

    /// <summary>The reference of a value's metatable.</summary>
    public int Of(object value)
    {
        var (known, type) = value is Type itself ? (ofClasses, itself) : (ofObjects, value.GetType());
        if (known.TryGetValue(type, out var reference))
            return reference;

        using var call = lua.BeginHelper("class");
        lua_createtable(lua.L, 0, 8);
        lua.Push("__name");
        lua.Push(value is Type ? $"class {type.ScriptName()}" : type.ScriptName());
        lua_rawset(lua.L, -3);
        if (value is Type)
            Add("__call", type.ScriptName(), type.IsGenericTypeDefinition ? Closing(type) : Constructor(type));
        else if (value is Delegate)
            Add("__call", Overloads.OfInstance(type.ScriptName(), type, [Callable.Of(type.GetMethod("Invoke")!)]));
        else if (type.IsValueType)
            AddOperators(type);
        // The helper's second argument says whether objects of the type are collections; for a
        // class itself it is false, even when its objects are.
        lua.Push(value is not Type && CollectionShape.Of(type) != null);
        call.Run(1);
        return known[type] = lua.Hold();
    }

    public static int Show(LuaState lua)
    {
        lua.Push(lua.Objects.At(1).ToString() ?? "");
        return 1;
    }

    // Looked up at the first call: most classes are never constructed.
    private static HostFunction Constructor(Type type)
    {
        // The captured variable keeps the overloads after the first successful lookup. If
        // Constructors throws, it stays null and the next call tries again, so the error reaches
        // the script at the call and not when the class is pushed.
        Overloads? overloads = null;
        return lua => (overloads ??= Members.Constructors(type)).Call(lua);
    }

    // A generic class takes classes, and gives the class that they make of it.
    private static HostFunction Closing(Type type) => lua =>
    {
        // Index 1 is the class being called, so the arguments start at 2. For a class with two
        // type parameters, Top is 3 and the array takes indexes 2 and 3.
        var arguments = new Type[lua.Top - 1];
        for (var i = 0; i < arguments.Length; i++)
            arguments[i] = lua.Objects.Find(i + 2) as Type ?? throw new ScriptException($"{type.ScriptName()} takes classes, not {lua.Describe(i + 2)}");
        if (type.GetGenericArguments().Length is var wanted && wanted != arguments.Length)
            throw new ScriptException($"{type.ScriptName()} takes {wanted} classes, not {arguments.Length}");
        // The closed type is no longer a generic definition, so its own metatable gets a
        // constructor as __call.
        lua.Objects.Push(type.MakeGenericType(arguments));
        return 1;
    };

    private void AddOperators(Type type)
    {
        // Structs are pushed in boxes of their own, so two equal values are different userdata to
        // Lua; Equals compares their contents. Lua calls __eq only for two userdata or two tables,
        // which is why At may read both operands.
        Add("__eq", "==", static lua =>
        {
            lua.Push(lua.Objects.At(1).Equals(lua.Objects.At(2)));
            return 1;
        });
        if (!ScriptTypes.IsRegistered(type))
            return;
        foreach (var (metamethod, method) in operators)
        {
            if (Operator(type, method) is { } overloads)
                Add(metamethod, overloads);
        }
        if (Operator(type, "op_UnaryNegation") is { } negation)
        {
            // Lua hands the one operand over twice.
            Add("__unm", negation.Name, lua =>
            {
                // Overloads.Call counts arguments from the stack top. Without the pop it would
                // count two and look for a two-operand candidate.
                lua.Pop();
                return negation.Call(lua);
            });
        }
    }

    /// <summary>
    /// Overloads of one operator share one metamethod, and both operands count as arguments from
    /// index 1. Null means there is none to call, and the metamethod is left unset.
    /// </summary>
    private static Overloads? Operator(Type type, string name) =>
        Callable.Among(type.GetMember(name, BindingFlags.Public | BindingFlags.Static).OfType<MethodBase>()) is { Length: > 0 } methods
            ? Overloads.OfStatic($"{type.ScriptName()}.{name}", type, methods)
            : null;

    private void Add(string metamethod, Overloads overloads) => Add(metamethod, overloads.Name, overloads.Call);

    /// <summary>
    /// Expects the metatable on top of the stack and leaves it there: rawset takes off the name and
    /// the function, with the table at -3 below them.
    /// </summary>
    private void Add(string metamethod, string name, HostFunction function)
    {
        lua.Push(metamethod);
        lua.Push(name, function);
        lua_rawset(lua.L, -3);
    }
}
