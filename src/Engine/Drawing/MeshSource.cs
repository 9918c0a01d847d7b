namespace Hushery.Engine;

/// <summary>Holds the mesh that the renderer on the same object draws.</summary>
public sealed class MeshSource : Component
{
    private Mesh? shared, own;

    /// <summary>A mesh of this object's own, copied from the shared one when first asked for.</summary>
    public Mesh? Mesh
    {
        get => own ??= shared.Exists() ? new Mesh { Name = shared.Name, Vertices = [.. shared.Vertices], Indices = [.. shared.Indices] } : null;
        set => Drawing.Change(ref own, value);
    }

    [Setting]
    public Mesh? SharedMesh
    {
        get => own ?? shared;
        set
        {
            Drawing.Change(ref own, null);
            Drawing.Change(ref shared, value);
        }
    }
}
