using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>The vertices and triangles of one graphic, filled by it and changed by its mesh effects.</summary>
public sealed class MeshBuilder
{
    private Vertex[] vertices = [];
    private int[] indices = [];

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, IndexCount);

    /// <summary>The smallest box around all vertices.</summary>
    public (Vector3 Min, Vector3 Max) Bounds
    {
        get
        {
            Vector3 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
            foreach (ref readonly var vertex in Vertices)
            {
                min = Vector3.Min(min, vertex.Position);
                max = Vector3.Max(max, vertex.Position);
            }
            return (min, max);
        }
    }

    public Vertex this[int index]
    {
        get => Vertices[index];
        set => Vertices[index] = value;
    }

    public void AddVertex(in Vertex vertex)
    {
        Reserve(ref vertices, VertexCount, 1);
        vertices[VertexCount++] = vertex;
    }

    public void AddVertex(Vector3 position, Color32 color, Vector2 uv) => AddVertex(new Vertex(position, color, uv));

    public void AddTriangle(int a, int b, int c)
    {
        Reserve(ref indices, IndexCount, 3);
        indices[IndexCount++] = a;
        indices[IndexCount++] = b;
        indices[IndexCount++] = c;
    }

    /// <summary>Adds four vertices, top left, top right, bottom right, bottom left, and their two triangles.</summary>
    public void AddQuad(ReadOnlySpan<Vertex> corners)
    {
        var first = VertexCount;
        Reserve(ref vertices, first, 4);
        corners[..4].CopyTo(vertices.AsSpan(first));
        VertexCount += 4;
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>Adds an upright quad over a rectangle with the picture part <paramref name="uv"/>.</summary>
    public void AddRect(Rect area, Rect uv, Color32 color) =>
        AddQuad(
        [
            new Vertex(new Vector3(area.XMin, area.YMax, 0), color, new Vector2(uv.XMin, uv.YMax)),
            new Vertex(new Vector3(area.XMax, area.YMax, 0), color, new Vector2(uv.XMax, uv.YMax)),
            new Vertex(new Vector3(area.XMax, area.YMin, 0), color, new Vector2(uv.XMax, uv.YMin)),
            new Vertex(new Vector3(area.XMin, area.YMin, 0), color, new Vector2(uv.XMin, uv.YMin)),
        ]);

    /// <summary>Adds a band through the points: two vertices at each, moved aside across the way from the one before to the one after.</summary>
    public void AddLine(ReadOnlySpan<Vector3> points, float width, Color32 color)
    {
        if (points.Length < 2)
            return;
        for (var i = 0; i < points.Length; i++)
        {
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var aside = new Vector3(-along.Y, along.X, 0);
            aside = aside == default ? new Vector3(0, width / 2, 0) : Vector3.Normalize(aside) * (width / 2);
            var (u, at) = ((float)i / (points.Length - 1), VertexCount);
            AddVertex(points[i] + aside, color, new Vector2(u, 1));
            AddVertex(points[i] - aside, color, new Vector2(u, 0));
            if (i == 0)
                continue;
            AddTriangle(at - 2, at, at + 1);
            AddTriangle(at + 1, at - 1, at - 2);
        }
    }

    public void AddMesh(Mesh mesh)
    {
        var first = VertexCount;
        Reserve(ref vertices, first, mesh.Vertices.Length);
        mesh.Vertices.CopyTo(vertices, first);
        VertexCount += mesh.Vertices.Length;
        Reserve(ref indices, IndexCount, mesh.Indices.Length);
        foreach (var index in mesh.Indices)
            indices[IndexCount++] = first + index;
    }

    public void Clear() => VertexCount = IndexCount = 0;

    /// <summary>Replaces the content of <paramref name="stream"/> by three vertices for each triangle.</summary>
    public void GetTriangleStream(List<Vertex> stream)
    {
        CollectionsMarshal.SetCount(stream, IndexCount);
        var target = CollectionsMarshal.AsSpan(stream);
        for (var i = 0; i < IndexCount; i++)
            target[i] = vertices[indices[i]];
    }

    /// <summary>Adds three new vertices for each triangle of the stream; nothing is shared.</summary>
    public void AddTriangleStream(List<Vertex> stream)
    {
        int first = VertexCount, count = stream.Count - stream.Count % 3;
        Reserve(ref vertices, first, count);
        CollectionsMarshal.AsSpan(stream)[..count].CopyTo(vertices.AsSpan(first));
        VertexCount += count;
        Reserve(ref indices, IndexCount, count);
        for (var i = 0; i < count; i++)
            indices[IndexCount++] = first + i;
    }

    private static void Reserve<T>(ref T[] items, int used, int more)
    {
        if (used + more > items.Length)
            Array.Resize(ref items, Math.Max(used + more, items.Length * 2));
    }
}
