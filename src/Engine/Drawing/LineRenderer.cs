using System.Numerics;

namespace Hushery.Engine;

/// <summary>Draws a line of some width through points in local units.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly List<Vector3> points = [];
    private float width = 1;
    private Color color = Color.White;

    [Setting]
    public float Width
    {
        get => width;
        set => Change(ref width, value);
    }

    [Setting]
    public Color Color
    {
        get => color;
        set => Change(ref color, value);
    }

    /// <summary>Points that are added are at the origin.</summary>
    public int PointCount
    {
        get => points.Count;
        set
        {
            if (value < points.Count)
                points.RemoveRange(value, points.Count - value);
            while (points.Count < value)
                points.Add(default);
            MarkMeshDirty();
        }
    }

    public Vector3 GetPoint(int index) => points[index];

    public void SetPoint(int index, Vector3 point)
    {
        points[index] = point;
        MarkMeshDirty();
    }

    public void SetPoints(ReadOnlySpan<Vector3> all)
    {
        points.Clear();
        points.AddRange(all);
        MarkMeshDirty();
    }

    // Two vertices at each point, moved aside along the middle of the directions before and after it.
    protected override void FillMesh(MeshBuilder mesh)
    {
        if (points.Count < 2)
            return;
        for (var i = 0; i < points.Count; i++)
        {
            var along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            var aside = new Vector3(-along.Y, along.X, 0);
            aside = aside == default ? new Vector3(0, width / 2, 0) : Vector3.Normalize(aside) * (width / 2);
            var u = (float)i / (points.Count - 1);
            mesh.AddVertex(points[i] + aside, color, new Vector2(u, 1));
            mesh.AddVertex(points[i] - aside, color, new Vector2(u, 0));
            if (i == 0)
                continue;
            var at = i * 2;
            mesh.AddTriangle(at - 2, at, at + 1);
            mesh.AddTriangle(at + 1, at - 1, at - 2);
        }
    }
}
