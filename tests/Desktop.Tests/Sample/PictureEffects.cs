/*
 * Gives the named cells their effects when the form wakes: materials for the flat pictures, and
 * one octahedron that two mesh cells and a turned solid share. The solid and the sparks are handed
 * to Obj3D2UI components. The inner rectangle of the mask is set again in each update.
 */
using System.Numerics;
using Hushery.Engine;

namespace Hushery.Desktop.Tests;

/// <summary>Round, masked, grey, blurred and unsteady pictures, and things with depth among them.</summary>
public sealed class PictureEffects : Component
{
    [Setting(Required = true)] public Transform Cells { get; set; } = null!;
    [Setting(Required = true)] public SceneObject Sparks { get; set; } = null!;

    protected override void OnWake()
    {
        Cell("Grey").Get<Image>()!.Material = ShaderUtil.GrayMaterial();
        Cell("Blurred").Get<Image>()!.Material = ShaderUtil.BlurEffevtMaterial();
        Cell("SoftlyBlurred").Get<Image>()!.Material = ShaderUtil.GaussianBlurEffevtMaterial();
        var glitch = new Material(Shader.Find("UI/Glitch")!);
        // Picture and component hold the same material, so what is set through one shows in the
        // other.
        Cell("Glitch").Get<Image>()!.Material = Cell("Glitch").Get<UIGlitch>()!.mmm = glitch;

        var solid = Octahedron();
        Cell("Mesh").Get<MeshSource>()!.SharedMesh = Cell("CutMesh/Mesh").Get<MeshSource>()!.SharedMesh = solid;

        var turned = new SceneObject("Solid");
        turned.ActiveSelf = false;
        turned.AddComponent<MeshSource>().SharedMesh = solid;
        turned.AddComponent<MeshRenderer>();
        turned.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0.5f, 0.4f, 0.2f);
        // Brings the corners from 80 units off the centre to 1.6.
        turned.Transform.LocalScale = new Vector3(0.02f);
        Cell("Solid").Get<Obj3D2UI>()!.SetData(turned, 2, 100, new Vector3(0, 0, 10), enUI3DType.eNone);
        Cell("Particles").Get<Obj3D2UI>()!.SetData(Sparks, 2, 100, new Vector3(0, 0, 10), enUI3DType.eParticle);
    }

    // Its place is only known once the row is laid out.
    protected override void OnUpdate() => Cell("Window/Mask").Get<UIMaskImage>()!.SetInnerRectangle(new Rect(-40, -30, 80, 100));

    /// <summary>
    /// The path may lead through children, as "CutMesh/Mesh" does. One that is not found throws.
    /// </summary>
    private SceneObject Cell(string path) => Cells.FindChild(path)!.SceneObject;

    private static Mesh Octahedron()
    {
        // The top, then the four around the middle in order, then the bottom.
        Vector3[] corners = [new(0, 80, 0), new(80, 0, 0), new(0, 0, 80), new(-80, 0, 0), new(0, 0, -80), new(0, -80, 0)];
        Color32[] colors = [new(242, 182, 90), new(200, 56, 90), new(74, 58, 120), new(255, 248, 240), new(234, 227, 243), new(107, 96, 128), new(43, 33, 64), new(36, 27, 58)];
        var mesh = new MeshBuilder();
        for (var side = 0; side < 8; side++)
        {
            // The modulo closes the ring: side 3 joins corners 4 and 1, and side 7 does the same
            // below.
            int a = 1 + side % 4, b = 1 + (side + 1) % 4;
            // Sides share no vertices, since each has a colour of its own. That makes 24, of which
            // side 2 uses 6, 7 and 8.
            foreach (var corner in (Vector3[])[corners[side < 4 ? 0 : 5], corners[a], corners[b]])
                mesh.AddVertex(corner, colors[side], Vector2.Zero);
            mesh.AddTriangle(side * 3, side * 3 + 1, side * 3 + 2);
        }
        return new Mesh { Name = "Octahedron", Vertices = mesh.Vertices.ToArray(), Indices = mesh.Indices.ToArray() };
    }
}
