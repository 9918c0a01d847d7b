using System.Numerics;
using Hushery.Engine;

/// <summary>A disc or a ring of straight segments around a rectangle's pivot, or the first part of one, counter-clockwise from the right.</summary>
internal readonly record struct CircleShape(float FillPercent, bool IsSolid, float Thickness, int Segments, float TextureScale = 1)
{
    // Nobody sees more, and a template may ask for any number.
    private const int MostSegments = 1000;

    private static readonly List<int> border = [];

    /// <summary>Replaces the mesh of a graphic by the circle, and the two lists by its outlines.</summary>
    public void Fill(MeshBuilder mesh, Graphic graphic, Sprite? sprite, List<Vector2> outer, List<Vector2> inner)
    {
        mesh.Clear();
        outer.Clear();
        inner.Clear();

        Color32 color = graphic.Color;
        var size = graphic.RectTransform.Rect.Size;
        var radius = size.X * graphic.RectTransform.Pivot.X;
        var uv = sprite?.OuterUv ?? default;
        var uvPerUnit = uv.Size / size * TextureScale;
        var segments = Math.Clamp(Segments, 0, MostSegments);
        var drawn = (int)(Math.Min(FillPercent, 1) * segments);
        var step = 2 * MathF.PI / segments;

        if (IsSolid)
            Add(Vector2.Zero);
        var angle = 0f;
        for (var i = 0; i < drawn; i++, angle += step)
        {
            var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            if (!IsSolid)
            {
                inner.Add(direction * (radius - Thickness));
                Add(inner[^1]);
            }

            outer.Add(direction * radius);
            Add(outer[^1]);
        }

        if (IsSolid)
            AddDiscTriangles(mesh, drawn);
        else
            AddRingTriangles(mesh, drawn);
        if (drawn > 1)
            SoftenEdges(mesh, drawn, SoftEdge.PixelOf(graphic), uvPerUnit);

        void Add(Vector2 point) => mesh.AddVertex(new Vector3(point, 0), color, uv.Center + point * uvPerUnit);
    }

    /// <summary>Whether a pointer hits the outlines that were last drawn. Without a sprite the whole rectangle counts.</summary>
    public static bool IsHit(Vector2 screen, Camera? camera, Graphic graphic, Sprite? sprite, List<Vector2> outer, List<Vector2> inner)
    {
        if (!sprite.Exists())
            return true;

        RectConvert.ScreenToLocalInRect(graphic.RectTransform, screen, camera, out var local);
        return Contains(local, outer, inner);
    }

    // Within the outer outline and not within the inner one.
    private static bool Contains(Vector2 p, List<Vector2> outer, List<Vector2> inner)
    {
        var count = 0;
        RayCrossing(p, inner, ref count);
        RayCrossing(p, outer, ref count);
        return count % 2 == 1;
    }

    // Counts the edges that a line from the point to the right crosses.
    private static void RayCrossing(Vector2 p, List<Vector2> list, ref int count)
    {
        for (var i = 0; i < list.Count; i++)
        {
            Vector2 from = list[i], to = list[(i + 1) % list.Count];
            if (from.Y <= p.Y == to.Y <= p.Y)
                continue;
            if (p.X < from.X + (to.X - from.X) * (p.Y - from.Y) / (to.Y - from.Y))
                count++;
        }
    }

    private void AddDiscTriangles(MeshBuilder mesh, int drawn)
    {
        for (var i = 1; i < drawn; i++)
            mesh.AddTriangle(i, 0, i + 1);
        if (IsWhole(drawn))
            mesh.AddTriangle(drawn, 0, 1);
    }

    // Inner vertices have the even numbers, outer ones the odd.
    private void AddRingTriangles(MeshBuilder mesh, int drawn)
    {
        for (var k = 0; k <= 2 * drawn - 4; k += 2)
        {
            mesh.AddTriangle(k + 1, k, k + 3);
            mesh.AddTriangle(k, k + 2, k + 3);
        }

        if (IsWhole(drawn))
        {
            mesh.AddTriangle(2 * drawn - 1, 2 * drawn - 2, 1);
            mesh.AddTriangle(2 * drawn - 2, 0, 1);
        }
    }

    private void SoftenEdges(MeshBuilder mesh, int drawn, float pixel, Vector2 uvPerUnit)
    {
        border.Clear();
        for (var i = 0; i < drawn; i++)
            border.Add(IsSolid ? i + 1 : 2 * i + 1);
        if (IsWhole(drawn))
        {
            SoftEdge.Add(mesh, border, pixel, uvPerUnit);
            border.Clear();
        }

        // Back along the inner side, or through the middle.
        if (!IsSolid)
        {
            for (var i = drawn - 1; i >= 0; i--)
                border.Add(2 * i);
        }
        else if (!IsWhole(drawn))
        {
            border.Add(0);
        }

        SoftEdge.Add(mesh, border, pixel, uvPerUnit);
    }

    private bool IsWhole(int drawn) => FillPercent == 1 && drawn > 0;
}
