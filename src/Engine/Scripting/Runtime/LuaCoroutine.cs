namespace Hushery.Engine;

/// <summary>A script's coroutine, which C# can only keep and hand back.</summary>
internal sealed class LuaCoroutine(LuaState lua, int index) : LuaReference(lua, index);
