using System.Numerics;

namespace Hushery.Engine;

/// <summary>Draws the particles of the system on its object, each as a square that fades out.</summary>
public sealed class ParticleRenderer : Renderer
{
    internal void Refresh() => MarkMeshDirty();

    protected override void FillMesh(MeshBuilder mesh)
    {
        if (SceneObject.Get<ParticleSystem>() is not { } system) return;
        foreach (var particle in system.Living)
        {
            var size = new Vector2(particle.Size);
            var area = new Rect(new Vector2(particle.Position.X, particle.Position.Y) - size / 2, size);
            mesh.AddRect(area, new Rect(0, 0, 1, 1), particle.Color.WithAlpha(particle.Color.A * (1 - particle.Age / particle.Lifetime)));
        }
    }
}
