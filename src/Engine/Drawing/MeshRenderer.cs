/*
 * Fills from a mesh held elsewhere, and compares its reference and version with those of the last
 * fill to notice changes that set no mark here.
 */
namespace Hushery.Engine;

/// <summary>Shows the mesh of the <see cref="MeshSource"/> on its object.</summary>
public class MeshRenderer : Renderer
{
    private (Mesh? Mesh, uint Version) filled;

    protected override bool UsesDepth => true;

    protected override bool IsOutdated => Mesh is var now && filled != (now, now?.Version ?? 0);

    protected virtual Mesh? Mesh => SceneObject.Get<MeshSource>()?.SharedMesh;

    protected override void FillMesh(MeshBuilder mesh)
    {
        var now = Mesh;
        // Noted for a missing mesh too, else IsOutdated would stay true and cause a refill at each
        // update.
        filled = (now, now?.Version ?? 0);
        if (now.Exists())
            mesh.AddMesh(now);
    }
}
