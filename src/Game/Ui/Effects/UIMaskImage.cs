using System.Numerics;
using Hushery.Engine;
using UGUI;

/// <summary>A cover with a rectangular window onto what lies below. Draws nothing until a window is set.</summary>
[HotPatchable]
public class UIMaskImage : Image
{
    private const int CornersOfARectangle = 4;

    private readonly List<Vector2> verts = [];
    private readonly List<int> indices = [];
    private readonly List<Vector2> uvs = [];

    /// <summary>Covers the outer rectangle without the inner one, both in local units.</summary>
    public void SetRectangle(Rect inner, Rect outter)
    {
        verts.Clear();
        indices.Clear();
        uvs.Clear();
        AddCorners(inner, outter);
        AddCorners(outter, outter);
        for (var i = 0; i < CornersOfARectangle; i++)
        {
            var next = (i + 1) % CornersOfARectangle;
            int outer = i + CornersOfARectangle, outerNext = next + CornersOfARectangle;
            indices.AddRange([outer, i, outerNext, i, next, outerNext]);
        }

        SetVerticesDirty();
    }

    public void SetInnerRectangle(Rect inner) => SetRectangle(inner, RectTransform.Rect);

    /// <summary>A window in the middle of the design screen.</summary>
    public void Test()
    {
        var size = CUIManager.s_resolution;
        SetRectangle(new Rect(-350, -552, 700, 1104), new Rect(-size / 2, size));
    }

    /// <summary>A window 50 below the top of the design screen.</summary>
    public void Test2() => SetInnerRectangle(new Rect(-350, CUIManager.s_resolution.Y * 0.5f - 1104 - 50, 700, 1104));

    /// <summary>The plain image, for replacements of <see cref="FillMesh"/>.</summary>
    public void FillWhole(MeshBuilder mesh) => base.FillMesh(mesh);

    protected override void FillMesh(MeshBuilder mesh)
    {
        mesh.Clear();
        for (var i = 0; i < verts.Count; i++)
            mesh.AddVertex(new Vector3(verts[i], 0), Color, uvs[i]);
        for (var i = 0; i < indices.Count; i += 3)
            mesh.AddTriangle(indices[i], indices[i + 1], indices[i + 2]);
    }

    // Counter-clockwise from the lower left. The sprite is stretched over the outer rectangle.
    private void AddCorners(Rect rect, Rect outer)
    {
        foreach (var corner in (ReadOnlySpan<Vector2>)[rect.Min, new(rect.XMax, rect.YMin), rect.Max, new(rect.XMin, rect.YMax)])
        {
            verts.Add(corner);
            uvs.Add((corner - outer.Min) / outer.Size);
        }
    }
}
