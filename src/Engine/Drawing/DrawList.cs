using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>The calls that draw some meshes of one space. It is filled once and drawn until something in it changes.</summary>
internal sealed class DrawList
{
    private readonly List<Geometry> geometries = [];
    private readonly List<(DrawCall Call, Clip? Clip)> calls = [];
    private int geometriesUsed;

    public bool IsEmpty => calls.Count == 0;

    public void Clear()
    {
        calls.Clear();
        geometriesUsed = 0;
    }

    /// <summary>Adds a mesh on top of those before it.</summary>
    /// <param name="item">The mesh.</param>
    /// <param name="joinsLast">Draws it in the same call as the one before.</param>
    public void Add(in DrawItem item, bool joinsLast = false)
    {
        if (!joinsLast)
            StartCall(item);
        Write(item);
    }

    /// <param name="renderer">What draws.</param>
    /// <param name="toPicture">From the list's units to the picture, −1 to 1.</param>
    /// <param name="area">The pixels of the target that the picture fills.</param>
    public void Draw(IRenderer renderer, in Matrix4x4 toPicture, Rect area)
    {
        foreach (ref var entry in CollectionsMarshal.AsSpan(calls))
        {
            ref var call = ref entry.Call;
            call.Matrix = toPicture;
            call.Scissor = entry.Clip is { } clip ? ToPixels(clip.Area, toPicture, area) : null;
            if (call.Scissor is { } scissor && (scissor.Width <= 0 || scissor.Height <= 0))
                continue;
            Upload(renderer, call);
            renderer.Draw(call);
        }
    }

    internal static void Upload(IRenderer renderer, in DrawCall call)
    {
        call.Geometry.Upload(renderer);
        call.Texture.Upload(renderer);
        call.Shape?.Texture.Upload(renderer);
        foreach (ref readonly var value in call.Material.Values)
            value.Texture?.Upload(renderer);
    }

    private static Rect ToPixels(Rect clip, in Matrix4x4 toPicture, Rect area)
    {
        Vector2 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        for (var corner = 0; corner < 4; corner++)
        {
            var point = new Vector4((corner & 1) == 0 ? clip.XMin : clip.XMax, (corner & 2) == 0 ? clip.YMin : clip.YMax, 0, 1);
            point = Vector4.Transform(point, toPicture);
            var place = new Vector2(point.X, point.Y) / (point.W == 0 ? 1 : point.W);
            min = Vector2.Min(min, place);
            max = Vector2.Max(max, place);
        }
        min = Vector2.Clamp(min, -Vector2.One, Vector2.One) / 2 + new Vector2(0.5f);
        max = Vector2.Clamp(max, -Vector2.One, Vector2.One) / 2 + new Vector2(0.5f);
        return Rect.FromMinMax(area.Min + min * area.Size, area.Min + max * area.Size);
    }

    private void StartCall(in DrawItem item)
    {
        var geometry = geometriesUsed > 0 ? geometries[geometriesUsed - 1] : NextGeometry();
        calls.Add((new DrawCall
        {
            Geometry = geometry,
            FirstIndex = geometry.IndexCount,
            Material = item.Material,
            Texture = item.Texture,
            Shape = item.Clip?.Shape,
            UsesDepth = item.UsesDepth,
        }, item.Clip));
    }

    private Geometry NextGeometry()
    {
        if (geometriesUsed == geometries.Count)
            geometries.Add(new Geometry());
        var next = geometries[geometriesUsed++];
        next.Clear();
        return next;
    }

    private void Write(in DrawItem item)
    {
        var vertices = item.Mesh.Vertices;
        var indices = item.Mesh.Indices;
        if (vertices.Length > Geometry.MostVertices)
        {
            WriteInParts(item);
            return;
        }
        var (target, firstVertex, firstIndex) = Extend(item, vertices.Length, indices.Length);
        Place(item, vertices, target.Vertices[firstVertex..]);
        var targetIndices = target.Indices[firstIndex..];
        for (var i = 0; i < indices.Length; i++)
            targetIndices[i] = (ushort)(firstVertex + indices[i]);
    }

    // More vertices than indices can name: the triangles go out one by one, sharing none.
    private void WriteInParts(in DrawItem item)
    {
        var vertices = item.Mesh.Vertices;
        var indices = item.Mesh.Indices;
        const int most = Geometry.MostVertices / 3 * 3;
        for (var from = 0; from < indices.Length; from += most)
        {
            var part = indices.Slice(from, Math.Min(most, indices.Length - from));
            var (target, firstVertex, firstIndex) = Extend(item, part.Length, part.Length);
            for (var i = 0; i < part.Length; i++)
            {
                Place(item, vertices.Slice(part[i], 1), target.Vertices[(firstVertex + i)..]);
                target.Indices[firstIndex + i] = (ushort)(firstVertex + i);
            }
        }
    }

    private (Geometry Target, int FirstVertex, int FirstIndex) Extend(in DrawItem item, int vertices, int indices)
    {
        var target = geometries[geometriesUsed - 1];
        if (target.VertexCount + vertices > Geometry.MostVertices)
        {
            target = NextGeometry();
            if (calls[^1].Call.IndexCount == 0)
                calls.RemoveAt(calls.Count - 1);
            StartCall(item);
        }
        CollectionsMarshal.AsSpan(calls)[^1].Call.IndexCount += indices;
        var (firstVertex, firstIndex) = target.Extend(vertices, indices);
        return (target, firstVertex, firstIndex);
    }

    private static void Place(in DrawItem item, ReadOnlySpan<Vertex> from, Span<Vertex> to)
    {
        from.CopyTo(to);
        to = to[..from.Length];
        foreach (ref var vertex in to)
            vertex.Position = Vector3.Transform(vertex.Position, item.Way);
        if (item.Tint == Color.White)
            return;
        Color32 tint = item.Tint;
        foreach (ref var vertex in to)
            vertex.Color = new Color32(Times(vertex.Color.R, tint.R), Times(vertex.Color.G, tint.G), Times(vertex.Color.B, tint.B), Times(vertex.Color.A, tint.A));
        if (item.Material.Shader.DrawsOutline)
            foreach (ref var vertex in to)
                vertex.Tangent.W *= item.Tint.A;

        static byte Times(int a, int b) => (byte)((a * b + 127) / 255);
    }
}
