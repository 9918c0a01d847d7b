/*
 * Checks when a graphic's mesh is filled again, and what happens when filling goes too far or
 * fails. The tests change a graphic, run a frame and then read MeshQueue.Filled, the filled mesh
 * or the log. Small Graphic subclasses supply large or failing meshes, and LeftEdge captures the
 * corners as they are drawn.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class GraphicTests : IDisposable
{
    private readonly RectTransform canvas = BatchTests.MakeCanvas();

    public void Dispose() => ProcessState.ClearAll();

    // What is done to a quad in the middle of a 100 x 100 parent, how many meshes that fills, and the drawn corner.
    [Theory]
    [InlineData("nothing", 0, -50)]
    [InlineData("move", 0, -40)]
    [InlineData("fade", 0, -50)]
    [InlineData("color", 1, -50)]
    [InlineData("same color", 0, -50)]
    [InlineData("resize parent", 1, -60)]
    [InlineData("pivot", 1, -50)]
    [InlineData("hide and show", 0, -50)]
    [InlineData("hide, resize parent and show", 1, -60)]
    [InlineData("hide, color and show", 1, -50)]
    [InlineData("outline", 1, -53)]
    [InlineData("material", 0, -50)]
    public void OnlyWhatChangesTheMeshFillsIt(string change, int meshes, float left)
    {
        var corners = new LeftEdge();
        Drawing.Renderer = corners;
        var parent = Rects.Add("Parent", canvas, new(100));
        var rect = Rects.Add("Picture", parent, default);
        (rect.AnchorMin, rect.AnchorMax) = (Vector2.Zero, Vector2.One);
        var image = rect.SceneObject.AddComponent<RawImage>();
        var outline = rect.SceneObject.AddComponent<Outline>();
        (outline.Enabled, outline.Distance) = (false, new(3, 3));
        Loop.Step(0.01f);
        // Read after the first frame, so the initial fill is not counted.
        var before = MeshQueue.Filled;

        // Changes made between hiding and showing must be remembered: the resized or recoloured
        // picture fills one mesh on its return, while mere hiding fills none.
        if (change.StartsWith("hide"))
            rect.SceneObject.ActiveSelf = false;
        if (change.Contains("resize"))
            parent.SizeDelta = new(120);
        if (change is "color" or "hide, color and show")
            image.Color = Color.Red;
        rect.SceneObject.ActiveSelf = true;
        switch (change)
        {
            case "move": parent.AnchoredPosition = new(10, 0); break;
            case "fade": image.CrossFadeAlpha(0.5f, 1); break;
            // White is the colour it already has, so the setter must not mark the mesh.
            case "same color": image.Color = Color.White; break;
            case "pivot": rect.Pivot = Vector2.Zero; break;
            case "outline": outline.Enabled = true; break;
            case "material": image.Material = new Material(Shader.Find("UI/Default_Grey")!); break;
        }
        Loop.Step(0.01f);

        Assert.Equal(meshes, MeshQueue.Filled - before);
        // The outline reaches 3 further out, hence -53. When nothing changes, Left still holds the
        // value from the last drawn frame.
        Assert.Equal(left, corners.Left, 1e-3);
    }

    [Fact]
    public void AGraphicHasADepthOnWhicheverCanvasItStands()
    {
        var image = Rects.Add("Picture", BatchTests.MakeCanvas(), new(10)).SceneObject.AddComponent<RawImage>();
        Loop.Step(0.01f);
        image.Transform.SetParent(canvas, false);
        Loop.Step(0.01f);
        Assert.Equal(0, image.Depth);
        image.Enabled = false;
        // Disabling takes effect at once, without a frame in between.
        Assert.Equal(-1, image.Depth);
    }

    // Each outline makes five corners of one.
    [Theory]
    [InlineData(1, 8, 6)]
    [InlineData(3000, 2, 2)]
    [InlineData(20_000, 2, 1)]
    public void EffectsStopWhereAMeshIsLargerThanAScreenFullOfText(int quads, int outlines, int drawn)
    {
        using var log = new LogCapture();
        var graphic = Rects.Add("Picture", canvas, new(10)).SceneObject.AddComponent<Quads>();
        graphic.Count = quads;
        for (var i = 0; i < outlines; i++)
            graphic.SceneObject.AddComponent<Outline>();
        Loop.Step(0.01f);
        // One quad with six outlines has 4 * 5^6 = 62,500 corners, and the last two outlines are
        // left out. 20,000 quads reach 400,000 with one outline; a second would make 2,000,000.
        Assert.Equal(4 * quads * Math.Pow(5, drawn), graphic.FilledMesh.VertexCount);

        // Fills the mesh a second time, to show that the warning naming the graphic is not
        // repeated.
        graphic.SetVerticesDirty();
        Loop.Step(0.01f);
        Assert.Equal(drawn < outlines ? 1 : 0, log.Lines.Count(line => line.Text.Contains("Canvas/Picture")));
    }

    [Fact]
    public void AFailingMeshLeavesTheOthers()
    {
        using var log = new LogCapture();
        var renderer = new CountingRenderer();
        Drawing.Renderer = renderer;
        Rects.Add("Broken", canvas, new(10)).SceneObject.AddComponent<Broken>();
        Rects.Add("Whole", canvas, new(10)).SceneObject.AddComponent<RawImage>();
        Loop.Step(0.01f);
        // The failing graphic had already written a quad before it threw, and that half-made mesh
        // must not be drawn.
        Assert.Equal(1, renderer.DrawCalls);
        Assert.Contains("Canvas/Broken", Assert.Single(log.Lines).Text);
    }

    private sealed class Broken : Graphic
    {
        protected override void FillMesh(MeshBuilder builder)
        {
            base.FillMesh(builder);
            throw new InvalidOperationException("No glyphs.");
        }
    }

    private sealed class Quads : Graphic
    {
        public int Count { get; set; }

        protected override void FillMesh(MeshBuilder builder)
        {
            for (var i = 0; i < Count; i++)
                base.FillMesh(builder);
        }
    }

    private sealed class LeftEdge : CountingRenderer
    {
        public float Left { get; private set; }

        public override void Draw(in DrawCall call)
        {
            // Starts afresh with each call, so Left belongs to the last call drawn.
            Left = float.MaxValue;
            foreach (var vertex in call.Geometry.Vertices)
                Left = Math.Min(Left, vertex.Position.X);
        }
    }
}
