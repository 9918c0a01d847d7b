namespace Hushery.Engine;

/// <summary>A whole mesh that renderers share. Assigning vertices or indices makes it drawn anew.</summary>
public sealed class Mesh : EngineObject
{
    private Vertex[] vertices = [];
    private int[] indices = [];

    public Vertex[] Vertices
    {
        get => vertices;
        set
        {
            vertices = value;
            MarkChanged();
        }
    }

    /// <summary>Three for each triangle.</summary>
    public int[] Indices
    {
        get => indices;
        set
        {
            indices = value;
            MarkChanged();
        }
    }

    /// <summary>Grows with every change.</summary>
    internal uint Version { get; private set; }

    public override long MemorySize => (long)vertices.Length * Vertex.Size + indices.Length * sizeof(int);

    /// <summary>An upright quad around the origin.</summary>
    public static Mesh Quad(float width, float height)
    {
        var builder = new MeshBuilder();
        builder.AddRect(new Rect(-width / 2, -height / 2, width, height), new Rect(0, 0, 1, 1), Color32.White);
        return new Mesh { Name = "Quad", Vertices = builder.Vertices.ToArray(), Indices = builder.Indices.ToArray() };
    }

    private void MarkChanged()
    {
        Version++;
        Drawing.MarkChanged();
    }
}
