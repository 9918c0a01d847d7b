using Hushery.Engine;

/// <summary>Counts who uses an object that no bundle owns. The first sweep that finds no user destroys it.</summary>
[HotPatchable]
public class EngineObjectRefCount : IRefCount
{
    protected EngineObject? m_object;
    private int m_refCount = 1;

    /// <summary>The caller is the first holder.</summary>
    public static EngineObjectRefCount Create(EngineObject? obj) => new() { m_object = obj };

    public EngineObject? GetObject() => m_object;

    public T? Get<T>() where T : EngineObject => m_object as T;

    public void Retain() => m_refCount++;

    public void Release()
    {
        if (--m_refCount <= 0)
            RefCountMgr.Instance.AddToWaitForDestroy(this);
    }

    public int GetRefCount() => m_refCount;

    public virtual void DestroyHeld()
    {
        m_object?.Destroy();
        m_object = null;
    }
}
