/*
 * Keeps points, a width and a colour, and turns them into line geometry when the base class next
 * fills the mesh. Width and colour go through Change, which skips equal values; the point methods
 * mark the mesh dirty at each call, even when the points are the same.
 */
using System.Numerics;
using System.Runtime.InteropServices;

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
            // From 5 points to 3, RemoveRange(3, 2) drops the last two and keeps the first three.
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

    /// <summary>
    /// The span looks straight into the list's storage, so no points may be added or removed while
    /// it is read.
    /// </summary>
    protected override void FillMesh(MeshBuilder mesh) => mesh.AddLine(CollectionsMarshal.AsSpan(points), width, color);
}
