namespace Hushery.Engine;

/// <summary>One call that went over the bridge. The operation of a constructor is "new".</summary>
public readonly record struct NativeCall(string ClassName, string Operation, object?[] Arguments);

/// <summary>
/// Reaches classes outside the client by their full names. Behind each name stands a C# class from a registry,
/// whose public members answer to the native names in any letter case.
/// </summary>
public static class NativeBridge
{
    /// <summary>Puts a C# class behind a native name. A static class serves static operations only.</summary>
    public static void Register(string className, Type standIn) => throw new NotImplementedException();

    /// <summary>The class as a handle, or null, with a log line, when nothing stands behind the name.</summary>
    public static NativeHandle? FindClass(string className) => throw new NotImplementedException();

    /// <summary>A new object of the class, or null like <see cref="FindClass"/>.</summary>
    public static NativeHandle? Create(string className, params object?[] arguments) => throw new NotImplementedException();

    /// <summary>Gets every call while set.</summary>
    public static ICollection<NativeCall>? Recorder { get; set; }

    /// <summary>Calls a proxy from another thread, some frames later, in the order of these calls. For stand-ins.</summary>
    public static void Answer(NativeProxy? listener, string operation, params object?[] arguments) => throw new NotImplementedException();
}
