using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>Keeps a script's value alive in the registry. Two references to one value are equal.</summary>
internal abstract class LuaReference
{
    private readonly nint address;
    private bool isReleased;

    protected LuaReference(LuaState lua, int index)
    {
        Lua = lua;
        address = lua_topointer(lua.L, index);
        lua_pushvalue(lua.L, index);
        Reference = lua.Hold();
    }

    /// <summary>A reference to nothing, for a state that is disposed.</summary>
    protected LuaReference(LuaState lua)
    {
        Lua = lua;
        Release();
    }

    ~LuaReference() => Lua.Abandon(Reference);

    public LuaState Lua { get; }
    public int Reference { get; }

    public void Release()
    {
        if (isReleased)
            return;
        isReleased = true;
        GC.SuppressFinalize(this);
        Lua.Abandon(Reference);
    }

    /// <summary>To another state the value is nil.</summary>
    public void PushTo(LuaState lua)
    {
        if (lua != Lua || isReleased)
            lua.PushNil();
        else
            lua.PushHeld(Reference);
    }

    /// <summary>Opens a call with the value as its first. False once the state is disposed.</summary>
    public bool TryBegin(out LuaCall call)
    {
        call = default;
        if (!CheckUsable())
            return false;
        call = Lua.Begin();
        Lua.PushHeld(Reference);
        return true;
    }

    public override bool Equals(object? obj) => obj is LuaReference other && other.Lua == Lua && other.address == address;

    public override int GetHashCode() => address.GetHashCode();

    protected bool CheckUsable()
    {
        if (!Lua.CheckUsable())
            return false;
        ObjectDisposedException.ThrowIf(isReleased, this);
        return true;
    }
}
