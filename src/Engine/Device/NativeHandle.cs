namespace Hushery.Engine;

/// <summary>A native class or object. Results that are objects come back as handles.</summary>
public sealed class NativeHandle : IDisposable
{
    internal NativeHandle(string className, Type type, object? target) => (ClassName, Type, Target) = (className, type, target);

    public string ClassName { get; }

    internal Type Type { get; }

    /// <summary>The C# object behind the handle; null for a class.</summary>
    public object? Target { get; private set; }

    public void Call(string operation, params object?[] arguments) => throw new NotImplementedException();

    public T Call<T>(string operation, params object?[] arguments) => throw new NotImplementedException();

    public T Get<T>(string field) => throw new NotImplementedException();

    public void Set(string field, object? value) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
