using System.Numerics;

namespace Hushery.Engine;

/// <summary>A plain outline: copies of the mesh, moved to the four corners and painted in one colour, lie under it.</summary>
public class Outline : MeshEffect
{
    private Color color = new(0, 0, 0, 0.5f);
    private Vector2 distance = new(1, -1);

    [Setting]
    public Color Color
    {
        get => color;
        set
        {
            if (value == color)
                return;
            color = value;
            Graphic?.SetVerticesDirty();
        }
    }

    [Setting]
    public Vector2 Distance
    {
        get => distance;
        set
        {
            if (value == distance)
                return;
            distance = value;
            Graphic?.SetVerticesDirty();
        }
    }

    public override void ModifyMesh(MeshBuilder mesh)
    {
        int vertices = mesh.VertexCount, indices = mesh.IndexCount;
        if (vertices == 0)
            return;
        // The mesh itself comes last, on top: its own vertices become the first copy.
        for (var copy = 1; copy <= 4; copy++)
            for (var i = 0; i < vertices; i++)
                mesh.AddVertex(mesh[i]);
        for (var copy = 1; copy <= 4; copy++)
            for (var i = 0; i < indices; i += 3)
            {
                var first = copy * vertices;
                mesh.AddTriangle(first + mesh.Indices[i], first + mesh.Indices[i + 1], first + mesh.Indices[i + 2]);
            }
        Shift(mesh.Vertices[..vertices], new Vector2(distance.X, distance.Y));
        Shift(mesh.Vertices.Slice(vertices, vertices), new Vector2(distance.X, -distance.Y));
        Shift(mesh.Vertices.Slice(2 * vertices, vertices), new Vector2(-distance.X, distance.Y));
        Shift(mesh.Vertices.Slice(3 * vertices, vertices), new Vector2(-distance.X, -distance.Y));
    }

    private void Shift(Span<Vertex> vertices, Vector2 by)
    {
        foreach (ref var vertex in vertices)
        {
            vertex.Position += new Vector3(by, 0);
            // An outline fades with the text it belongs to.
            vertex.Color = color.WithAlpha(color.A * vertex.Color.A / 255);
        }
    }
}
