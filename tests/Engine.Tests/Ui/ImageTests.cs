/*
 * Checks the mesh an Image builds for its kinds of drawing: simple, sliced, tiled and filled. A
 * test sets properties on one image of 200 by 100 whose middle is at (300, 600), steps the loop
 * once so that the mesh is filled, and then reads vertices, covered points or the count of rebuilt
 * meshes. Mesh positions are relative to the image's pivot, not to the canvas.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class ImageTests : IDisposable
{
    private readonly Image image = Rects.Add("Image", Rects.AddCanvas("Canvas"), new(200, 100), new(300, 600)).SceneObject.AddComponent<Image>();

    public void Dispose() => ProcessState.ClearAll();

    // 40 x 40 pixels with borders of 10, 5, 15 and 5, at one pixel for each unit.
    private static Sprite Framed => new(new Texture(80, 40), new(0, 0, 40, 40), new(20), 100, new(10, 5, 15, 5));

    [Fact]
    public void TilesFarFromTheirObjectComeToAnEnd()
    {
        // This puts the left edge near -1e11, where neighbouring floats lie 8192 apart. A tile is
        // 15 wide, so adding it to a position changes nothing, and a loop that walks by position
        // alone would never end.
        image.RectTransform.Pivot = new(1e7f, 0);
        image.RectTransform.SetSize(0, 10_000);
        (image.Sprite, image.Kind) = (Framed, ImageKind.Tiled);
        Loop.Step(0.02f);
        Assert.NotEqual(0, image.FilledMesh.Vertices.Length);
    }

    /// <summary>
    /// Each entry is a position and its texture coordinate. The sprite covers half of a texture 80
    /// wide, so its borders lie at 10 / 80 = 0.125 and 25 / 80 = 0.3125. At a width of 10 the
    /// borders of 10 and 15 shrink together to 4 and 6. At 62 the middle has 37 for tiles of 15, so
    /// the third is cut at 7 / 15, which gives 0.2125.
    /// </summary>
    [Theory]
    [InlineData(ImageKind.Simple, 200, "-100:0 100:0.5")]
    [InlineData(ImageKind.Sliced, 200, "-100:0 -90:0.125 85:0.3125 100:0.5")]
    [InlineData(ImageKind.Sliced, 10, "-5:0 -1:0.125 -1:0.3125 5:0.5")]
    [InlineData(ImageKind.Tiled, 62, "-31:0 -21:0.125 -6:0.125 -6:0.3125 9:0.125 9:0.3125 16:0.2125 16:0.3125 31:0.5")]
    public void BordersKeepTheirSize(ImageKind kind, float width, string expected)
    {
        image.RectTransform.SetSize(0, width);
        (image.Sprite, image.Kind) = (Framed, kind);
        Loop.Step(0.02f);

        var columns = image.FilledMesh.Vertices.ToArray()
            .Select(v => (X: MathF.Round(v.Position.X, 3), U: MathF.Round(v.Uv0.X, 4))).Distinct().Order();
        Assert.Equal(expected, string.Join(" ", columns.Select(c => FormattableString.Invariant($"{c.X}:{c.U}"))));
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, FillOrigin.Right, true, 0.5f, "TR BR")]
    [InlineData(FillMethod.Vertical, FillOrigin.Bottom, true, 0.5f, "BL BR")]
    [InlineData(FillMethod.Corner, FillOrigin.BottomLeft, true, 0.5f, "TL")]
    [InlineData(FillMethod.Corner, FillOrigin.TopRight, false, 0.5f, "TL")]
    [InlineData(FillMethod.HalfCircle, FillOrigin.Bottom, true, 0.5f, "BL TL")]
    [InlineData(FillMethod.HalfCircle, FillOrigin.Left, false, 0.5f, "BL BR")]
    [InlineData(FillMethod.Circle, FillOrigin.Bottom, true, 0.25f, "BL")]
    [InlineData(FillMethod.Circle, FillOrigin.Top, true, 0.75f, "BL TR BR")]
    [InlineData(FillMethod.Circle, FillOrigin.Right, false, 0.75f, "BL TL TR")]
    [InlineData(FillMethod.Circle, FillOrigin.Left, true, 0, "")]
    [InlineData(FillMethod.Circle, FillOrigin.Left, true, 1, "BL TL TR BR")]
    public void FillingGrowsFromItsOrigin(FillMethod method, FillOrigin origin, bool clockwise, float amount, string expected)
    {
        (string Name, Vector2 At)[] quarters = [("BL", new(-51, -28)), ("TL", new(-51, 26)), ("TR", new(49, 22)), ("BR", new(49, -24))];
        // The points are a little off the middle lines and the diagonals, where the edges of a
        // half-filled shape run, so that none of them falls on an edge.
        var picture = new PointPicture([.. quarters.Select(q => q.At + new Vector2(300, 600))]);
        Drawing.Renderer = picture;
        image.Kind = ImageKind.Filled;
        (image.FillMethod, image.FillOrigin, image.Clockwise, image.FillAmount) = (method, origin, clockwise, amount);
        Loop.Step(0.02f);

        Assert.Equal(expected, string.Join(" ", quarters.Where((_, i) => picture[i].R > 0).Select(q => q.Name)));
        var area = 0f;
        var triangles = new List<Vertex>();
        image.FilledMesh.GetTriangleStream(triangles);
        // The points can't show triangles that overlap or leave small gaps. The summed area does:
        // a quarter of 200 by 100 must come to 5000.
        foreach (var corner in triangles.Chunk(3))
            area += Vector3.Cross(corner[1].Position - corner[0].Position, corner[2].Position - corner[0].Position).Length() / 2;
        Assert.Equal(amount * 200 * 100, area, 1f);
    }

    [Fact]
    public void OnlyWhatChangedIsMarked()
    {
        image.Sprite = Framed;
        Loop.Step(0.02f);
        image.SetNativeSize();
        Assert.Equal(new Vector2(40), image.RectTransform.Size);
        Loop.Step(0.02f);
        var rebuilt = MeshQueue.Filled;

        image.Sprite = image.Sprite;
        // None of these three may cause a rebuild: the sprite is the same one, the fill amount
        // doesn't matter to a kind that isn't filled, and moving the object leaves the mesh as it
        // was around its pivot.
        image.FillAmount = 0.5f;
        image.RectTransform.AnchoredPosition += Vector2.One;
        Loop.Step(0.02f);
        Assert.Equal(rebuilt, MeshQueue.Filled);
        // Framed makes a new sprite each time it is read, so this is a real change although both
        // look alike.
        image.OverrideSprite = Framed;
        Loop.Step(0.02f);
        Assert.Equal(rebuilt + 1, MeshQueue.Filled);
        image.RectTransform.Pivot = Vector2.Zero;
        Loop.Step(0.02f);
        // With the pivot in the lower left corner of the 40 by 40 image, the first vertex, its
        // upper left one, must move to (0, 40).
        Assert.Equal(new Vector3(0, 40, 0), image.FilledMesh[0].Position);
    }
}
