/*
 * Holds a vertex array with its vertex and index buffers, and copies an engine geometry into them.
 * Set must come before Draw, because it makes the buffers at first use and again when they are too
 * small. Draw then needs only a range of indices.
 */
using Hushery.Engine;
using Rl = Raylib_cs.Rlgl;

namespace Hushery.Desktop;

/// <summary>Vertices and indices on the graphics device. Its buffers only grow.</summary>
internal sealed unsafe class DeviceGeometry : DeviceResource
{
    private uint array, vertices, indices;
    private int vertexRoom, indexRoom;

    public void Set(Geometry geometry)
    {
        if (geometry.VertexCount > vertexRoom || geometry.IndexCount > indexRoom)
        {
            Free();
            // Doubling spares a rebuild at each small growth: with room for 100, a need of 120
            // makes 200. Both buffers are made again even when only one was short.
            vertexRoom = Math.Min(Math.Max(geometry.VertexCount, vertexRoom * 2), Geometry.MostVertices);
            indexRoom = Math.Max(geometry.IndexCount, indexRoom * 2);
            Create();
        }
        // The index buffer's binding belongs to the bound vertex array, so this one is bound
        // before the buffers are touched.
        Rl.EnableVertexArray(array);
        fixed (Vertex* data = geometry.Vertices)
            Rl.UpdateVertexBuffer(vertices, data, geometry.VertexCount * Vertex.Size, 0);
        fixed (ushort* data = geometry.Indices)
            Rl.UpdateVertexBufferElements(indices, data, geometry.IndexCount * sizeof(ushort), 0);
    }

    public void Draw(int firstIndex, int count)
    {
        Rl.EnableVertexArray(array);
        Rl.DrawVertexArrayElements(firstIndex, count, null);
    }

    public override void Free()
    {
        if (array == 0)
            return;
        Rl.UnloadVertexArray(array);
        Rl.UnloadVertexBuffer(vertices);
        Rl.UnloadVertexBuffer(indices);
        array = 0;
    }

    private void Create()
    {
        array = Rl.LoadVertexArray();
        Rl.EnableVertexArray(array);
        vertices = Rl.LoadVertexBuffer(null, vertexRoom * Vertex.Size, true);
        uint attribute = 0;
        var offset = 0;
        // Calls number the attributes from 0 and add up the offsets: 0, 12, then 16 to 40 for the
        // four pairs, 48 and 60, ending at 76. Their order must match Vertex and the shaders'
        // inputs.
        Add(3, Rl.FLOAT);
        Add(4, Rl.UNSIGNED_BYTE);
        for (var i = 0; i < 4; i++)
            Add(2, Rl.FLOAT);
        Add(3, Rl.FLOAT);
        Add(4, Rl.FLOAT);
        indices = Rl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), true);

        void Add(int parts, int type)
        {
            // Bytes are normalised, so 255 reaches the shader as 1.0.
            Rl.SetVertexAttribute(attribute, parts, type, type == Rl.UNSIGNED_BYTE, Vertex.Size, offset);
            Rl.EnableVertexAttribute(attribute++);
            offset += parts * (type == Rl.FLOAT ? sizeof(float) : 1);
        }
    }
}
