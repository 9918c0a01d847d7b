/*
 * Stores message listeners per name in a ListenerList, and Dispatch walks that list backward,
 * passing one Notification to each. The listeners share that object, so a change one makes to it
 * is seen by those called later.
 */
using Hushery.Engine;

/// <summary>Named messages between screens and data. The listener registered last is called first.</summary>
[ScriptVisible]
public static class EventDispatcher
{
    internal static readonly Dictionary<string, ListenerList> observers = [];

    static EventDispatcher() => ProcessState.Register(observers.Clear);

    public static void AddMessageListener(string name, Action<Notification?> call)
    {
        if (!observers.TryGetValue(name, out var listeners))
            observers[name] = listeners = new ListenerList();
        // A listener is held once per name, which is why a single removal is enough.
        if (!listeners.Contains(call))
            listeners.Add(call);
    }

    public static void RemoveMessageListener(string name, Action<Notification?> call)
    {
        if (observers.TryGetValue(name, out var listeners))
            listeners.RemoveFirst(call);
    }

    public static void Dispatch(string name, object? data, string? type) => Dispatch(name, new Notification(data, type));

    public static void Dispatch(string name, Notification? arg)
    {
        // A message without listeners is dropped silently.
        if (!observers.TryGetValue(name, out var listeners))
            return;

        foreach (var listener in listeners.Backward)
            ((Action<Notification?>)listener)(arg);
    }
}
