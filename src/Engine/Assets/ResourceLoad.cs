namespace Hushery.Engine;

/// <summary>A resource being loaded in a later frame.</summary>
public sealed class ResourceLoad<T> : IOperation where T : EngineObject
{
    internal ResourceLoad(string path, Type type) => MainThread.Post(() =>
    {
        try
        {
            Result = (T?)Resources.Load(path, type);
        }
        finally
        {
            IsDone = true;
        }
    });

    public bool IsDone { get; private set; }

    public float Progress => IsDone ? 1 : 0;

    /// <summary>Null until done, and when there is no such resource.</summary>
    public T? Result { get; private set; }
}
