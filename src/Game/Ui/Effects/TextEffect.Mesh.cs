/*
 * Rebuilds a label's mesh glyph by glyph, with gradient colours and, if wanted, an outline.
 * ModifyMesh first lets ProcessVertices empty the mesh and refill it from iVertices, then hands
 * the result to the outline companion. Outline quads go in before the glyph's body, because later
 * quads are drawn over earlier ones.
 */
using System.Numerics;
using Hushery.Engine;

public partial class TextEffect
{
    // The middle row of three colours hangs a little lower on the right.
    private const float RightDrop = 0.1f;

    private readonly List<Vertex> iVertices = [];

    public override void ModifyMesh(MeshBuilder vh)
    {
        iVertices.Clear();
        ProcessVertices(vh);
        if (!m_EnableOutLine || !m_OutlineEx.Exists())
            return;

        // It has to know how this very mesh is made up.
        m_OutlineEx.SetUseThree(m_GradientType == GradientType.ThreeColor);
        m_OutlineEx.ModifyMesh(vh);
    }

    // A label's mesh has four vertices for each glyph: top left, top right, bottom right, bottom left.
    private void ProcessVertices(MeshBuilder vh)
    {
        if (!IsActive || vh.VertexCount == 0)
            return;

        iVertices.AddRange(vh.Vertices);
        // The vertices must be in iVertices by now, as the mesh is emptied and filled again from
        // that list.
        vh.Clear();
        Span<Vertex> glyph = stackalloc Vertex[4];
        // Only whole glyphs return to the mesh: of 10 vertices, the last two are dropped.
        for (var k = 0; k + 4 <= iVertices.Count; k += 4)
        {
            for (var i = 0; i < 4; i++)
                glyph[i] = GeneralUIVertex(iVertices[k + i]);
            if (m_GradientType != GradientType.OneColor)
            {
                glyph[0].Color = glyph[1].Color = m_TopColor;
                glyph[2].Color = glyph[3].Color = m_BottomColor;
            }

            // Copies make five quads for each glyph, or ten with three colours. The shader's
            // outline with three colours takes three: the whole glyph, then its two halves.
            // SetUseThree tells the companion of that layout.
            if (m_EnableOutLine && !m_OpenShaderOutLine)
                AddOutlineCopies(vh, glyph);
            else if (m_EnableOutLine && m_GradientType == GradientType.ThreeColor)
                vh.AddQuad(glyph);
            AddBody(vh, glyph, m_MiddleColor, RightDrop);
        }
    }

    private void AddOutlineCopies(MeshBuilder vh, ReadOnlySpan<Vertex> glyph)
    {
        // Copies take the place of the companion's ring; SetShaderOutLine enables it again.
        if (m_OutlineEx.Exists())
            m_OutlineEx.Enabled = false;

        var w = m_OutLineWidth;
        ReadOnlySpan<Vector3> offsets = [new(-w, w, 0), new(w, w, 0), new(-w, -w, 0), new(w, -w, 0)];
        Span<Vertex> copy = stackalloc Vertex[4];
        foreach (var offset in offsets)
        {
            glyph.CopyTo(copy);
            foreach (ref var vertex in copy)
                (vertex.Position, vertex.Color) = (vertex.Position + offset, m_OutLineColor);
            AddBody(vh, copy, m_OutLineColor, 0);
        }
    }

    private void AddBody(MeshBuilder vh, ReadOnlySpan<Vertex> glyph, Color32 middleColor, float rightDrop)
    {
        if (m_GradientType != GradientType.ThreeColor)
        {
            vh.AddQuad(glyph);
            return;
        }

        Vertex topLeft = glyph[0], topRight = glyph[1], right = glyph[2], left = glyph[3];
        var t = Math.Clamp(m_ColorOffset, 0, 1);
        right.Color = left.Color = middleColor;
        // With the top at 10, the bottom at 0 and t at 0.5, the right end comes to 4.95 and the
        // left to 5.
        right.Position.Y = float.Lerp(topRight.Position.Y, right.Position.Y - rightDrop, t);
        left.Position.Y = float.Lerp(topRight.Position.Y, left.Position.Y, t);
        // An equal X down the right edge means that the texture runs along Y there, so Y is what
        // has to be split.
        if (AreAlike(topRight.Uv0.X, right.Uv0.X))
        {
            right.Uv0.Y = float.Lerp(topRight.Uv0.Y, right.Uv0.Y, t);
            left.Uv0.Y = float.Lerp(topLeft.Uv0.Y, left.Uv0.Y, t);
        }
        else
        {
            // The glyph lies on its side in the texture.
            right.Uv0.X = float.Lerp(topRight.Uv0.X, right.Uv0.X, t);
            left.Uv0.X = float.Lerp(topLeft.Uv0.X, left.Uv0.X, t);
        }

        vh.AddQuad([topLeft, topRight, right, left]);
        // Both halves use the same middle corners, so no gap opens between them.
        vh.AddQuad([left, right, glyph[2], glyph[3]]);
    }

    private static Vertex GeneralUIVertex(in Vertex vertex) => vertex with { Uv2 = default, Uv3 = default };

    /// <summary>
    /// The tolerance grows with the values, about 5e-7 at 0.5; the tiny second term still lets two
    /// zeros match.
    /// </summary>
    private static bool AreAlike(float a, float b) =>
        Math.Abs(b - a) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);
}
