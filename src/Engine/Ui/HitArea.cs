namespace Hushery.Engine;

/// <summary>Draws nothing and is hit by its rectangle.</summary>
public class HitArea : Graphic
{
    protected override void FillMesh(MeshBuilder builder) { }
}
