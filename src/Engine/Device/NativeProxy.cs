namespace Hushery.Engine;

/// <summary>
/// Stands for a named native interface. Calls arrive on the native side's thread: an implementation
/// stores what it got and hands it to the main thread.
/// </summary>
public abstract class NativeProxy(string interfaceName)
{
    public string InterfaceName { get; } = interfaceName;

    /// <summary>Native objects arrive as <see cref="NativeHandle"/>.</summary>
    public abstract object? Receive(string operation, object?[] arguments);
}
