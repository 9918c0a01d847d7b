namespace Hushery.Engine;

/// <summary>The base of scene objects, components and assets. Ask <see cref="Liveness.Exists"/> whether one is still there.</summary>
public abstract class EngineObject
{
    private static int lastId;

    protected EngineObject()
    {
        Id = Interlocked.Increment(ref lastId);
        ObjectRegistry.Add(this);
    }

    /// <summary>Unique in the process, never 0 and never used again.</summary>
    public int Id { get; }

    public virtual string Name { get; set; } = "";

    /// <summary>Bytes held beside the object itself, such as pixels.</summary>
    public virtual long MemorySize => 0;

    /// <summary>What sets the object apart from others of its kind, in words.</summary>
    public virtual string Flags => "None";

    internal bool IsDestroyed { get; private protected set; }

    /// <summary>Scene objects and components go at the end of the frame, assets at once.</summary>
    public virtual void Destroy() => DestroyNow();

    public virtual void DestroyNow() => IsDestroyed = true;

    public override string ToString() => Name;
}
