/*
 * Lists engine objects through weak references, so a collected object leaves an empty entry
 * behind. All passes over those and destroyed objects, while Add clears them out now and then.
 * Both work under one lock.
 */
namespace Hushery.Engine;

/// <summary>Knows every live engine object, hidden ones and assets included, without keeping any alive.</summary>
public static class ObjectRegistry
{
    private static readonly Lock gate = new();
    private static readonly List<WeakReference<EngineObject>> entries = [];
    private static int nextSweep = 4096;

    public static List<T> All<T>() where T : EngineObject
    {
        var found = new List<T>();
        lock (gate)
            foreach (var entry in entries)
                if (entry.TryGetTarget(out var target) && target is T { IsDestroyed: false } wanted)
                    found.Add(wanted);
        return found;
    }

    internal static void Add(EngineObject o)
    {
        lock (gate)
        {
            if (entries.Count >= nextSweep)
            {
                entries.RemoveAll(entry => !entry.TryGetTarget(out var target) || target.IsDestroyed);
                // Doubling keeps sweeps rare: 3000 survivors put the next at 6000 entries, 1000 at
                // 4096.
                nextSweep = Math.Max(4096, entries.Count * 2);
            }
            entries.Add(new WeakReference<EngineObject>(o));
        }
    }
}
