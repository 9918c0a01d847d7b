using System.Collections.Concurrent;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>A native Lua state and its lifetime. C# touches it only inside a <see cref="LuaCall"/> or a function that a script called.</summary>
internal sealed partial class LuaState
{
    private readonly nint main;
    private readonly ConcurrentQueue<int> abandoned = new();
    private int helpers, traceback, raisesWhenClosed;
    private int openCalls;
    private bool isClosed, hasWarned;

    public LuaState()
    {
        L = main = luaL_newstate();
        if (main == 0)
            throw new InsufficientMemoryException("There is no memory for the script runtime.");
        luaL_openlibs(main);
        Objects = new ObjectHandles(this);
        Delegates = new ScriptDelegates(this);
    }

    /// <summary>The Lua thread that is running: a coroutine while one has called C#.</summary>
    public nint L { get; private set; }

    public ObjectHandles Objects { get; }
    public ScriptDelegates Delegates { get; }
    public bool IsDisposed { get; private set; }

    /// <summary>How many script values C# holds.</summary>
    public int References { get; private set; }

    /// <summary>Runs the prelude, which gets the given functions and returns the helpers.</summary>
    public void Start(ReadOnlySpan<byte> prelude, Dictionary<string, HostFunction> functions)
    {
        Load(prelude, "prelude");
        lua_createtable(L, 0, functions.Count);
        foreach (var (name, function) in functions)
        {
            Push(name);
            Push(name, function);
            lua_rawset(L, -3);
        }
        if (lua_pcallk(L, 1, 3, 0, 0, 0) != 0)
            throw TakeFailure();
        (raisesWhenClosed, traceback, helpers) = (Hold(), Hold(), Hold());
    }

    /// <summary>False, with one warning, once the state is disposed.</summary>
    /// <exception cref="InvalidOperationException">This is not the main thread.</exception>
    public bool CheckUsable()
    {
        if (!MainThread.IsCurrent)
            throw new InvalidOperationException("Scripts can be called on the main thread only.");
        if (IsDisposed && !hasWarned)
        {
            hasWarned = true;
            Log.Warning("A script of an environment that has been disposed was called. Such calls do nothing.");
        }
        return !IsDisposed;
    }

    /// <summary>Opens a stretch of the stack, with the traceback handler at its bottom.</summary>
    public LuaCall Begin()
    {
        Reserve(LuaCall.Room);
        openCalls++;
        PushHeld(traceback);
        return new LuaCall(this, Top);
    }

    /// <summary>The same, with a function of the prelude ready to be called.</summary>
    public LuaCall BeginHelper(string name)
    {
        var call = Begin();
        PushHeld(helpers);
        Push(name);
        lua_rawget(L, -2);
        DropBelowTop();
        return call;
    }

    public void End(int top)
    {
        lua_settop(L, top);
        if (--openCalls == 0 && IsDisposed)
            Close();
    }

    /// <summary>Pops a value into the registry, and gives its reference.</summary>
    public int Hold()
    {
        References++;
        return luaL_ref(L, Registry);
    }

    public void PushHeld(int reference) => lua_rawgeti(L, Registry, reference);

    /// <summary>Gives a reference back at the next upkeep. Any thread.</summary>
    public void Abandon(int reference) => abandoned.Enqueue(reference);

    public void Tick()
    {
        using var call = Begin();
        while (abandoned.TryDequeue(out var reference))
        {
            Delegates.Forget(reference);
            luaL_unref(L, Registry, reference);
            References--;
        }
        Objects.LetGoOfDestroyed();
    }

    public void Collect()
    {
        using var call = Begin();
        lua_gc(L, FullCollection);
    }

    /// <summary>A script may be the caller, so the state closes only when the outermost call has returned.</summary>
    public void Dispose()
    {
        if (IsDisposed)
            return;
        IsDisposed = true;
        if (openCalls == 0)
            Close();
    }

    private void Close()
    {
        isClosed = true;
        lua_close(main);
        L = 0;
        FreeTargets();
        Objects.Clear();
    }
}
