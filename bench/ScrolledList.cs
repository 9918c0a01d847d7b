/*
 * Builds a masked scroll view with 10,000 rows, presses a simulated finger on it and times frames
 * in which that finger moves. SetUp leaves the finger down, and Frame relies on this, since it
 * moves the pointer without pressing again. The field y carries the finger's place from one frame
 * to the next.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Hushery.Engine;

namespace Hushery.Bench;

/// <summary>What a frame costs in which a finger moves a list of 10,000 rows, each with a picture and a caption.</summary>
[MemoryDiagnoser]
public class ScrolledList
{
    private const int Rows = 10_000;
    private const float RowHeight = 80;

    private float y;
    private int direction = 1;

    [GlobalSetup]
    public void SetUp()
    {
        ProcessState.ClearAll();
        new SceneObject("Events").AddComponent<EventSystem>();
        var canvas = SceneObject.WithRect("Canvas");
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Raycaster>();
        var rect = Add("View", canvas.Transform, new(600, 1000));
        rect.SceneObject.AddComponent<RectMask>();
        var view = rect.SceneObject.AddComponent<ScrollView>();
        view.Content = Add("Content", rect, new(600, Rows * RowHeight));
        // Anchored and pivoted at the top middle, the content, 800,000 high, hangs down from the
        // view's upper edge.
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = new(0.5f, 1);
        for (var i = 0; i < Rows; i++)
        {
            var row = Add($"{i}", view.Content, new(600, RowHeight - 10));
            // Row 3 starts 240 below the top and is 70 high, which leaves a gap of 10.
            row.SetInset(Edge.Top, i * RowHeight, RowHeight - 10);
            row.SceneObject.AddComponent<Image>();
            var label = Add("Caption", row, new(500, 40)).SceneObject.AddComponent<Label>();
            (label.Text, label.RaycastTarget) = ($"Row {i}", false);
        }
        Loop.Step(1 / 60f);
        y = 200;
        PointerInput.MoveTo(new(375, y));
        PointerInput.Press();
        Loop.Step(1 / 60f);
    }

    [Benchmark]
    public void Frame()
    {
        // The finger turns one step past the limit: at 1205 it goes back to 1200, at 195 to 200.
        // The step back lands inside the range, so it doesn't turn twice.
        if (y is > 1200 or < 200)
            direction = -direction;
        PointerInput.MoveTo(new(375, y += direction * 5));
        Loop.Step(1 / 60f);
    }

    private static RectTransform Add(string name, Transform parent, Vector2 size)
    {
        var rect = (RectTransform)SceneObject.WithRect(name, parent).Transform;
        rect.SizeDelta = size;
        return rect;
    }
}
