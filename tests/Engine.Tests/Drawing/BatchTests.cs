/*
 * Checks how many draw calls, mesh fills, uploads and allocations a frame costs. The constructor
 * installs a CountingRenderer, the tests lay out graphics under a canvas, and Loop.Step runs the
 * frames whose counters are read. Measure repeats a change over many frames through Run and
 * demands that neither memory, meshes nor layouts are used.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class BatchTests : IDisposable
{
    private readonly CountingRenderer renderer = new();

    public BatchTests() => Drawing.Renderer = renderer;

    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void APictureDrawnAgainCostsNothingAndAScrolledOneNoMesh()
    {
        new SceneObject("Camera").AddComponent<Camera>();
        var content = FillScreen(1000);
        Measure(Drawing.MarkChanged, out var uploads);
        Assert.Equal(0, uploads);
        Assert.InRange(renderer.DrawCalls, 1, 4);

        Measure(() => content.AnchoredPosition += new Vector2(0, 3), out uploads);
        // Scrolling moves corners that are already filled, so they are uploaded again without any
        // mesh being rebuilt.
        Assert.NotEqual(0, uploads);
        Assert.InRange(renderer.DrawCalls, 1, 4);
    }

    // A and B are textures; each graphic stands at a place, 10 wide, and X makes it belong to a clipped parent.
    [Theory]
    [InlineData("A0 B20 A40 B60", 2)]
    [InlineData("A0 B5 A10 B15", 4)]
    [InlineData("A0 B5 A40 B45", 2)]
    [InlineData("A0 B10 A20 B30", 2)]
    [InlineData("A0 A5 XA10 XA20", 2)]
    [InlineData("A0 A900", 1)]
    [InlineData("B900", 0)]
    public void NeighboursShareACallWhenNothingLiesBetween(string graphics, int calls)
    {
        var canvas = MakeCanvas();
        var clipped = Rects.Add("Clipped", canvas, new(500));
        clipped.SceneObject.AddComponent<RectMask>();
        var (a, b) = (new Texture(1, 1), new Texture(1, 1));
        foreach (var text in graphics.Split(' '))
        {
            var name = text.TrimStart('X');
            var at = new Vector2(float.Parse(name[1..]), 0);
            Rects.Add(name, name == text ? canvas : clipped, new(10), at).SceneObject.AddComponent<RawImage>().Texture = name[0] == 'A' ? a : b;
        }
        // Each graphic reaches 5 to either side of its place. In A0 B5 A10 B15 each overlaps the
        // next, so the order must hold and nothing merges. In A0 B5 A40 B45 the second A touches
        // no B before it and can join the first. Edges that only meet, as at 0 and 10, do not
        // count as overlap, and a graphic at 900 is off the screen.
        Loop.Step(0.01f);
        Assert.Equal(calls, renderer.DrawCalls);
    }

    [Fact]
    public void LargeMeshesAreCutForSixteenBitIndices()
    {
        var canvas = MakeCanvas();
        // 10,000 quads have 40,000 corners; two such meshes would need 80,000, more than the
        // 65,536 that a 16-bit index can reach, so each of the three takes its own call.
        for (var i = 0; i < 3; i++)
            Rects.Add("Quads", canvas, new(10)).SceneObject.AddComponent<Quads>().Count = 10_000;
        Rects.Add("Quads", canvas, new(10)).SceneObject.AddComponent<Quads>().Count = 20_000;
        Loop.Step(0.01f);
        // One mesh fits beside none of its like, and 20,000 quads make 120,000 unshared corners.
        Assert.Equal(5, renderer.DrawCalls);
    }

    internal static RectTransform MakeCanvas()
    {
        var canvas = SceneObject.WithRect("Canvas");
        canvas.AddComponent<Canvas>();
        return (RectTransform)canvas.Transform;
    }

    /// <summary>Pictures from one texture, each with a label.</summary>
    private static RectTransform FillScreen(int rows)
    {
        var content = Rects.Add("Content", MakeCanvas(), new(750, 1334));
        var pictures = new Texture(8, 8);
        // Despite its name, rows counts pictures: 1000 make 50 lines of 20, all within the 750 x
        // 1334 screen.
        for (var i = 0; i < rows; i++)
        {
            var at = new Vector2(i % 20 * 37 - 350, i / 20 * 26 - 650);
            var picture = Rects.Add("Picture", content, new(34, 24), at);
            picture.SceneObject.AddComponent<RawImage>().Texture = pictures;
            var label = Rects.Add("Label", picture, new(34, 24)).SceneObject.AddComponent<Label>();
            (label.Text, label.Size) = ($"{i} 章", 10);
        }
        return content;
    }

    private static void Measure(Action change, out int uploads)
    {
        // Compiling a method for the first time allocates too: only the second round counts.
        Run(change);
        (var bytes, var meshes, var layouts, uploads) = Run(change);
        // Holds for all 20 frames of the second round together, so even one small allocation
        // fails.
        Assert.Equal((0, 0, 0), (bytes, meshes, layouts));
    }

    private static (long Bytes, long Meshes, long Layouts, int Uploads) Run(Action change)
    {
        var renderer = (CountingRenderer)Drawing.Renderer;
        var uploads = 0;
        // The byte counter is read last here and first at the end, which keeps the other readings
        // out of the measured span.
        var (meshes, layouts, bytes) = (MeshQueue.Filled, LayoutQueue.Passes, GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < 20; i++)
        {
            change();
            Loop.Step(0.016f);
            uploads += renderer.GeometryUploads;
        }
        return (GC.GetAllocatedBytesForCurrentThread() - bytes, MeshQueue.Filled - meshes, LayoutQueue.Passes - layouts, uploads);
    }

    private sealed class Quads : Graphic
    {
        public int Count { get; set; }

        protected override void FillMesh(MeshBuilder builder)
        {
            // Repeats the same quad of four corners, so Count alone sets the size of the mesh.
            for (var i = 0; i < Count; i++)
                base.FillMesh(builder);
        }
    }
}
