/*
 * Checks that pointer hits agree with what is drawn and with the switches that let pointers
 * through. The first test scatters random rectangles, gives each its own colour, draws a frame and
 * compares the colour at 50 points with the object HitTest.First finds there. The second changes
 * one pair of overlapping objects step by step and asks after each change which of them is on top.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class HitTests : IDisposable
{
    public HitTests() => new SceneObject("Events").AddComponent<EventSystem>();

    public void Dispose() => ProcessState.ClearAll();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void PointersHitWhatTheEyeSees(int seed)
    {
        // A fixed seed repeats the same scene, so a failing case can be run again. An added or
        // removed call to random changes everything after it.
        var random = new Random(seed);
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = new(1000, 1000, 1000);
        var grounds = new List<RectTransform>();
        for (var i = 0; i < 4; i++)
        {
            var ground = Rects.AddCanvas($"Canvas {i}");
            var canvas = ground.Parent!.SceneObject.Get<Canvas>()!;
            canvas.SortingOrder = random.Next(5);
            // Two canvases keep their first mode and two are seen by the camera, so both ways of
            // placing are compared.
            if (i > 1)
                (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, camera);
            grounds.Add(ground);
        }
        for (var i = 0; i < 120; i++)
        {
            // The first four grounds are the canvases, so nesting has to wait until a rectangle
            // has been added.
            var isNested = random.Next(2) == 0 && grounds.Count > 4;
            var parent = grounds[isNested ? random.Next(4, grounds.Count) : random.Next(4)];
            var middle = isNested ? Vector2.Zero : new Vector2(375, 667);
            // Sizes run from 1 to 500. On a canvas the positions spread up to 600 around the
            // middle, so some rectangles hang over the edge of the screen.
            var rect = Rects.Add($"{i}", parent, Within(250) + new Vector2(251), middle + Within(isNested ? 100 : 600));
            rect.LocalAngles = new(0, 0, random.Next(3) == 0 ? 90 * random.Next(4) : 0);
            // Red is the number plus one, because 0 stands for nothing painted: rectangle 0 paints
            // 1, rectangle 119 paints 120, which still fits a byte.
            rect.SceneObject.AddComponent<Image>().Color = new Color32((byte)(i + 1), 0, 0);
            if (random.Next(4) == 0)
                rect.SceneObject.AddComponent<RectMask>();
            if (random.Next(4) == 0)
            {
                var nested = rect.SceneObject.AddComponent<Canvas>();
                (nested.OverrideSorting, nested.SortingOrder) = (random.Next(2) == 0, random.Next(-2, 8));
            }
            grounds.Add(rect);
        }

        // Edges lie on whole and half pixels.
        var points = new Vector2[50];
        foreach (ref var point in points.AsSpan())
            point = new(random.Next(750) + 0.25f, random.Next(1334) + 0.25f);
        var picture = new PointPicture(points);
        // Has to be set before the step, which paints the frame into it.
        Drawing.Renderer = picture;
        Loop.Step(0.02f);

        var seen = points.Select((_, i) => picture[i].R == 0 ? "nothing" : $"{picture[i].R - 1}").ToArray();
        var hit = points.Select(p => HitTest.First(new() { Position = p }).Object?.Name ?? "nothing");
        Assert.Equal(string.Join(" ", seen), string.Join(" ", hit));
        // Guards against a scene so empty or so covered that the comparison would prove little.
        Assert.InRange(seen.Distinct().Count(), 15, 50);

        Vector2 Within(int most) => new(random.Next(-most, most), random.Next(-most, most));
    }

    [Fact]
    public void FiltersLetPointersThrough()
    {
        var canvas = Rects.AddCanvas("Canvas");
        var below = Rects.Add("below", canvas, new(100, 100), new(100, 100));
        below.SceneObject.AddComponent<HitArea>();
        var over = Rects.Add("over", canvas, new(100, 100), new(100, 100));
        var image = over.SceneObject.AddComponent<Image>();
        var group = canvas.SceneObject.AddComponent<Group>();

        // The steps build on each other, so their order matters: each answer holds for all the
        // changes made before it.
        Assert.Equal("over", Top());
        group.Alpha = 0;
        // Being invisible through its group does not stop an object from being hit.
        Assert.Equal("over", Top());
        image.RaycastTarget = false;
        Assert.Equal("below", Top());
        image.RaycastTarget = true;
        over.SceneObject.AddComponent<Canvas>();
        Assert.Equal("over", Top());
        var own = over.SceneObject.AddComponent<Raycaster>();
        Assert.Equal("over", Top());
        own.Enabled = false;
        Assert.Equal("below", Top());
        own.Enabled = true;
        over.SceneObject.AddComponent<Group>().BlocksHits = false;
        Assert.Equal("below", Top());
        group.BlocksHits = false;
        Assert.Null(Top());
        // Its own group now cuts it off from the canvas group, which still lets pointers through.
        below.SceneObject.AddComponent<Group>().IgnoreParents = true;
        Assert.Equal("below", Top());
        // Flattened to no height, it leaves no area to hit.
        below.LocalScale = new(1, 0, 1);
        Assert.Null(Top());

        static string? Top() => HitTest.First(new() { Position = new(100, 100) }).Object?.Name;
    }
}
