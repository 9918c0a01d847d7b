/*
 * Finds by reflection which hook methods a component type overrides and keeps the answer for each
 * type as a set of bits. The names in the enum are half of the method names: Wake stands for
 * OnWake, so renaming one without the other silently loses the hook.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Hushery.Engine;

[Flags]
internal enum Hook
{
    None = 0,
    Wake = 1,
    Enable = 2,
    Start = 4,
    FixedUpdate = 8,
    Update = 16,
    LateUpdate = 32,
    Disable = 64,
    Destroy = 128,
    Pause = 256,
    Focus = 512,
    Quit = 1024,
    RectChanged = 2048,
    ChildrenChanged = 4096,
    ParentChanged = 8192,
}

/// <summary>Which hooks a component type overrides, found once for each type.</summary>
internal static class Hooks
{
    private static readonly ConcurrentDictionary<Type, Hook> Known = new();

    public static Hook Of(Type type) => Known.GetOrAdd(type, static t =>
    {
        var found = Hook.None;
        foreach (var hook in Enum.GetValues<Hook>())
            if (hook != Hook.None && Overrides(t, "On" + hook))
                found |= hook;
        return found;
    });

    private static bool Overrides(Type type, string name)
    {
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            // An override leads back to its base definition in Component. A method that only
            // shares the name, or hides the hook with "new", has another one and doesn't count.
            foreach (var member in t.GetMember(name, MemberTypes.Method, own))
                if (member is MethodInfo { IsVirtual: true } method && method.GetBaseDefinition().DeclaringType == typeof(Component))
                    return true;
        }
        return false;
    }
}
