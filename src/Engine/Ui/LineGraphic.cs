using System.Numerics;

namespace Hushery.Engine;

/// <summary>A line through points in local units, drawn inside a canvas.</summary>
public sealed class LineGraphic : Graphic
{
    private Vector3[] points = [];
    private float width;

    public LineGraphic() => RaycastTarget = false;

    public IReadOnlyList<Vector3> Points => points;

    public void SetLine(ReadOnlySpan<Vector3> through, float lineWidth)
    {
        (points, width) = (through.ToArray(), lineWidth);
        SetVerticesDirty();
    }

    // Piece by piece: one band would thin out towards a sharp corner.
    protected override void FillMesh(MeshBuilder builder)
    {
        for (var i = 0; i + 1 < points.Length; i++)
            builder.AddLine(points.AsSpan(i, 2), width, Color);
    }
}
