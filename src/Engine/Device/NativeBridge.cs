using System.Collections.Concurrent;

namespace Hushery.Engine;

/// <summary>One call that went over the bridge. The operation of a constructor is "new".</summary>
public readonly record struct NativeCall(string ClassName, string Operation, object?[] Arguments);

/// <summary>
/// Reaches classes outside the client by their full names. Behind each name stands a C# class from a registry,
/// whose public members answer to the native names in any letter case.
/// </summary>
public static class NativeBridge
{
    private static readonly ConcurrentDictionary<string, Type> standIns = new();
    private static int clearings;

    static NativeBridge()
    {
        Reset();
        ProcessState.Register(Reset);
    }

    /// <summary>Raised before every call, on its thread.</summary>
    public static event Action<NativeCall>? Called;

    /// <summary>Done when everything that was answered in earlier frames has been delivered.</summary>
    public static Task Answers { get; private set; } = Task.CompletedTask;

    /// <summary>Puts a C# class behind a native name.</summary>
    public static void Register(string className, Type standIn) => standIns[className] = standIn;

    public static bool Has(string className) => standIns.ContainsKey(className);

    /// <summary>The class as a handle for its static members; null, with a log line, when nothing stands behind the name.</summary>
    public static NativeHandle? FindClass(string className)
    {
        if (standIns.TryGetValue(className, out var type))
            return new NativeHandle(className, type, null);
        Log.Error($"There is no native class '{className}'.");
        return null;
    }

    /// <summary>A new object of the class, or null like <see cref="FindClass"/>.</summary>
    public static NativeHandle? Create(string className, params object?[] arguments)
    {
        if (FindClass(className) == null)
            return null;
        Report(className, "new", arguments);
        var type = standIns[className];
        return new NativeHandle(className, type, NativeHandle.Invoke(type.GetConstructors(), className, "new", null, arguments));
    }

    /// <summary>
    /// For stand-ins: calls a listener from another thread, a frame or more later, in the order of these calls.
    /// </summary>
    public static void Answer(NativeProxy? listener, string operation, params object?[] arguments)
    {
        if (listener == null)
            return;
        var native = Array.ConvertAll(arguments, Wrap);
        var asked = clearings;
        MainThread.Post(() => Answers = Answers.ContinueWith(_ =>
        {
            if (asked != Volatile.Read(ref clearings))
                return;
            try
            {
                listener.Receive(operation, native);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{listener.InterfaceName}.{operation}");
            }
        }, TaskScheduler.Default));
    }

    /// <summary>Objects cross the bridge as handles; texts, numbers and arrays as they are.</summary>
    internal static object? Wrap(object? value)
    {
        if (value is null or string or Array or NativeHandle || value.GetType().IsPrimitive)
            return value;
        var type = value.GetType();
        var name = standIns.FirstOrDefault(s => s.Value == type).Key ?? type.FullName!;
        return new NativeHandle(name, type, value);
    }

    internal static void Report(string className, string operation, object?[] arguments) =>
        Called?.Invoke(new NativeCall(className, operation, arguments));

    private static void Reset()
    {
        // What was asked before is not answered any more.
        Interlocked.Increment(ref clearings);
        Called = null;
        standIns.Clear();
        HostActivity.CurrentActivity = new HostActivity();
        Register(HostActivity.PlayerClass, typeof(HostActivity));
    }
}
