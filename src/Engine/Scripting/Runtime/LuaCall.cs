using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>A stretch of the stack in which C# works. Disposing it takes away all that was pushed.</summary>
internal readonly struct LuaCall(LuaState lua, int handler) : IDisposable
{
    /// <summary>The slots that are free at the beginning.</summary>
    public const int Room = 32;

    /// <summary>Where the first value lies: the function before <see cref="Run"/>, its first result afterwards.</summary>
    public int First => handler + 1;

    /// <summary>Calls the first value with the others as its arguments.</summary>
    /// <exception cref="ScriptException">The function failed.</exception>
    public void Run(int results)
    {
        if (lua_pcallk(lua.L, lua.Top - First, results, handler, 0, 0) == 0)
            return;
        throw lua.TakeFailure();
    }

    /// <inheritdoc cref="Run"/>
    public object?[] RunForAll()
    {
        Run(AllResults);
        lua.Reserve(Room);
        var results = new object?[lua.Top - handler];
        for (var i = 0; i < results.Length; i++)
            results[i] = AnyConversion.Instance.Read(lua, First + i);
        return results;
    }

    public void Dispose() => lua.End(handler - 1);
}
