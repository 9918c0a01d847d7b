using System.Numerics;
using System.Runtime.InteropServices;

namespace Hushery.Engine;

/// <summary>
/// Meshes in one space, gathered into as few calls as their order allows. It is filled once and drawn until something in it
/// changes.
/// </summary>
internal sealed class DrawList
{
    // Neighbours whose edges only touch must not count as overlapping for a rounding error.
    private const float Touch = 0.02f;

    private static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);
    private static readonly OverlapGrid Grid = new();
    private static readonly List<DrawItem> Items = [];
    private static readonly List<(int First, int Last)> Batches = [];
    private static Rect? view;

    private readonly List<Geometry> geometries = [];
    private readonly List<(DrawCall Call, Clip? Clip)> calls = [];
    private int geometriesUsed;

    public bool IsEmpty => calls.Count == 0;

    /// <summary>Starts anew. Only one list can be filled at a time.</summary>
    /// <param name="visible">What can be seen of the list's space, when that is known.</param>
    public void Begin(Rect? visible)
    {
        view = visible;
        Items.Clear();
        calls.Clear();
        geometriesUsed = 0;
    }

    /// <summary>Adds a mesh on top of those before it.</summary>
    /// <param name="item">Everything but its box.</param>
    /// <param name="bounds">The box around the mesh in its own units.</param>
    public void Add(DrawItem item, in (Vector3 Min, Vector3 Max) bounds)
    {
        if (item.Mesh.IndexCount == 0 || item.Tint.A <= 0)
            return;
        item.Box = BoxOf(bounds, item.Way);
        if (IsSeen(item.Box, item.Clip))
            Items.Add(item);
    }

    /// <summary>Whether any of it would be drawn. Most of a long list is not, and asking costs less than adding.</summary>
    public static bool Shows(in (Vector3 Min, Vector3 Max) bounds, in Matrix4x4 way, Clip? clip) => IsSeen(BoxOf(bounds, way), clip);

    private static bool IsSeen(Rect box, Clip? clip) =>
        (clip == null || box.Overlaps(clip.Area)) && (view is not { } seen || box.Overlaps(seen));

    /// <summary>Sorts what was added into batches and writes their vertices.</summary>
    public void End(bool usesDepth)
    {
        var items = CollectionsMarshal.AsSpan(Items);
        FindBatches(items);
        foreach (var (first, _) in Batches)
        {
            StartCall(items[first], usesDepth);
            for (var i = first; i >= 0; i = items[i].Next)
                Write(items[i], usesDepth);
        }
        Items.Clear();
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

    // An item joins the earliest batch of its kind that has nothing overlapping it in a later one.
    private static void FindBatches(Span<DrawItem> items)
    {
        Batches.Clear();
        Grid.Reset(view ?? AreaOf(items));
        for (var i = 0; i < items.Length; i++)
        {
            ref var item = ref items[i];
            item.Next = -1;
            var batch = Math.Max(Grid.Highest(item.Box), 0);
            while (batch < Batches.Count && !CanJoin(item, items[Batches[batch].First]))
                batch++;
            if (batch == Batches.Count)
            {
                Batches.Add((i, i));
            }
            else
            {
                var (first, last) = Batches[batch];
                items[last].Next = i;
                Batches[batch] = (first, i);
            }
            Grid.Add(item.Box, batch);
        }
    }

    private static bool CanJoin(in DrawItem a, in DrawItem b) =>
        a.Texture == b.Texture && a.Material.DrawsLike(b.Material) && Clip.AreAlike(a.Clip, b.Clip);

    private static Rect AreaOf(ReadOnlySpan<DrawItem> items)
    {
        Vector2 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        foreach (ref readonly var item in items)
        {
            if (item.Box == Everywhere)
                continue;
            min = Vector2.Min(min, item.Box.Min);
            max = Vector2.Max(max, item.Box.Max);
        }
        return min.X <= max.X ? Rect.FromMinMax(min, max) : default;
    }

    // What is turned out of the list's plane may appear anywhere, so it keeps its place among all others.
    private static Rect BoxOf(in (Vector3 Min, Vector3 Max) bounds, in Matrix4x4 way)
    {
        var middle = Vector3.Transform((bounds.Min + bounds.Max) / 2, way);
        var half = (bounds.Max - bounds.Min) / 2;
        var reach = Vector3.Abs(new Vector3(way.M11, way.M12, way.M13)) * half.X
            + Vector3.Abs(new Vector3(way.M21, way.M22, way.M23)) * half.Y
            + Vector3.Abs(new Vector3(way.M31, way.M32, way.M33)) * half.Z;
        if (reach.Z > 0.01f || MathF.Abs(middle.Z) > 0.01f)
            return Everywhere;
        var size = Vector2.Max(new Vector2(reach.X, reach.Y) - new Vector2(Touch), Vector2.Zero);
        var centre = new Vector2(middle.X, middle.Y);
        return Rect.FromMinMax(centre - size, centre + size);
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

    private void StartCall(in DrawItem item, bool usesDepth)
    {
        var geometry = geometriesUsed > 0 ? geometries[geometriesUsed - 1] : NextGeometry();
        calls.Add((new DrawCall
        {
            Geometry = geometry,
            FirstIndex = geometry.IndexCount,
            Material = item.Material,
            Texture = item.Texture,
            Shape = item.Clip?.Shape,
            UsesDepth = usesDepth,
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

    private void Write(in DrawItem item, bool usesDepth)
    {
        var vertices = item.Mesh.Vertices;
        var indices = item.Mesh.Indices;
        if (vertices.Length > Geometry.MostVertices)
        {
            WriteInParts(item, usesDepth);
            return;
        }
        var (target, firstVertex, firstIndex) = Extend(item, vertices.Length, indices.Length, usesDepth);
        Place(item, vertices, target.Vertices[firstVertex..]);
        var targetIndices = target.Indices[firstIndex..];
        for (var i = 0; i < indices.Length; i++)
            targetIndices[i] = (ushort)(firstVertex + indices[i]);
    }

    // More vertices than indices can name: the triangles go out one by one, sharing none.
    private void WriteInParts(in DrawItem item, bool usesDepth)
    {
        var vertices = item.Mesh.Vertices;
        var indices = item.Mesh.Indices;
        const int most = Geometry.MostVertices / 3 * 3;
        for (var from = 0; from < indices.Length; from += most)
        {
            var part = indices.Slice(from, Math.Min(most, indices.Length - from));
            var (target, firstVertex, firstIndex) = Extend(item, part.Length, part.Length, usesDepth);
            for (var i = 0; i < part.Length; i++)
            {
                Place(item, vertices.Slice(part[i], 1), target.Vertices[(firstVertex + i)..]);
                target.Indices[firstIndex + i] = (ushort)(firstVertex + i);
            }
        }
    }

    private (Geometry Target, int FirstVertex, int FirstIndex) Extend(in DrawItem item, int vertices, int indices, bool usesDepth)
    {
        var target = geometries[geometriesUsed - 1];
        if (target.VertexCount + vertices > Geometry.MostVertices)
        {
            target = NextGeometry();
            if (calls[^1].Call.IndexCount == 0)
                calls.RemoveAt(calls.Count - 1);
            StartCall(item, usesDepth);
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
