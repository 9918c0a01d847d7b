namespace Hushery.Engine;

/// <summary>The base of mesh effects that are components.</summary>
[RequiresRect]
public abstract class MeshEffect : Component, IMeshEffect
{
    private Graphic? graphic;

    /// <summary>The graphic on the same object.</summary>
    public Graphic? Graphic => graphic.Exists() ? graphic : graphic = SceneObject.Get<Graphic>();

    public abstract void ModifyMesh(MeshBuilder mesh);

    protected override void OnEnable() => Graphic?.SetVerticesDirty();

    protected override void OnDisable() => Graphic?.SetVerticesDirty();
}
