/*
 * Gives the whole program one Caller through static methods: listeners are added and removed by
 * key, and dispatchEvent runs them on the caller's stack before it returns. The result tells
 * whether the key had listeners. The type arguments of a dispatch are inferred from its values, so
 * they must fit the delegates registered under that key, or the cast in Caller throws.
 */
using Hushery.Engine;

/// <summary>Events with up to four typed arguments, shared with the script layer.</summary>
[ScriptVisible]
public static class Dispatcher
{
    private static readonly ProcessWide<Caller> caller = new(() => new Caller());

    /// <summary>
    /// Goes through the holder at each use; no reference to the Caller is kept here.
    /// </summary>
    private static Caller command => caller.Value;

    public static void addEventListener(string key, Action? action) => command.addCall(key, action);
    public static void addEventListener<T>(string key, Action<T>? action) => command.addCall(key, action);
    public static void addEventListener<T, T1>(string key, Action<T, T1>? action) => command.addCall(key, action);
    public static void addEventListener<T, T1, T2>(string key, Action<T, T1, T2>? action) => command.addCall(key, action);
    public static void addEventListener<T, T1, T2, T3>(string key, Action<T, T1, T2, T3>? action) => command.addCall(key, action);

    /// <summary>
    /// Pass a delegate with the same method and target as the registered one. A lambda written out
    /// a second time doesn't match, and the first stays registered.
    /// </summary>
    public static void removeEventListener(string key, Action? action) => command.removeCall(key, action);
    public static void removeEventListener<T>(string key, Action<T>? action) => command.removeCall(key, action);
    public static void removeEventListener<T, T1>(string key, Action<T, T1>? action) => command.removeCall(key, action);
    public static void removeEventListener<T, T1, T2>(string key, Action<T, T1, T2>? action) => command.removeCall(key, action);
    public static void removeEventListener<T, T1, T2, T3>(string key, Action<T, T1, T2, T3>? action) => command.removeCall(key, action);

    public static bool dispatchEvent(string key) => command.call(key);
    /// <summary>
    /// A null argument returns false here and reaches no listener.
    /// </summary>
    public static bool dispatchEvent<T>(string key, T t) => command.call(key, t);
    public static bool dispatchEvent<T, T1>(string key, T t, T1 t1) => command.call(key, t, t1);
    public static bool dispatchEvent<T, T1, T2>(string key, T t, T1 t1, T2 t2) => command.call(key, t, t1, t2);
    public static bool dispatchEvent<T, T1, T2, T3>(string key, T t, T1 t1, T2 t2, T3 t3) => command.call(key, t, t1, t2, t3);
}
