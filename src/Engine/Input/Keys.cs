namespace Hushery.Engine;

/// <summary>The keyboard as of this frame.</summary>
public static class Keys
{
    private static readonly bool[] held = new bool[(int)Key.Super + 1];
    private static readonly bool[] fresh = new bool[held.Length];

    static Keys() => ProcessState.Register(Clear);

    /// <summary>Whether the key went down in this frame. Repeats of a held key don't count.</summary>
    public static bool WentDown(Key key) => fresh[(int)key];

    public static bool IsHeld(Key key) => held[(int)key];

    /// <summary>The press was meant for whoever calls this: the rest of the frame doesn't see it.</summary>
    internal static void UseUp(Key key) => fresh[(int)key] = false;

    internal static void BeginFrame() => Array.Clear(fresh);

    internal static void Down(Key key)
    {
        fresh[(int)key] |= !held[(int)key];
        held[(int)key] = true;
    }

    internal static void Up(Key key) => held[(int)key] = false;

    internal static void ReleaseAll() => Array.Clear(held);

    internal static void Clear()
    {
        ReleaseAll();
        Array.Clear(fresh);
    }
}
