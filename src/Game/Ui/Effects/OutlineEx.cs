using System.Numerics;
using System.Runtime.InteropServices;
using Hushery.Engine;

/// <summary>
/// Grows the glyphs of a text and tells the text shader, in the vertices' spare channels, which ring to draw around them.
/// <see cref="TextEffect"/> calls it once its own pass is done.
/// </summary>
[ScriptVisible]
public class OutlineEx : Component
{
    // A glyph of three colours comes as a base quad and two halves, of which only the base quad grows.
    private const int BaseQuadVertices = 6, ThreeColorGlyphVertices = 18;

    private static readonly List<Vertex> m_VetexList = [];

    [Setting] public Color OutlineColor = Color.White;
    [Setting] public Graphic? graphic;

    /// <summary>In local units.</summary>
    [Setting] public float OutlineWidth;

    private bool m_ThreeColor;
    private bool m_OpenState;

    public void SetUseThree(bool useThree) => m_ThreeColor = useThree;

    public void SetOutLineWidth(float setOutlineWidth) => OutlineWidth = setOutlineWidth;

    public void SetOutLineColor(Color setOutlineColor) => OutlineColor = setOutlineColor;

    public void SwitchShaderOutLine(bool switchState) => m_OpenState = switchState;

    public void ModifyMesh(MeshBuilder vh)
    {
        if (!m_OpenState)
            return;

        vh.GetTriangleStream(m_VetexList);
        var stream = CollectionsMarshal.AsSpan(m_VetexList);
        var (step, grown) = m_ThreeColor ? (ThreeColorGlyphVertices, BaseQuadVertices) : (3, 3);
        for (var i = 0; i + step <= stream.Length; i += step)
            Grow(stream.Slice(i, grown));
        vh.Clear();
        vh.AddTriangleStream(m_VetexList);
    }

    /// <summary>Moves the corners of one or more triangles outward, away from their common middle.</summary>
    private void Grow(Span<Vertex> triangles)
    {
        Vector3 min = triangles[0].Position, max = min;
        Vector2 uvMin = triangles[0].Uv0, uvMax = uvMin;
        foreach (ref readonly var vertex in triangles)
        {
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
            (uvMin, uvMax) = (Vector2.Min(uvMin, vertex.Uv0), Vector2.Max(uvMax, vertex.Uv0));
        }

        var center = (min + max) / 2;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var triangle = triangles.Slice(i, 3);
            var (uvPerX, uvPerY) = TextureSteps(triangle);
            foreach (ref var vertex in triangle)
            {
                var x = vertex.Position.X > center.X ? OutlineWidth : -OutlineWidth;
                var y = vertex.Position.Y > center.Y ? OutlineWidth : -OutlineWidth;
                vertex.Position += new Vector3(x, y, 0);
                vertex.Uv0 += uvPerX * x + uvPerY * y;
                (vertex.Uv1, vertex.Uv2) = (uvMin, uvMax);
                vertex.Uv3 = new Vector2(OutlineColor.R, OutlineColor.G);
                vertex.Tangent = new Vector4(0, 0, OutlineColor.B, OutlineColor.A);
                vertex.Normal = new Vector3(0, 0, OutlineWidth);
            }
        }
    }

    /// <summary>
    /// How far the texture runs for each unit to the right and each unit up. Follows the triangle's edges, as glyphs may lie
    /// rotated in the texture.
    /// </summary>
    private static (Vector2 X, Vector2 Y) TextureSteps(ReadOnlySpan<Vertex> triangle)
    {
        var (first, second) = (Edge(triangle[0], triangle[1]), Edge(triangle[1], triangle[2]));
        var (x, y) = Flatness(first.Way) > Flatness(second.Way) ? (first, second) : (second, first);
        return (Step(x.Texture, x.Way, x.Way.X), Step(y.Texture, y.Way, y.Way.Y));
    }

    private static (Vector2 Way, Vector2 Texture) Edge(in Vertex from, in Vertex to) =>
        (new Vector2(to.Position.X - from.Position.X, to.Position.Y - from.Position.Y), to.Uv0 - from.Uv0);

    private static float Flatness(Vector2 edge) => edge == Vector2.Zero ? 0 : Math.Abs(edge.X) / edge.Length();

    private static Vector2 Step(Vector2 texture, Vector2 edge, float direction) =>
        edge == Vector2.Zero ? Vector2.Zero : texture / (direction > 0 ? edge.Length() : -edge.Length());
}
