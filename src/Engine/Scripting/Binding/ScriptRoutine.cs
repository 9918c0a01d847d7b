using System.Collections;

namespace Hushery.Engine;

/// <summary>A script function as the steps of a routine: it runs as a coroutine, and each yield is one step.</summary>
internal sealed class ScriptRoutine : IEnumerator, IDisposable
{
    private readonly LuaFunction step;
    private bool isOver;

    public ScriptRoutine(LuaState lua, int index)
    {
        using var call = lua.BeginHelper("routine");
        LuaApi.lua_pushvalue(lua.L, index);
        call.Run(1);
        step = new LuaFunction(lua, call.First);
    }

    public object? Current { get; private set; }

    public bool MoveNext() => Step(goOn: true);

    public void Reset() => throw new NotSupportedException();

    /// <summary>Ends the coroutine where it stands; its to-be-closed variables are closed.</summary>
    public void Dispose()
    {
        if (!step.Lua.IsDisposed)
            Step(goOn: false);
        isOver = true;
        step.Release();
    }

    private bool Step(bool goOn)
    {
        if (isOver || !step.TryBegin(out var call))
            return false;
        using (call)
        {
            var lua = step.Lua;
            lua.Push(goOn);
            call.Run(2);
            var yielded = call.First + 1;
            // A yielded function is a routine to wait for.
            Current = lua.TypeAt(yielded) == LuaType.Function ? new ScriptRoutine(lua, yielded) : AnyConversion.Instance.Read(lua, yielded);
            return LuaApi.lua_toboolean(lua.L, call.First) != 0;
        }
    }
}
