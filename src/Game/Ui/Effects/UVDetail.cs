/*
 * Records a sprite's texture corners, pivot and size as plain values. Create takes the corners
 * from the bounds of the sprite's coordinates, so their order doesn't matter.
 */
using System.Numerics;
using Hushery.Engine;

namespace GameCore;

/// <summary>Where a sprite lies in its texture. Sizes and pivot are in thousandths of a pixel.</summary>
[ScriptVisible]
public class UVDetail
{
    public string Name = "";
    public Vector2 uvTL, uvTR, uvBL, uvBR;
    public bool rotate;
    public int x, y;
    public int width, height;

    public static UVDetail Create(Sprite spt)
    {
        // Needs at least one coordinate, which seeds both bounds.
        Vector2 min = spt.Uv[0], max = min;
        foreach (var uv in spt.Uv)
            (min, max) = (Vector2.Min(min, uv), Vector2.Max(max, uv));
        // The casts cut off the rest: a width of 12.3456 becomes 12345.
        return new UVDetail
        {
            Name = spt.Name,
            uvTL = new Vector2(min.X, max.Y),
            uvTR = max,
            uvBL = min,
            uvBR = new Vector2(max.X, min.Y),
            x = (int)(spt.Pivot.X * 1000),
            y = (int)(spt.Pivot.Y * 1000),
            width = (int)(spt.Rect.Width * 1000),
            height = (int)(spt.Rect.Height * 1000),
        };
    }
}
