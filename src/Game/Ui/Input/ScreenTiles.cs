using System.Numerics;
using Hushery.Engine;

namespace UGUI;

/// <summary>Sorts hit targets into a grid of screen tiles, so that a pointer tests only those of its own tile.</summary>
internal sealed class ScreenTiles
{
    private const int TileCount = 4;

    private readonly List<HitTarget>[] tiles = new List<HitTarget>[TileCount * TileCount];
    private readonly int screenWidth = Screen.Width, screenHeight = Screen.Height;

    public ScreenTiles()
    {
        for (var i = 0; i < tiles.Length; i++)
            tiles[i] = [];
    }

    /// <summary>The screen has another size than the grid was made for.</summary>
    public bool IsOutdated => screenWidth != Screen.Width || screenHeight != Screen.Height;

    /// <summary>The targets of the tile at a screen point.</summary>
    public List<HitTarget> At(Vector2 screen) => tiles[Column(screen) + TileCount * Row(screen)];

    /// <summary>Puts the target into the tiles that it covers now.</summary>
    public void Update(HitTarget target, Camera? camera)
    {
        var coord = CoordOf(target.Image.RectTransform, camera);
        if (coord == target.Coord)
            return;

        Remove(target);
        target.Coord = coord;
        for (var j = 0; j < coord.numY; j++)
            for (var i = 0; i < coord.numX; i++)
                tiles[coord.x + i + TileCount * (coord.y + j)].Add(target);
    }

    public void Remove(HitTarget target)
    {
        var coord = target.Coord;
        for (var j = 0; j < coord.numY; j++)
            for (var i = 0; i < coord.numX; i++)
                tiles[coord.x + i + TileCount * (coord.y + j)].Remove(target);
        target.Coord = Coord.Invalid;
    }

    private Coord CoordOf(RectTransform rect, Camera? camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        Vector2 min = new(float.PositiveInfinity), max = -min;
        foreach (var corner in corners)
        {
            var point = CUIUtility.WorldToScreenPoint(camera, corner);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }

        int x = Column(min), y = Row(min);
        return new Coord(x, y, Column(max) + 1 - x, Row(max) + 1 - y);
    }

    private int Column(Vector2 point) => Math.Clamp((int)point.X / (screenWidth / TileCount), 0, TileCount - 1);

    // Row 0 lies at the bottom.
    private int Row(Vector2 point) => Math.Clamp((int)point.Y / (screenHeight / TileCount), 0, TileCount - 1);
}

/// <summary>The first column and row that a target covers, and how many.</summary>
internal readonly record struct Coord(int x, int y, int numX, int numY)
{
    public static readonly Coord Invalid = new(-1, -1, 0, 0);
}

/// <summary>An image that takes hits.</summary>
internal sealed class HitTarget(Image image)
{
    public Image Image { get; } = image;
    public Coord Coord { get; set; } = Coord.Invalid;
}
