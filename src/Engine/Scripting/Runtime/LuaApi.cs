/*
 * Binds the native lua54 library, through which the runtime moves values between C# and Lua's
 * stack. Positive indices count from the bottom of the running function's part of the stack,
 * negative ones from the top, and those at or below Registry name places outside it. The imports
 * marked SuppressGCTransition skip the thread's switch out of managed mode, so they must stay
 * short, never block and never call back into C#; the others pay for that switch.
 */
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>
/// The numbers are Lua's own type codes, since lua_type's result is read directly as this
/// enumeration. Order counts too: IsNil tests for everything up to Nil.
/// </summary>
internal enum LuaType { None = -1, Nil, Boolean, LightUserdata, Number, String, Table, Function, Userdata, Thread }

/// <summary>
/// The functions of Lua's C interface that can't raise, short of memory running out. Lua raises with a long jump, which must
/// never pass a managed frame: add none that may run a metamethod. Those that allocate may run finalizers, and with them C#,
/// so they keep their transition.
/// </summary>
internal static unsafe class LuaApi
{
    /// <summary>
    /// Upvalues are addressed downwards from the registry, so the first is -1,001,001.
    /// GlobalsReference is a key within the registry, not a stack index.
    /// </summary>
    public const int Registry = -1_001_000, FirstUpvalue = Registry - 1, GlobalsReference = 2, AllResults = -1, FullCollection = 2;

    private const string Library = "lua54";

    [DllImport(Library)] public static extern nint luaL_newstate();
    [DllImport(Library)] public static extern void luaL_openlibs(nint L);
    [DllImport(Library)] public static extern void lua_close(nint L);
    /// <summary>
    /// C declares further, variable arguments here, so only options that need none, such as
    /// FullCollection, fit this signature.
    /// </summary>
    [DllImport(Library)] public static extern int lua_gc(nint L, int what);
    [DllImport(Library)] public static extern int luaL_loadbufferx(nint L, byte* text, nuint length, byte* name, byte* mode);
    /// <summary>
    /// Pops the function and its arguments, then pushes the results, or a single error value when
    /// the return is not 0. The handler is a stack index, with 0 for none.
    /// </summary>
    [DllImport(Library)] public static extern int lua_pcallk(nint L, int arguments, int results, int handler, nint context, nint continuation);
    /// <summary>
    /// Pops the value it stores. For nil it gives a fixed negative reference and stores nothing.
    /// </summary>
    [DllImport(Library)] public static extern int luaL_ref(nint L, int table);
    [DllImport(Library)] public static extern void luaL_unref(nint L, int table, int reference);
    /// <summary>
    /// The value needs its closing metamethod beforehand, so RaiseOnReturn sets the metatable
    /// first.
    /// </summary>
    [DllImport(Library)] public static extern void lua_toclose(nint L, int index);
    [DllImport(Library)] public static extern nint lua_setupvalue(nint L, int function, int number);

    [DllImport(Library)] public static extern nint lua_pushlstring(nint L, byte* bytes, nuint length);
    /// <summary>
    /// Pops the upvalues into the new closure. LuaState.Push gives one, the target's handle, which
    /// Gate reads back at FirstUpvalue.
    /// </summary>
    [DllImport(Library)] public static extern void lua_pushcclosure(nint L, delegate* unmanaged<nint, int> function, int upvalues);
    [DllImport(Library)] public static extern void lua_createtable(nint L, int listed, int keyed);
    [DllImport(Library)] public static extern void* lua_newuserdatauv(nint L, nuint size, int values);
    /// <summary>
    /// Pops key and value, but finds the table before that: with both above it, the table is at -3.
    /// </summary>
    [DllImport(Library)] public static extern void lua_rawset(nint L, int table);
    [DllImport(Library)] public static extern void lua_rawseti(nint L, int table, long key);
    [DllImport(Library)] public static extern int lua_setmetatable(nint L, int index);

    [DllImport(Library), SuppressGCTransition] public static extern int lua_gettop(nint L);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_settop(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_checkstack(nint L, int slots);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_copy(nint L, int from, int to);
    [DllImport(Library), SuppressGCTransition] public static extern LuaType lua_type(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_isinteger(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_toboolean(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern long lua_tointegerx(nint L, int index, int* isWhole);
    [DllImport(Library), SuppressGCTransition] public static extern double lua_tonumberx(nint L, int index, int* isNumber);
    [DllImport(Library), SuppressGCTransition] public static extern void* lua_touserdata(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern nint lua_topointer(nint L, int index);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnil(nint L);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushboolean(nint L, int value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushinteger(nint L, long value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushnumber(nint L, double value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushlightuserdata(nint L, nint value);
    [DllImport(Library), SuppressGCTransition] public static extern void lua_pushvalue(nint L, int index);
    /// <summary>
    /// Replaces the key at the top with the value found, so the stack's height stays the same.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern LuaType lua_rawget(nint L, int table);
    [DllImport(Library), SuppressGCTransition] public static extern LuaType lua_rawgeti(nint L, int table, long key);
    [DllImport(Library), SuppressGCTransition] public static extern ulong lua_rawlen(nint L, int index);
    /// <summary>
    /// Pops a key and pushes the next key with its value; at the end it returns 0 and pushes
    /// nothing.
    /// </summary>
    [DllImport(Library), SuppressGCTransition] public static extern int lua_next(nint L, int table);
    [DllImport(Library), SuppressGCTransition] public static extern int lua_getmetatable(nint L, int index);

    /// <summary>For strings only: it would convert a number in place.</summary>
    [DllImport(Library), SuppressGCTransition] public static extern byte* lua_tolstring(nint L, int index, nuint* length);
}
