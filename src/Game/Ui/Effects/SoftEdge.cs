using System.Numerics;
using System.Runtime.InteropServices;
using Hushery.Engine;

/// <summary>Lets a mesh fade out beside its border, over the width of a pixel. Without that a slanted border shows steps.</summary>
internal static class SoftEdge
{
    // A sharp corner would otherwise grow a long spike.
    private const float LongestCorner = 2;

    /// <param name="mesh">Gets new vertices and triangles; those it has stay.</param>
    /// <param name="border">Numbers of the vertices around the shape, counter-clockwise; around a hole, clockwise.</param>
    /// <param name="width">In local units.</param>
    /// <param name="uvPerUnit">How far the texture runs for each unit.</param>
    public static void Add(MeshBuilder mesh, List<int> border, float width, Vector2 uvPerUnit)
    {
        var at = CollectionsMarshal.AsSpan(border);
        var first = mesh.VertexCount;
        for (var i = 0; i < at.Length; i++)
        {
            var vertex = mesh[at[i]];
            var outward = Outward(mesh[at[i == 0 ? ^1 : i - 1]].Position, vertex.Position, mesh[at[(i + 1) % at.Length]].Position) * width;
            vertex.Position += new Vector3(outward, 0);
            vertex.Uv0 += outward * uvPerUnit;
            vertex.Color = vertex.Color with { A = 0 };
            mesh.AddVertex(vertex);
        }

        for (var i = 0; i < at.Length; i++)
        {
            var next = (i + 1) % at.Length;
            mesh.AddTriangle(at[i], at[next], first + next);
            mesh.AddTriangle(first + next, first + i, at[i]);
        }
    }

    /// <summary>The width of a real pixel in the graphic's canvas.</summary>
    public static float PixelOf(Graphic graphic) => 1 / (Screen.PixelScale * (graphic.Canvas?.ScaleFactor ?? 1));

    private static Vector2 Outward(Vector3 before, Vector3 at, Vector3 after)
    {
        Vector2 first = Right(at - before), second = Right(after - at);
        var corner = (first + second) / Math.Max(1 + Vector2.Dot(first, second), 0.1f);
        var length = corner.Length();
        return length > LongestCorner ? corner * (LongestCorner / length) : corner;
    }

    private static Vector2 Right(Vector3 way)
    {
        var length = MathF.Sqrt(way.X * way.X + way.Y * way.Y);
        return length == 0 ? Vector2.Zero : new Vector2(way.Y, -way.X) / length;
    }
}
