/*
 * Drags a list of 200 rows with the pointer and checks that scrolling allocates no managed memory
 * and fills no further mesh. The scene is built whole and stepped once before the press, then
 * dragged twice without a release: the first drag warms the path up, and only the second is
 * measured. Dispose clears the process state for the tests that follow.
 */
namespace Hushery.Engine.Tests;

public class ScrollingCostTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    [Fact]
    public void ScrollingAllocatesNothingAndRebuildsNoMesh()
    {
        new SceneObject("Events").AddComponent<EventSystem>();
        var rect = Rects.Add("View", Rects.AddCanvas("Canvas"), new(600, 1000), new(375, 667));
        rect.SceneObject.AddComponent<RectMask>();
        var view = rect.SceneObject.AddComponent<ScrollView>();
        view.Content = Rects.Add("Content", rect, new(600, 0));
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = new(0.5f, 1);
        view.Content.SceneObject.AddComponent<ColumnGroup>();
        view.Content.SceneObject.AddComponent<SizeFitter>().Height = FitMode.Preferred;
        view.Changed.Add(static _ => { });
        for (var i = 0; i < 200; i++)
        {
            var row = Rects.Add($"{i}", view.Content, new(600, 80));
            row.SceneObject.AddComponent<Image>();
            Rects.Add("Text", row, new(500, 40)).SceneObject.AddComponent<Label>().Text = $"Row {i}";
        }

        Loop.Step(1 / 60f);

        var y = 500f;
        PointerInput.MoveTo(new(375, y));
        PointerInput.Press();
        Scroll(120);
        var meshes = MeshQueue.Filled;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var position = view.Content.AnchoredPosition.Y;
        Scroll(120);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Assert.Equal(meshes, MeshQueue.Filled);
        // The second drag moves the pointer by 120 * 2 = 240, so a gain above 200 proves that the
        // list followed, and that the zeros above are not those of a list at rest.
        Assert.True(view.Content.AnchoredPosition.Y > position + 200);

        void Scroll(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                PointerInput.MoveTo(new(375, y += 2));
                Loop.Step(1 / 60f);
            }
        }
    }
}
