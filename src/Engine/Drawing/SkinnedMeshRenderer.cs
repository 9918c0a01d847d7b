namespace Hushery.Engine;

/// <summary>Brings its own mesh and shows it in its resting pose.</summary>
public sealed class SkinnedMeshRenderer : MeshRenderer
{
    private Mesh? shared;

    [Setting]
    public Mesh? SharedMesh
    {
        get => shared;
        set => Change(ref shared, value);
    }

    protected override Mesh? Mesh => shared;
}
