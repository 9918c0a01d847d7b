/*
 * Calls a script's function from C#: its arguments are converted onto a fresh stretch of the
 * stack, and all its results are read before that stretch is dropped.
 */
namespace Hushery.Engine;

internal sealed class LuaFunction : LuaReference, IScriptFunction
{
    public LuaFunction(LuaState lua, int index) : base(lua, index) { }

    public LuaFunction(LuaState disposed) : base(disposed) { }

    public object?[] Call(params object?[] arguments)
    {
        if (!TryBegin(out var call))
            return [];
        using (call)
        {
            // Begin's room is fixed, so a long argument list needs its own.
            Lua.Reserve(arguments.Length + LuaCall.Room);
            foreach (var argument in arguments)
                AnyConversion.Instance.Push(Lua, argument);
            return call.RunForAll();
        }
    }

    public override string ToString() => "function";
}
