/*
 * Wraps the raw stack calls for the rest of the runtime: reading and pushing values, compiling
 * text and describing values for messages. Everything works on L, the Lua thread now running, so
 * inside a coroutine these methods see that coroutine's stack. Pushing doesn't grow the stack;
 * callers rely on the room from Begin or ask for more with Reserve.
 */
using System.Buffers;
using System.Globalization;
using System.Text;
using static Hushery.Engine.LuaApi;

namespace Hushery.Engine;

internal sealed unsafe partial class LuaState
{
    public int Top => lua_gettop(L);

    public LuaType TypeAt(int index) => lua_type(L, index);

    /// <summary>
    /// None is -1 and Nil 0, so an index beyond the top counts as nil too.
    /// </summary>
    public bool IsNil(int index) => TypeAt(index) <= LuaType.Nil;

    /// <summary>
    /// A negative top counts from the present one: Pop(1) sets -2, which drops one value.
    /// </summary>
    public void Pop(int count = 1) => lua_settop(L, -count - 1);

    /// <summary>
    /// Copies the top over the value beneath, then pops it: a, b becomes b.
    /// </summary>
    public void DropBelowTop()
    {
        lua_copy(L, -1, -2);
        Pop();
    }

    public void Reserve(int slots)
    {
        if (lua_checkstack(L, slots) == 0)
            throw new ScriptException("stack overflow");
    }

    /// <summary>The bytes of a string, good while it is on the stack.</summary>
    public ReadOnlySpan<byte> BytesAt(int index)
    {
        nuint length;
        var bytes = lua_tolstring(L, index, &length);
        return new ReadOnlySpan<byte>(bytes, checked((int)length));
    }

    /// <summary>Null for what is no string.</summary>
    public string? TextAt(int index) => TypeAt(index) == LuaType.String ? Encoding.UTF8.GetString(BytesAt(index)) : null;

    public void PushNil() => lua_pushnil(L);

    public void Push(bool value) => lua_pushboolean(L, value ? 1 : 0);

    public void Push(long value) => lua_pushinteger(L, value);

    public void Push(ReadOnlySpan<byte> bytes)
    {
        // Lua copies the bytes, so pinning them for this call is enough.
        fixed (byte* first = bytes)
            lua_pushlstring(L, first, (nuint)bytes.Length);
    }

    public void Push(string text)
    {
        // The rented buffer may be longer than the text, so only the bytes written are pushed.
        var buffer = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        Push(buffer.AsSpan(0, Encoding.UTF8.GetBytes(text, buffer)));
        ArrayPool<byte>.Shared.Return(buffer);
    }

    /// <summary>Compiles text, never bytecode, and pushes it as a function.</summary>
    public void Load(ReadOnlySpan<byte> text, string name)
    {
        // Lua's buffer loader doesn't skip a byte order mark and would report a syntax error.
        if (text.StartsWith(Encoding.UTF8.Preamble))
            text = text[Encoding.UTF8.Preamble.Length..];
        // C reads name and mode up to a zero byte. The "@" makes Lua show the name as a file's.
        fixed (byte* first = text, chunkName = Encoding.UTF8.GetBytes($"@{name}\0"), mode = "t\0"u8)
        {
            if (luaL_loadbufferx(L, first, (nuint)text.Length, chunkName, mode) != 0)
                throw TakeFailure();
        }
    }

    /// <summary>A value in words, for messages. Text isn't quoted: it may be a secret.</summary>
    public string Describe(int index) => TypeAt(index) switch
    {
        LuaType.None or LuaType.Nil => "nil",
        LuaType.Number when lua_isinteger(L, index) != 0 => $"number {lua_tointegerx(L, index, null)}",
        LuaType.Number => string.Create(CultureInfo.InvariantCulture, $"number {lua_tonumberx(L, index, null)}"),
        LuaType.Userdata => Objects.At(index) switch
        {
            Type type => $"class {type.ScriptName()}",
            DestroyedObject gone => gone.ToString(),
            var value => value.GetType().ScriptName(),
        },
        var other => other.ToString().ToLowerInvariant(),
    };
}
