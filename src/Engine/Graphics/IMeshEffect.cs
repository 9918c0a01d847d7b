namespace Hushery.Engine;

/// <summary>Changes the mesh of the graphic on its object, each time after that was filled.</summary>
public interface IMeshEffect
{
    void ModifyMesh(MeshBuilder mesh);
}
