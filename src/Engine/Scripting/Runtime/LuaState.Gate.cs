using System.Runtime.InteropServices;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>C# that a script calls: it finds its arguments on the stack, pushes its results and gives their number.</summary>
internal delegate int HostFunction(LuaState lua);

internal sealed unsafe partial class LuaState
{
    private readonly List<GCHandle<Target>> targets = [];

    // A script error is only text. This brings the stack of its C# cause to whoever gets that text in the end.
    private (string Message, string? Stack) lastCause = ("", null);

    /// <summary>Pushes a function that lives as long as the state.</summary>
    public void Push(string name, HostFunction function)
    {
        var target = new GCHandle<Target>(new Target(this, name, function));
        targets.Add(target);
        lua_pushlightuserdata(L, GCHandle<Target>.ToIntPtr(target));
        lua_pushcclosure(L, &Gate, 1);
    }

    /// <summary>The error at the top of the stack: what the traceback handler made of it, or Lua's own text.</summary>
    public ScriptException TakeFailure()
    {
        if (TypeAt(-1) != LuaType.Table)
            return new ScriptException(TextAt(-1) ?? "error in error handling");
        lua_rawgeti(L, -1, 1);
        lua_rawgeti(L, -2, 2);
        var (message, stack) = (TextAt(-2) ?? "", TextAt(-1) ?? "");
        if (lastCause.Stack != null && message.EndsWith(lastCause.Message, StringComparison.Ordinal))
            stack = $"{lastCause.Stack}\n{stack}";
        lastCause = ("", null);
        return new ScriptException(message, stack);
    }

    [UnmanagedCallersOnly]
    private static int Gate(nint thread)
    {
        var target = GCHandle<Target>.FromIntPtr((nint)lua_touserdata(thread, FirstUpvalue)).Target;
        var lua = target.Lua;
        if (lua.isClosed)
            return 0;
        var former = lua.L;
        lua.L = thread;
        var results = 0;
        try
        {
            results = target.Function(lua);
        }
        catch (Exception e)
        {
            lua.RaiseOnReturn(target.Name, e);
        }
        lua.L = former;
        return results;
    }

    // Raising here would jump over the gate's frame. So a value is left to be closed, whose closing raises from Lua.
    private void RaiseOnReturn(string function, Exception e)
    {
        var script = e as ScriptException;
        var cameFromScript = script is { ScriptStack.Length: > 0 };
        var message = script?.Message ?? $"{function} failed: {e.GetType().Name}: {e.Message}";
        lastCause = (message, script == null ? e.StackTrace : cameFromScript ? script.ScriptStack : null);

        lua_settop(L, 0);
        lua_createtable(L, 2, 0);
        Push(message);
        lua_rawseti(L, 1, 1);
        Push(cameFromScript);
        lua_rawseti(L, 1, 2);
        PushHeld(raisesWhenClosed);
        lua_setmetatable(L, 1);
        lua_toclose(L, 1);
    }

    private void FreeTargets()
    {
        foreach (var target in targets)
            target.Dispose();
        targets.Clear();
    }

    private sealed record Target(LuaState Lua, string Name, HostFunction Function);
}
