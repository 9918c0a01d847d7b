using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

/// <summary>The C# objects that scripts hold. Each is one userdata, which carries the number of its slot.</summary>
internal sealed unsafe class ObjectHandles
{
    private const int CheckedPerFrame = 64;

    // Slot 0 is for a userdata that a script's own finalizer has brought back after it was freed.
    private readonly List<object?> slots = [new DestroyedObject(typeof(object), "collected")];
    private readonly Stack<int> freeSlots = [];
    private readonly Dictionary<object, int> slotOf = new(ReferenceEqualityComparer.Instance);
    private readonly List<int> foundDestroyed = [];
    private readonly LuaState lua;
    private readonly Metatables metatables;
    private readonly int userdataBySlot;
    private int lastChecked;

    public ObjectHandles(LuaState lua)
    {
        this.lua = lua;
        metatables = new Metatables(lua);
        lua_createtable(lua.L, 0, 0);
        lua_createtable(lua.L, 0, 1);
        lua.Push("__mode");
        lua.Push("v");
        lua_rawset(lua.L, -3);
        lua_setmetatable(lua.L, -2);
        userdataBySlot = lua.Hold();
    }

    public int Count => slots.Count - 1 - freeSlots.Count;

    /// <summary>The object of a userdata; scripts can make no other userdata than these.</summary>
    public object At(int index) => slots[*(int*)lua_touserdata(lua.L, index)]!;

    /// <summary>Null for what is no userdata.</summary>
    public object? Find(int index) => lua_touserdata(lua.L, index) is var slot && slot != null ? slots[*(int*)slot] : null;

    /// <summary>Pushes the userdata that the scripts have of the object, or a new one.</summary>
    public void Push(object value)
    {
        lua.PushHeld(userdataBySlot);
        // The userdata may be gone while its finalizer has yet to free the slot.
        if (!slotOf.TryGetValue(value, out var slot) || !PushKnown(slot))
        {
            slotOf[value] = slot = PushNew(value);
            lua_pushvalue(lua.L, -1);
            lua_rawseti(lua.L, -3, slot);
        }
        lua.DropBelowTop();
    }

    /// <summary>Pushes a struct in a box that nobody else has.</summary>
    public void PushStruct(object box) => PushNew(box);

    /// <summary>
    /// A listener that captures its own button is a cycle through both collectors, which ends only here. An object is let go
    /// a frame after it was found destroyed, when its last hooks have run.
    /// </summary>
    public void LetGoOfDestroyed()
    {
        foreach (var slot in foundDestroyed)
        {
            if (slots[slot] is not EngineObject { IsDestroyed: true } destroyed)
                continue;
            Unlist(slot);
            slots[slot] = new DestroyedObject(destroyed.GetType(), destroyed.Name);
        }
        foundDestroyed.Clear();
        for (var i = Math.Min(CheckedPerFrame, slots.Count); i > 0; i--)
        {
            lastChecked = (lastChecked + 1) % slots.Count;
            if (slots[lastChecked] is EngineObject { IsDestroyed: true })
                foundDestroyed.Add(lastChecked);
        }
    }

    public void Clear()
    {
        slots.RemoveRange(1, slots.Count - 1);
        freeSlots.Clear();
        slotOf.Clear();
    }

    /// <summary>The finalizer of every userdata.</summary>
    public static int Free(LuaState lua)
    {
        var handles = lua.Objects;
        var carried = (int*)lua_touserdata(lua.L, 1);
        var slot = *carried;
        *carried = 0;
        handles.Unlist(slot);
        handles.slots[slot] = null;
        handles.freeSlots.Push(slot);
        return 0;
    }

    private bool PushKnown(int slot)
    {
        if (lua_rawgeti(lua.L, -1, slot) == LuaType.Userdata)
            return true;
        lua.Pop();
        return false;
    }

    private int PushNew(object value)
    {
        var metatable = metatables.Of(value);
        var carried = (int*)lua_newuserdatauv(lua.L, sizeof(int), 0);
        if (!freeSlots.TryPop(out var slot))
        {
            slot = slots.Count;
            slots.Add(null);
        }
        slots[*carried = slot] = value;
        lua.PushHeld(metatable);
        lua_setmetatable(lua.L, -2);
        return slot;
    }

    private void Unlist(int slot)
    {
        if (slots[slot] is { } value and not ValueType && slotOf.TryGetValue(value, out var listed) && listed == slot)
            slotOf.Remove(value);
    }
}
