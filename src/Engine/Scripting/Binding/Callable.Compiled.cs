/*
 * Builds a delegate from an expression tree that reads the arguments off the Lua stack, uses the
 * member and pushes its result. Call asks for it only where there is neither a "params" array nor
 * a result parameter, as this code reads one slot per argument and pushes at most one result.
 */
using System.Linq.Expressions;
using System.Reflection;
using static System.Linq.Expressions.Expression;

namespace Hushery.Engine;

internal sealed partial class Callable
{
    private delegate int Invoker(LuaState lua, object? self, int first, int count);

    /// <summary>The same call without boxes and reflection, for members that take and give plain values.</summary>
    private Invoker Compile()
    {
        var (lua, self) = (Variable(typeof(LuaState)), Variable(typeof(object)));
        var (first, count) = (Variable(typeof(int)), Variable(typeof(int)));

        var values = arguments.Select((argument, i) =>
        {
            var given = argument.Conversion.Express(nameof(Conversion<>.Read), lua, Add(first, Constant(i)));
            // With one required argument and count 1, the argument at index 1 finds 1 > 1 false
            // and takes its default without touching the stack.
            return i < required ? given : Condition(GreaterThan(count, Constant(i)), given, Constant(argument.Default, argument.Type));
        }).ToArray();

        // A struct is changed inside its box, which is the script's copy.
        Expression? owner = member is FieldInfo { IsStatic: true } or MethodInfo { IsStatic: true } ? null
            : Owner.IsValueType ? Unbox(self, Owner) : Convert(self, Owner);
        // Constructors and methods are matched first, so that a single value means writing only
        // for a field.
        Expression call = member switch
        {
            ConstructorInfo constructor => New(constructor, values),
            MethodInfo method => Expression.Call(owner, method, values),
            _ when values is [var value] => Assign(Field(owner, (FieldInfo)member), value),
            _ => Field(owner, (FieldInfo)member),
        };
        var body = result == null ? Block(call, Constant(0)) : Block(result.Express(nameof(Conversion<>.Push), lua, call), Constant(1));
        return Lambda<Invoker>(body, lua, self, first, count).Compile();
    }
}
