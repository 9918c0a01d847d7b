namespace Hushery.Engine;

/// <summary>Vertices and triangles as the device takes them: at most 65,535 vertices, so that 16-bit indices reach them all.</summary>
public sealed class Geometry
{
    public const int MostVertices = 65535;

    private Vertex[] vertices = [];
    private ushort[] indices = [];

    ~Geometry() => Drawing.FreeLater(Device);

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);
    public Span<ushort> Indices => indices.AsSpan(0, IndexCount);

    /// <summary>What the renderer keeps for it.</summary>
    public DeviceResource? Device { get; set; }

    /// <summary>The renderer, by number, that has the present content.</summary>
    internal int UploadedTo { get; private set; }

    internal void Clear()
    {
        VertexCount = IndexCount = 0;
        UploadedTo = 0;
    }

    /// <summary>Makes room at the end, to be filled by the caller.</summary>
    internal (int FirstVertex, int FirstIndex) Extend(int moreVertices, int moreIndices)
    {
        var first = (VertexCount, IndexCount);
        VertexCount += moreVertices;
        IndexCount += moreIndices;
        if (VertexCount > vertices.Length)
            Array.Resize(ref vertices, Math.Max(VertexCount, vertices.Length * 2));
        if (IndexCount > indices.Length)
            Array.Resize(ref indices, Math.Max(IndexCount, indices.Length * 2));
        return first;
    }

    internal void Upload(IRenderer renderer)
    {
        if (UploadedTo == Drawing.RendererNumber)
            return;
        UploadedTo = Drawing.RendererNumber;
        renderer.Upload(this);
    }
}
