/*
 * Lists the filled singleton slots, each with an action that empties it. Singletons call Note
 * after filling and Forget after emptying, while Clear, registered with ProcessState, empties what
 * is left.
 */
using Hushery.Engine;

namespace Framework;

/// <summary>Every filled singleton slot, in the order of filling.</summary>
public static class SingletonSlots
{
    private static readonly List<(Type Type, Action Empty)> filled = [];

    static SingletonSlots() => ProcessState.Register(Clear);

    public static IReadOnlyList<Type> Filled
    {
        get
        {
            lock (filled)
                return filled.ConvertAll(slot => slot.Type);
        }
    }

    internal static void Note(Type type, Action empty)
    {
        lock (filled)
            filled.Add((type, empty));
    }

    internal static void Forget(Type type)
    {
        lock (filled)
            filled.RemoveAll(slot => slot.Type == type);
    }

    private static void Clear()
    {
        lock (filled)
        {
            // An action must not call Note or Forget, as changing the list would break this loop.
            foreach (var (_, empty) in filled)
                empty();
            filled.Clear();
        }
    }
}
