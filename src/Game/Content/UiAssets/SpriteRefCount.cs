using Hushery.Engine;

/// <summary>Holds a downloaded picture, whose texture goes with it.</summary>
[HotPatchable]
public class SpriteRefCount : EngineObjectRefCount
{
    /// <inheritdoc cref="EngineObjectRefCount.Create"/>
    public static new SpriteRefCount Create(EngineObject? obj) => new() { m_object = obj };

    public override void DestroyHeld()
    {
        LuaHelper.UnloadSprite(m_object as Sprite);
        m_object = null;
    }
}
