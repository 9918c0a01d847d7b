namespace Hushery.Engine;

/// <summary>Shows the mesh of the <see cref="MeshSource"/> on its object.</summary>
public class MeshRenderer : Renderer
{
    protected override bool UsesDepth => true;

    protected virtual Mesh? Mesh => SceneObject.Get<MeshSource>()?.SharedMesh;

    protected override void FillMesh(MeshBuilder mesh)
    {
        if (Mesh is { } own && own.Exists())
            mesh.AddMesh(own);
    }
}
