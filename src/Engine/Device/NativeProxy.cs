namespace Hushery.Engine;

/// <summary>
/// Stands for a named native interface. Calls arrive on the native side's thread: an implementation
/// stores what it got and hands it to the main thread.
/// </summary>
public abstract class NativeProxy(string interfaceName)
{
    public string InterfaceName { get; } = interfaceName;

    /// <summary>Objects arrive as <see cref="NativeHandle"/>.</summary>
    public abstract object? Invoke(string operation, object?[] arguments);
}
