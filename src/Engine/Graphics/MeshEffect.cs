namespace Hushery.Engine;

/// <summary>Changes the mesh of the graphic on its object, each time after that was filled.</summary>
[RequiresRect]
public abstract class MeshEffect : Component
{
    private Graphic? graphic;

    /// <summary>The graphic on the same object.</summary>
    public Graphic? Graphic => graphic.Exists() ? graphic : graphic = SceneObject.Get<Graphic>();

    public abstract void ModifyMesh(MeshBuilder mesh);

    protected override void OnEnable() => Graphic?.SetVerticesDirty();

    protected override void OnDisable() => Graphic?.SetVerticesDirty();
}
