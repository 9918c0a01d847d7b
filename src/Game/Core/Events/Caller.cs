/// <summary>
/// Listeners by key, called in the order of registration. A key's listeners must all take what its calls pass.
/// </summary>
public class Caller
{
    /// <summary>
    /// A key is present only while it has listeners: Add creates the list together with its first
    /// entry, and Remove drops an emptied one.
    /// </summary>
    private readonly Dictionary<string, ListenerList> _callerMapOne = [];

    public void addCall(string key, Action? action) => Add(key, action);
    public void addCall<T>(string key, Action<T>? action) => Add(key, action);
    public void addCall<T, T1>(string key, Action<T, T1>? action) => Add(key, action);
    public void addCall<T, T1, T2>(string key, Action<T, T1, T2>? action) => Add(key, action);
    public void addCall<T, T1, T2, T3>(string key, Action<T, T1, T2, T3>? action) => Add(key, action);

    public void removeCall(string key, Action? action) => Remove(key, action);
    public void removeCall<T>(string key, Action<T>? action) => Remove(key, action);
    public void removeCall<T, T1>(string key, Action<T, T1>? action) => Remove(key, action);
    public void removeCall<T, T1, T2>(string key, Action<T, T1, T2>? action) => Remove(key, action);
    public void removeCall<T, T1, T2, T3>(string key, Action<T, T1, T2, T3>? action) => Remove(key, action);

    public void removeAllCall(string key)
    {
        // Clearing marks the entries as removed, so a call still walking this list skips the rest.
        // Dropping the key alone would let that walk reach them.
        if (_callerMapOne.Remove(key, out var listeners))
            listeners.Clear();
    }

    public bool call(string key)
    {
        if (!_callerMapOne.TryGetValue(key, out var listeners))
            return false;

        // A listener added during the call waits for the next call, and one removed before its
        // turn is skipped. An exception from a listener ends the call, and those after it don't
        // run.
        foreach (var listener in listeners.InOrder)
            ((Action)listener)();
        return true;
    }

    public bool call<T>(string key, T t)
    {
        // A null argument returns false without running a listener, even when some are registered.
        // The overloads with more arguments pass nulls on.
        if (t == null || !_callerMapOne.TryGetValue(key, out var listeners))
            return false;

        // T comes from the call, not the registration: with an Action<int> registered, passing 5L
        // makes T long and this cast throws InvalidCastException. Between reference types an
        // Action<object> does accept a string.
        foreach (var listener in listeners.InOrder)
            ((Action<T>)listener)(t);
        return true;
    }

    public bool call<T, T1>(string key, T t, T1 t1)
    {
        if (!_callerMapOne.TryGetValue(key, out var listeners))
            return false;

        foreach (var listener in listeners.InOrder)
            ((Action<T, T1>)listener)(t, t1);
        // True means that the key had a list when the call began, not that a listener acted on it.
        return true;
    }

    public bool call<T, T1, T2>(string key, T t, T1 t1, T2 t2)
    {
        if (!_callerMapOne.TryGetValue(key, out var listeners))
            return false;

        foreach (var listener in listeners.InOrder)
            ((Action<T, T1, T2>)listener)(t, t1, t2);
        return true;
    }

    public bool call<T, T1, T2, T3>(string key, T t, T1 t1, T2 t2, T3 t3)
    {
        if (!_callerMapOne.TryGetValue(key, out var listeners))
            return false;

        foreach (var listener in listeners.InOrder)
            ((Action<T, T1, T2, T3>)listener)(t, t1, t2, t3);
        return true;
    }

    private void Add(string key, Delegate? listener)
    {
        if (listener == null)
            return;

        // The same listener may be added twice and is then called twice.
        if (!_callerMapOne.TryGetValue(key, out var listeners))
            _callerMapOne[key] = listeners = new ListenerList();
        listeners.Add(listener);
    }

    private void Remove(string key, Delegate? listener)
    {
        if (listener == null || !_callerMapOne.TryGetValue(key, out var listeners))
            return;

        // Takes out the earliest equal registration only, so a listener added twice needs two
        // removals.
        listeners.RemoveFirst(listener);
        if (listeners.IsEmpty)
            _callerMapOne.Remove(key);
    }
}
