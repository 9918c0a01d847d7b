namespace Hushery.Engine;

/// <summary>Stretches or repeats a sprite between borders that keep their size.</summary>
internal static class BorderedMesh
{
    // A speck repeated over a whole screen would cost more vertices than anyone can see.
    private const int MostTiles = 64;

    private readonly record struct Strip(float From, float To, float UvFrom, float UvTo);

    private static readonly List<Strip> columns = [], rows = [];

    public static void Fill(MeshBuilder mesh, Rect area, Sprite sprite, float pixelsPerUnit, bool tiled, Color32 color)
    {
        var border = sprite.Border / pixelsPerUnit;
        var tile = tiled ? sprite.Rect.Size / pixelsPerUnit : default;
        var (outer, inner) = (sprite.OuterUv, sprite.InnerUv);
        Cut(columns, area.XMin, area.XMax, border.X, border.Z, tile.X, outer.XMin, inner.XMin, inner.XMax, outer.XMax);
        Cut(rows, area.YMin, area.YMax, border.Y, border.W, tile.Y, outer.YMin, inner.YMin, inner.YMax, outer.YMax);
        foreach (var row in rows)
            foreach (var column in columns)
                mesh.AddRect(
                    Rect.FromMinMax(new(column.From, row.From), new(column.To, row.To)),
                    Rect.FromMinMax(new(column.UvFrom, row.UvFrom), new(column.UvTo, row.UvTo)),
                    color);
    }

    private static void Cut(
        List<Strip> strips, float start, float end, float leading, float trailing, float tile,
        float uvStart, float uvInnerStart, float uvInnerEnd, float uvEnd)
    {
        strips.Clear();
        tile -= leading + trailing;
        var borders = leading + trailing;
        if (borders > end - start)
        {
            var shrink = (end - start) / borders;
            (leading, trailing) = (leading * shrink, trailing * shrink);
        }

        if (leading > 0)
            strips.Add(new(start, start + leading, uvStart, uvInnerStart));
        var (from, to) = (start + leading, end - trailing);
        var step = tile > 0 ? Math.Max(tile, (to - from) / MostTiles) : to - from;
        // Less than a thousandth of a unit is what rounding left over. Very far out a step may be lost in it whole, hence the count.
        for (var tiles = 0; to - from > 0.001f && tiles <= MostTiles; tiles++, from += step)
        {
            var part = Math.Min(step, to - from);
            strips.Add(new(from, from + part, uvInnerStart, uvInnerStart + (uvInnerEnd - uvInnerStart) * part / step));
        }
        if (trailing > 0)
            strips.Add(new(to, end, uvInnerEnd, uvEnd));
    }
}
