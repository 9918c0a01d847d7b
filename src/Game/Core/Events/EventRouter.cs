/*
 * Holds one combined delegate per event name: adding a handler appends to it, removing takes one
 * out, and a broadcast invokes it synchronously in order of registration. These paths share
 * GetDelegate, which checks the stored delegate against the type the caller's arguments imply.
 * Delegates are immutable, so a running broadcast finishes with the handlers it began with,
 * whatever is added, removed or cleared meanwhile.
 */
using Framework;
using Hushery.Engine;

/// <summary>Broadcasts by name. All listeners of one name take the same arguments.</summary>
public class EventRouter : CSingleton<EventRouter>
{
    /// <summary>
    /// A name is present only while it has a handler, and its first handler fixes the delegate type
    /// until the last one is removed.
    /// </summary>
    private readonly Dictionary<string, Delegate> m_eventTable = [];

    public void AddEventHandler(string eventType, Action handler) => Add(eventType, handler);
    public void AddEventHandler<T1>(string eventType, Action<T1> handler) => Add(eventType, handler);
    public void AddEventHandler<T1, T2>(string eventType, Action<T1, T2> handler) => Add(eventType, handler);
    public void AddEventHandler<T1, T2, T3>(string eventType, Action<T1, T2, T3> handler) => Add(eventType, handler);
    public void AddEventHandler<T1, T2, T3, T4>(string eventType, Action<T1, T2, T3, T4> handler) => Add(eventType, handler);

    public void RemoveEventHandler(string eventType, Action handler) => Remove(eventType, handler);
    public void RemoveEventHandler<T1>(string eventType, Action<T1> handler) => Remove(eventType, handler);
    public void RemoveEventHandler<T1, T2>(string eventType, Action<T1, T2> handler) => Remove(eventType, handler);
    public void RemoveEventHandler<T1, T2, T3>(string eventType, Action<T1, T2, T3> handler) => Remove(eventType, handler);
    public void RemoveEventHandler<T1, T2, T3, T4>(string eventType, Action<T1, T2, T3, T4> handler) => Remove(eventType, handler);

    /// <summary>
    /// No handler, or handlers of another type, means that nothing runs; the second case is also
    /// logged.
    /// </summary>
    public void BroadCastEvent(string eventType) => GetDelegate<Action>(eventType)?.Invoke();
    public void BroadCastEvent<T1>(string eventType, T1 arg1) => GetDelegate<Action<T1>>(eventType)?.Invoke(arg1);
    public void BroadCastEvent<T1, T2>(string eventType, T1 arg1, T2 arg2) => GetDelegate<Action<T1, T2>>(eventType)?.Invoke(arg1, arg2);
    public void BroadCastEvent<T1, T2, T3>(string eventType, T1 arg1, T2 arg2, T3 arg3) =>
        GetDelegate<Action<T1, T2, T3>>(eventType)?.Invoke(arg1, arg2, arg3);
    public void BroadCastEvent<T1, T2, T3, T4>(string eventType, T1 arg1, T2 arg2, T3 arg3, T4 arg4) =>
        GetDelegate<Action<T1, T2, T3, T4>>(eventType)?.Invoke(arg1, arg2, arg3, arg4);

    public void ClearAllEvents() => m_eventTable.Clear();

    private void Add<T>(string eventType, T handler) where T : Delegate
    {
        // A null has two causes. For an unknown name the Add below succeeds; for a name held with
        // another type the key exists, so it throws ArgumentException after the log entry.
        if (GetDelegate<T>(eventType) is { } present)
            m_eventTable[eventType] = Delegate.Combine(present, handler);
        else
            m_eventTable.Add(eventType, handler); // refuses a second type of listener
    }

    private void Remove<T>(string eventType, T handler) where T : Delegate
    {
        if (GetDelegate<T>(eventType) is not { } present)
            return;

        // Takes out the last equal handler: A, B, A without A leaves A, B. The result is null when
        // none remain, and the name must then go, or it would keep its old type.
        if (Delegate.Remove(present, handler) is { } rest)
            m_eventTable[eventType] = rest;
        else
            m_eventTable.Remove(eventType);
    }

    private T? GetDelegate<T>(string eventType) where T : Delegate
    {
        if (!m_eventTable.TryGetValue(eventType, out var present))
            return null;
        // Action is contravariant, so a stored Action<object> also answers a request for
        // Action<string>.
        if (present is T matching)
            return matching;

        Log.Error($"消息类型错误:base:{present.GetType()},target{typeof(T)}");
        return null;
    }
}
