/*
 * Swaps the bodies of a class's methods for a Lua function, or restores them when given nil. Set
 * checks the script's arguments, gathers the overloads that can be replaced and hands
 * MethodReplacement a delegate for each, made by Calling. When a patched method runs, that
 * delegate pushes the object and arguments, runs the function, and reads back the return value and
 * then the by-reference results.
 */
using System.Reflection;

namespace Hushery.Engine;

/// <summary>"host.patch": a script function in the place of a class's methods of one name.</summary>
internal static class Patches
{
    /// <summary>Takes a class, a name and a function, or nil to give the methods their own bodies back.</summary>
    public static int Set(LuaState lua)
    {
        if (lua.Objects.Find(1) is not Type type || lua.TextAt(2) is not { } name || !(lua.IsNil(3) || lua.TypeAt(3) == LuaType.Function))
            throw new ScriptException($"host.patch takes a class, a method's name and a function or nil, not ({lua.Describe(1)}, {lua.Describe(2)}, {lua.Describe(3)})");

        var declared = MethodReplacement.MethodsOf(type).Where(method => method.Name == name).ToList();
        // Overloads that can't be replaced are passed over silently as long as one remains; the
        // script gets an error only when none does.
        var methods = declared.FindAll(method => MethodReplacement.Obstacle(method) == null && Parameter.AllCross(method));
        if (methods is [])
        {
            // Only the first declared overload is asked for the reason. If it has no obstacle, its
            // types were what failed AllCross.
            var reason = declared is [var first, ..] ? MethodReplacement.Obstacle(first) ?? "it works on spans" : "the class declares no such method";
            throw new ScriptException($"{type.ScriptName()}.{name} can't be patched: {reason}");
        }

        // A script that goes on after its environment was disposed must not touch its successor's patches.
        if (lua.IsDisposed)
            return 0;
        // One LuaFunction serves the patched overloads together, while Calling builds the
        // conversions for each signature.
        var function = lua.IsNil(3) ? null : new LuaFunction(lua, 3);
        foreach (var method in methods)
            MethodReplacement.Replace(method, function == null ? null : Calling(function, method), lua);
        return 0;
    }

    /// <summary>
    /// Conversions and the result count are worked out once, when the patch is set. For bool
    /// TryGet(string key, out int value), the script function gets the object and key and is run
    /// for 2 results: the bool at call.First and value at First + 1.
    /// </summary>
    private static Replacement Calling(LuaFunction function, MethodBase method)
    {
        var (lua, name) = (function.Lua, $"the patch of {method.DeclaringType!.ScriptName()}.{method.Name}");
        var parameters = Parameter.AllOf(method);
        var result = method is MethodInfo { ReturnType: var type } && type != typeof(void) ? Conversion.For(type) : null;
        var results = parameters.Count(parameter => parameter.IsResult) + (result == null ? 0 : 1);
        return (self, arguments) =>
        {
            // When the function can't begin, null goes back to MethodReplacement and the arguments
            // stay untouched.
            if (!function.TryBegin(out var call))
                return null;
            using (call)
            {
                if (self != null)
                    lua.Objects.Push(self);
                for (var i = 0; i < parameters.Length; i++)
                {
                    if (parameters[i].IsArgument)
                        parameters[i].Conversion.PushBoxed(lua, arguments[i]);
                }
                call.Run(results);
                var next = call.First;
                var returned = result?.ReadBoxedResult(lua, next++, name);
                for (var i = 0; i < parameters.Length; i++)
                {
                    // Writing into the array is how ref and out values get back to the replaced
                    // method's caller.
                    if (parameters[i].IsResult)
                        arguments[i] = parameters[i].Conversion.ReadBoxedResult(lua, next++, name);
                }
                return returned;
            }
        };
    }
}
