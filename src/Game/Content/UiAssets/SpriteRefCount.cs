using Hushery.Engine;

/// <summary>Counts who uses a sprite that no bundle owns. Without users it is destroyed with its texture.</summary>
[HotPatchable]
public class SpriteRefCount
{
    private Sprite? m_object;
    private int m_refCount = 1;

    public static SpriteRefCount Create(Sprite sprite) => new() { m_object = sprite };

    public Sprite? GetObject() => m_object;

    public void Retain() => m_refCount++;

    public void Release()
    {
        if (--m_refCount > 0 || m_object == null)
            return;

        m_object.Texture.Destroy();
        m_object.Destroy();
        m_object = null;
    }
}
